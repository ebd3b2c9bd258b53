import { path, service } from '@/common/request/service'
import { hosts } from './module'

const calls = service(hosts.outputLocation)
type Figure = string | number | null

/** In tons; the ratios are percentages of what the mine may bring up. */
export interface MineOutputReal {
  /** 0 sends, 1 doesn't. */
  transmissionState?: Figure
  monthForecast?: Figure
  omOutputDay?: Figure
  omOutputMonth?: Figure
  omOutputYear?: Figure
  omRatioDay?: Figure
  omRatioMonth?: Figure
  omRatioYear?: Figure
}

export interface OutputBarPoint {
  /** The number of the hour, day or month. */
  time: string | number
  value?: Figure
}

export const outputApi = {
  getOutputReal: () => calls.get<MineOutputReal | null>(path`/stoneowl-app/omTMineOutputReal/getOMTMineOutputReal`),
  getRealOutputBarChart: (query: { queryTime: string; type: number }) =>
    calls.post<OutputBarPoint[] | null>(path`/stoneowl-app/omTReportHour/getRealOutputBarChart`, undefined, { query }),
}
