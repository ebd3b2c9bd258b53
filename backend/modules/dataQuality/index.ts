import type { ModuleServices, Samples } from '../../service'
import { centerQuality } from './center'
import { mineQuality } from './mine'

/** What the automatic checks found in the data that mines send. */
const dataQuality: ModuleServices = (world) => ({
  data_quality_host: centerQuality(world),
  data_quality_host_java: mineQuality(world),
})

export default dataQuality

export const samples: Samples = {}
