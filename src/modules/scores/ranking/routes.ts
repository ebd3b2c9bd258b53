/*
 * Maps the ranking's path, whose name the user tab uses.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const usedRankRoutes = [route('/usedRank/index', 'usedRank-index', '矿长考核主页', screen('UsedRank'))]
