import { listOf } from '@/common/request/unwrap'
import { readPage } from '@/components/lists/pagedList'
import { useSensorList } from '@/components/sensors/useSensorList'
import { safeSensorApi } from '../api'
import type { SensorQuery } from '../query'

/** What the services are asked for; the rest of a query is for the screen. */
export const askedBy = ({ sensorName, sensorCount, interfaceCount, ...asked }: SensorQuery) => ({
  ...asked,
  current: 1,
})

/** The sensors that a query finds. */
export const useSensors = (query: SensorQuery) =>
  useSensorList(
    (current) => readPage(safeSensorApi.getTransducerList({ ...askedBy(query), current }), '加载失败'),
    ({ ssTransducerCode: transducerCode, ssStationCode: stationCode }) => {
      const { sDateStr, eDateStr } = query
      return listOf(safeSensorApi.getTransducerLine({ transducerCode, stationCode, sDateStr, eDateStr }))
    },
  )
export type Sensors = Pick<ReturnType<typeof useSensors>, 'source' | 'trends'>
