import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const routes = [
  route('/dataQuality/index', 'dataQuality-index', '数据质量首页', screen('QualityHome')),
  route('/dataQuality/detail', 'dataQuality-detail', '数据质量详情页', screen('QualityRecords')),
  route('/dataQuality/search', 'dataQuality-search', '数据质量搜索页', screen('QualityFilter')),
]
