/*
 * Puts the area's and the mine's services for data quality under one host each, both on the same
 * `world`, and gives the states and queries with which the pages can be opened.
 */
import { daysBefore, dayText } from '../../clock'
import { checkTypes, DRIVER } from '../../dataQuality'
import type { ModuleServices, Samples } from '../../service'
import { mines } from '../../world'
import { centerQuality } from './center'
import { mineQuality } from './mine'

/** What the automatic checks found in the data that mines send. */
const dataQuality: ModuleServices = (world) => ({
  data_quality_host: centerQuality(world),
  data_quality_host_java: mineQuality(world),
})

export default dataQuality

/**
 * Worked out once, when the module loads, so the day stays the same for as long as the process
 * runs.
 */
const yesterday = daysBefore(dayText(Date.now()), 1)

export const samples: Samples = {
  // An authority has chosen a mine before.
  '/dataQuality/index': {
    state: [['Authorization', 'SET_CURRENT_MINE_INFO', { mineCode: mines[0]?.code, mineName: mines[0]?.shortName }]],
  },
  '/dataQuality/detail': {
    state: [
      [
        'MineDataQuality',
        'SET_DETAIL_KEEPQUERY',
        { err_code: checkTypes[0]?.items[0]?.code, driver: DRIVER, business: 'SS', date: yesterday },
      ],
    ],
  },
  '/dataQuality/search': { query: { from: 'index', date: yesterday } },
}
