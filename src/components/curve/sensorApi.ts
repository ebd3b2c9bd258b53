import { path, service } from '@/common/request/service'

/** The sensors to choose from come from this service, whichever screen shows the curve. */
const safeLocation = service('safeMine_host_java')

export interface Station {
  ssStationCode: string | number
  ssStationName?: string | null
  ssStationLocation?: string | null
}

export interface SensorTypeEntry {
  name: string
  /** Its first letter is the class. */
  value: string
}

export interface TransducerRecord {
  csMineCode: string | number
  ssStationCode: string | number
  ssTransducerCode: string | number
  ssTransducerType: string
  /** Where it hangs. */
  ssTransducerPoint?: string | null
}

export const safePickerApi = {
  /** The parameter is spelled as the service does. */
  getStationList: (transduceType?: string) =>
    safeLocation.get<Station[] | null>(path`/stoneowl-app/safety/getStationList`, { transduceType }),
  getTransducerTypeList: (transducerType?: string) =>
    safeLocation.get<SensorTypeEntry[] | null>(path`/stoneowl-app/safety/getTransducerTypeList`, { transducerType }),
  getTransducerList: (query: { transducerType: string; stationCode: string; keyWords: string; type: string }) =>
    safeLocation.get<TransducerRecord[] | null>(path`/stoneowl-app/mine/transducer/getTransducerList`, query),
}
