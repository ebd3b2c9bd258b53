import { dbSession } from '@/common/storage/moduleDb'
import { mineSafety } from './module'

/** Which sensors the result screen shows. */
export interface SensorQuery {
  transducerTypeCode?: string
  stationCode?: string
  /** To the minute. */
  sDateStr?: string
  /** To the minute. */
  eDateStr?: string
  current?: 1
  gridFlag?: 0
  /** What the screen is titled with. */
  sensorName?: string
  /** 1 where the readings of a time are wanted. */
  timeFlag?: 1
  sensorCount?: string | number | null
  interfaceCount?: string | number | null
}

const KEY = 'transducerParams'

/** Handed on from the search, or from the list of types, until the session ends. */
export const sensorQuery = {
  read: (): SensorQuery => dbSession(mineSafety).dbGet(KEY) ?? {},
  keep: (query: SensorQuery) => dbSession(mineSafety).dbSet(KEY, query),
  forget: () => dbSession(mineSafety).dbSet(KEY, {}),
}
