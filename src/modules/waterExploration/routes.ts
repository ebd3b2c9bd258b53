import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))
/** What draws the map loads with the map alone. */
const mapScreen = screens(() => import('./survey'))

export const tanshuiRoutes = [
  route('/ts/home', 'tanshuiCenter-index', '探水管理', screen('ExplorationHome')),
  route('/ts/survey/gis', 'gisIndex', '探水概况gis', mapScreen('SurveyMap')),
  route('/ts/survey/gis-search', 'gisSearch', '探水概况gis搜索', screen('WorkFaces')),
  route('/ts/survey/gisDetail', 'gisDetail', '探水概况gis详情', screen('AccountDetail')),
]
