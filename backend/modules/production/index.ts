import type { ModuleServices, Samples } from '../../service'
import { outputServices } from './output'
import { HOST, trendServices } from './trends'

/** What a mine's faces and machines do, and how much coal comes of it. */
const production: ModuleServices = (world) => ({
  [HOST]: trendServices(world),
  output_host_java: outputServices(world),
})
export default production

export const samples: Samples = {
  '/produnction/detail': { state: [['ProductionTrends', 'SET_CLICK_TAB_PAGENAME', '1201 采煤工作面']] },
  '/produnction/Chart': {
    state: [
      [
        'ProductionTrends',
        'SET_HORIZONTAL_CHART',
        { transducerName: '甲烷', stransducers: '53910101|01|A01|M001', transducerState: '1' },
      ],
    ],
  },
}
