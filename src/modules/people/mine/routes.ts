import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const routes = [
  route('/people/index', 'people-people', '人员定位首页', screen('PeopleHome')),
  route('/people/searchView', 'people-searchView', '人员定位查询', screen('PeopleSearch')),
  route('/people/PeopleList', 'people-peopleList', '人员列表', screen('PeopleList')),
  route('/people/PeopleDetail', 'people-peopleDetail', '人员定位信息', screen('PersonPosition')),
  route('/people/StationInfo', 'people-stationInfo', '人员轨迹信息', screen('PersonTrack')),
  route('/people/PersonInfo', 'people-personInfo', '人员详情', screen('PersonIdentity')),
  route('/people/PeopleTrend', 'people-peopleTrend', '人员详情', screen('PeopleTrend')),
]
