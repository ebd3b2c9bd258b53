/*
 * Ties three addresses to their screens. The names given to `screen` are exports of `screens.ts`,
 * which the dynamic import loads only when its function is called.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const zarovMineRouterConfigs = [
  route('/zarov_mine/home', 'zarovHome', '安责险煤矿首页', screen('ZarovMineHome')),
  route('/zarov_mine/orderList/orderComments', 'orderComments', '事故预防服务', screen('OrderComments')),
  route(
    '/zarov/MineDiagnose/MineRectificationSubmit',
    'MineRectificationSubmit',
    '煤矿整改申请',
    screen('MineRectificationSubmit'),
  ),
]
