import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const tanshuiRoutes = [
  route('/ts/home', 'tanshuiCenter-index', '探水管理', screen('ExplorationHome')),
  route('/ts/survey/gis-search', 'gisSearch', '探水概况gis搜索', screen('WorkFaces')),
  route('/ts/survey/gisDetail', 'gisDetail', '探水概况gis详情', screen('AccountDetail')),
]
