import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const zarovRouterConfigs = [
  route('/zarov/orderList/tabIndex', 'index', '事故预防服务', screen('OrderTabs')),
  route('/zarov/orderList/index', 'orderList', '事故预防服务', screen('OrderList')),
  route('/zarov/orderList/detail', 'orderDetail', '事故预防服务详情', screen('OrderScreen')),
  route('/zarov/orderList/statics', 'serviceStaticsChart', '事故预防服务统计', screen('ServiceStatistics')),
  route('/zarov/orderList/add', 'addOrder', '添加订单', screen('AddOrder')),
  route('/zarov/orderList/search', 'orderSearch', '事故预防服务搜索', screen('OrderSearch')),
]
