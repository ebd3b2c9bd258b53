/*
 * Names the centre's screens and the addresses that lead to them. All of them share one dynamic
 * import, passed as a function. The three exported screens serve as tabs and as a home widget, so
 * they have no route here.
 */
import { route, screens } from '@/common/router/route'
import { legalRoutes } from '@/modules/home/shared/legal/entries'

const screen = screens(() => import('./screens'))

export const homeTab = screen('CenterHomeTab')
export const onePicTab = screen('CenterOnePic')
export const warningBlock = screen('MwpanHome')

export const routes = [
  route('/platform/onePicMap', 'platform-onePicMap', '一张图地图', screen('OnePicMap')),
  route('/platform/mineDoc', 'platform-mineDoc', '煤矿档案', screen('CenterMineDoc')),
  route('/platform/coGovernanceSystem', 'platform-coGovernanceSystem', '运行概览', screen('CoGovernanceSystem')),
  route('/platform/coGovernanceSystemInfo', 'platform-coGovernanceSystemInfo', '共治体系', screen('CoGovernanceInfo')),
  ...legalRoutes('中心端'),
]
