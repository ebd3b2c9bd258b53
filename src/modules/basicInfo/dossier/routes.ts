/*
 * Opens one list screen under two paths, the second with the prop `searching` set.
 */
import { route, screens, withProps } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const mineDocRoutes = [
  route('/mineDoc/index', 'mine-doc-index', '煤矿档案列表', screen('MineDocList')),
  withProps({ searching: true }, route('/mineDoc/search', 'mine-doc-search', '煤矿档案搜索', screen('MineDocList'))),
]
