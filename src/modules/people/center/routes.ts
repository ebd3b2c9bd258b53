import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const routes = [
  route('/peopleLocationNew/index', 'people-location-new-index', '人员定位首页', screen('RegionPeople')),
  route('/peopleLocationNew/search', 'people-location-new-search', '人员定位首页搜索', screen('MineSearch')),
  route(
    '/peopleLocationNew/personMineList',
    'people-location-new-person-mine-list',
    '人员定位煤矿列表',
    screen('MineList'),
  ),
  route('/peopleLocationNew/detail', 'people-location-new-detail', '人员定位煤矿详情', screen('MineDetail')),
  route(
    '/peopleLocationNew/realPerson',
    'people-location-new-real-person',
    '人员定位实时人员列表',
    screen('PersonList'),
  ),
  route(
    '/peopleLocationNew/realPersonDetail',
    'people-location-new-real-person-detail',
    '人员定位实时人员详情',
    screen('PersonDetail'),
  ),
  route(
    '/peopleLocationNew/substationInfo',
    'people-location-new-substation-info',
    '人员定位实时分站信息',
    screen('PersonTrack'),
  ),
  route(
    '/peopleLocationNew/personInfo',
    'people-location-new-person-info',
    '人员定位实时人员信息',
    screen('PersonCard'),
  ),
  route(
    '/peopleLocationNew/landChart',
    'people-location-new-land-chart',
    '人员定位煤矿人员定位曲线',
    screen('MineCurve'),
  ),
]
