/*
 * Ties the /signIn paths to their screens. The map screen comes from the shared components and is
 * given homePath, the path of this module's own home.
 */
import { route, screens, withProps } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const signInRoutes = [
  route('/signIn/index', 'QdHome', '签到首页', screen('SignInHome')),
  withProps(
    { homePath: '/signIn/index' },
    route('/signIn/map', 'signInSignInmMap', '签到地点微调', screen('PlaceChoice')),
  ),
  route('/signIn/statistics', 'signInSignStatistics', '签到记录', screen('SignInRecords')),
  route('/signIn/add', 'signInSignAdd', '签到添加', screen('SignInForm')),
]
