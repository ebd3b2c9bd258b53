/*
 * Ties the mine's page to its path; the dynamic import loads screens on demand.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const mineBasicInfoRoutes = [
  route('/mineBasicInfo/index', 'mineBasicInfo-index', '煤矿基本信息', screen('MineBasicInfo')),
]
