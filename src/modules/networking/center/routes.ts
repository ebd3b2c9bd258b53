import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const routes = [
  route('/networkingInformation/home', 'networkingInformationHome', '联网数据首页', screen('NetworkHome')),
  route(
    '/networkingInformation/searchCenter',
    'networkingInformationSearchCenter',
    '联网数据搜索',
    screen('MineSearch'),
  ),
  route('/networkingInformation/list', 'networkingInformationList', '联网数据分类列表', screen('MineList')),
  route('/networkingInformation/ranking', 'networkingInformationRanking', '联网数据排名', screen('NetworkRanking')),
]
