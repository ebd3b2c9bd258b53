/*
 * Joins the home services of a region with those of a single mine.
 */
import type { ModuleServices, Samples } from '../../service'
import { centerHome } from './center'
import { mineHome } from './mine'

/**
 * The merge is shallow: a host named in both would keep the mine's routes alone.
 */
const home: ModuleServices = (world) => ({ ...centerHome(world), ...mineHome(world) })

export default home

export const samples: Samples = {
  '/platform/mineDoc': {
    query: { mineName: '青石县宏远煤业有限公司宏远煤矿', mineCode: '53910101' },
    state: [['MineDoc', 'SET_MINE_INFO_QUERY', { csMineAddr: '云岭省安川市青石县宏远镇石湾村' }]],
  },
}
