import { onScopeDispose, shallowReactive } from 'vue'
import { type ListState, type Page, usePagedList } from '../lists/pagedList'
import type { TransducerRecord, TrendPoint } from './sensors'

export interface SensorListState {
  list: ListState<TransducerRecord>
  /** By the sensor's place in the list. */
  trends: TrendPoint[][]
}

/**
 * Sensors page by page, each with its trend, which comes by itself: `inTurn` from the top of the list down, or else all of
 * a page at once.
 */
export function useSensorList(
  load: (page: number) => Promise<Page<TransducerRecord>>,
  loadTrend: (sensor: TransducerRecord) => Promise<TrendPoint[]>,
  { inTurn, kept }: { inTurn?: boolean; kept?: SensorListState } = {},
) {
  const trends: TrendPoint[][] = shallowReactive([...(kept?.trends ?? [])])
  let run = 0
  onScopeDispose(() => run++)

  async function loadTrends(sensors: TransducerRecord[], first: number) {
    const ownRun = run
    const bring = async (sensor: TransducerRecord, place: number) => {
      if (ownRun !== run || trends[place]) return
      const points = await loadTrend(sensor).catch(console.log)
      if (ownRun === run && points) trends[place] = points
    }
    for (const [index, sensor] of sensors.entries()) {
      const coming = bring(sensor, first + index)
      if (inTurn) await coming
    }
  }

  const source = usePagedList<TransducerRecord>(async (page) => {
    const answer = await load(page)
    if (page === 1) {
      run += 1
      trends.length = 0
    }
    loadTrends(answer.rows, page === 1 ? 0 : source.list.rows.length)
    return answer
  }, kept?.list)
  if (kept) loadTrends(kept.list.rows, 0)

  return { source, trends, snapshot: (): SensorListState => ({ list: source.snapshot(), trends: [...trends] }) }
}
