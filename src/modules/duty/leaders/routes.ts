/*
 * Ties the two /leaderSetting paths to their screens, which are imported through a function.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const signInSettingRoutes = [
  route('/leaderSetting/detail', 'QdpzHome', '配置详情', screen('ShiftLeaders')),
  route('/leaderSetting/setting', 'leaderSetting', '配置首页', screen('ChooseLeaders')),
]
