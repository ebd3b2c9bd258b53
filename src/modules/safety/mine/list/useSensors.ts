import { shallowReactive } from 'vue'
import { listOf } from '@/common/request/unwrap'
import { readPage, usePagedList } from '@/components/lists/pagedList'
import type { TransducerRecord, TrendPoint } from '@/components/sensors/sensors'
import { safeSensorApi } from '../api'
import type { SensorQuery } from '../query'

/** What the services are asked for; the rest of a query is for the screen. */
export const askedBy = ({ sensorName, sensorCount, interfaceCount, ...asked }: SensorQuery) => ({
  ...asked,
  current: 1,
})

/** The sensors that a query finds, page by page. Each brings its trend by itself. */
export function useSensors(query: SensorQuery) {
  const trends = shallowReactive(new Map<TransducerRecord, TrendPoint[]>())

  async function loadTrend(sensor: TransducerRecord) {
    const { sDateStr, eDateStr } = query
    const { ssTransducerCode: transducerCode, ssStationCode: stationCode } = sensor
    const asked = safeSensorApi.getTransducerLine({ transducerCode, stationCode, sDateStr, eDateStr })
    const points = await listOf(asked).catch(console.log)
    if (points) trends.set(sensor, points)
  }

  /** One request after the other is sent, since 20 at once would hold up the fingers; none waits for an answer. */
  async function loadTrends(found: TransducerRecord[]) {
    for (const sensor of found) {
      await new Promise((resolve) => setTimeout(resolve))
      loadTrend(sensor)
    }
  }

  const source = usePagedList<TransducerRecord>(async (current) => {
    const page = await readPage(safeSensorApi.getTransducerList({ ...askedBy(query), current }), '加载失败')
    if (current === 1) trends.clear()
    loadTrends(page.rows)
    return page
  })
  return { source, trends }
}
export type Sensors = ReturnType<typeof useSensors>
