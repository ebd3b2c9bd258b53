import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const infoUploadRoutes = [
  route('/infoUpload/index', 'infoUpload-index', '数据上传', screen('UploadHome')),
  route('/infoUpload/infoUploadSearch', 'infoUpload-search', '数据上传曲线', screen('UploadSearch')),
]
