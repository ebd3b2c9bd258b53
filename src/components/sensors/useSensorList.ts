import { onScopeDispose, shallowReactive } from 'vue'
import { type ListState, type Page, usePagedList } from '../lists/pagedList'
import type { TransducerRecord, TrendPoint } from './sensors'

/** By the sensor's place in the list. */
export type Trends = TrendPoint[][]

export interface SensorListState {
  list: ListState<TransducerRecord>
  trends: Trends
}

const pause = () => new Promise<void>((resolve) => setTimeout(resolve))

/**
 * Sensors page by page, each with its trend, which comes by itself. `inTurn` one is asked for when the one before has come.
 * Else none waits for an answer, but they are not all asked for at once: that would hold up the fingers.
 */
export function useSensorList(
  load: (page: number) => Promise<Page<TransducerRecord>>,
  loadTrend: (sensor: TransducerRecord) => Promise<TrendPoint[]>,
  { inTurn, kept }: { inTurn?: boolean; kept?: SensorListState } = {},
) {
  const trends: Trends = shallowReactive([...(kept?.trends ?? [])])
  let run = 0
  let turn = Promise.resolve()
  // Equal to nothing: what comes after the screen has gone asks for no trends.
  onScopeDispose(() => {
    run = Number.NaN
  })

  function loadTrends(sensors: TransducerRecord[], first: number) {
    const ownRun = run
    const bring = async (sensor: TransducerRecord, place: number) => {
      if (ownRun !== run || trends[place]) return
      const points = await loadTrend(sensor).catch(console.log)
      if (ownRun === run && points) trends[place] = points
    }
    for (const [index, sensor] of sensors.entries()) {
      turn = turn.then(() => {
        const coming = bring(sensor, first + index)
        return inTurn ? coming : pause()
      })
    }
  }

  const source = usePagedList<TransducerRecord>(async (page) => {
    const answer = await load(page)
    if (page === 1) {
      run += 1
      turn = Promise.resolve()
      trends.length = 0
    }
    loadTrends(answer.rows, page === 1 ? 0 : source.list.rows.length)
    return answer
  }, kept?.list)
  if (kept) loadTrends(kept.list.rows, 0)

  return { source, trends, snapshot: (): SensorListState => ({ list: source.snapshot(), trends: [...trends] }) }
}
