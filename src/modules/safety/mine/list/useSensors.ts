import { listOf } from '@/common/request/unwrap'
import { readPage, usePagedList } from '@/components/lists/pagedList'
import type { TransducerRecord } from '@/components/sensors/sensors'
import { safeSensorApi } from '../api'
import type { SensorQuery } from '../query'

/** What the services are asked for; the rest of a query is for the screen. */
export const askedBy = ({ sensorName, sensorCount, interfaceCount, ...asked }: SensorQuery) => ({
  ...asked,
  current: 1,
})

/** The sensors that a query finds, each with what it has read in the time asked for. */
export const useSensors = (query: SensorQuery) => ({
  source: usePagedList<TransducerRecord>((current) =>
    readPage(safeSensorApi.getTransducerList({ ...askedBy(query), current }), '加载失败'),
  ),
  loadTrend({ ssTransducerCode: transducerCode, ssStationCode: stationCode }: TransducerRecord, signal: AbortSignal) {
    const { sDateStr, eDateStr } = query
    return listOf(safeSensorApi.getTransducerLine({ transducerCode, stationCode, sDateStr, eDateStr }, signal))
  },
})
export type Sensors = ReturnType<typeof useSensors>
