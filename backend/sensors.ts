import { workfacesOf } from './underground'
import type { Mine, World } from './world'

/** Analogue sensors measure, switches are on or off, counters add up. */
export type SensorClass = 'M' | 'K' | 'L'

export interface SensorType {
  code: string
  name: string
  kind: SensorClass
  unit: string | null
  /** What it reads on a usual day; a switch reads 0 or 1. */
  usual: number
  alarmAt?: number
  /** The value at which the power is cut off. */
  cutAt?: number
}

export interface Sensor {
  mine: Mine
  station: { code: string; name: string; place: string }
  code: string
  type: SensorType
  place: string
}

export const sensorTypes: SensorType[] = [
  { code: 'M001', name: '甲烷', kind: 'M', unit: '%CH4', usual: 0.32, alarmAt: 1, cutAt: 1.5 },
  { code: 'M002', name: '一氧化碳', kind: 'M', unit: 'ppm', usual: 6, alarmAt: 24 },
  { code: 'M003', name: '风速', kind: 'M', unit: 'm/s', usual: 2.1, alarmAt: 4 },
  { code: 'M004', name: '温度', kind: 'M', unit: '℃', usual: 21, alarmAt: 30 },
  { code: 'K001', name: '设备开停', kind: 'K', unit: null, usual: 1 },
  { code: 'K002', name: '风门', kind: 'K', unit: null, usual: 0 },
  { code: 'K003', name: '局部通风机', kind: 'K', unit: null, usual: 1 },
  { code: 'L001', name: '抽采瓦斯累计量', kind: 'L', unit: 'm³', usual: 1200 },
]

/** A station stands at each face, and one at the main fan. */
export function sensorsOf(world: World, mine: Mine): Sensor[] {
  const faces = workfacesOf(world, mine).filter(({ atWork }) => atWork)
  const places = [...faces.map(({ name }) => name), '主通风机房']
  return places.flatMap((place, index) => {
    const station = { code: `0${index + 1}`.slice(-2), name: `${index + 1}#分站`, place }
    return sensorTypes.map((type, number) => ({
      mine,
      station,
      // Other stations use the same codes. Only all four codes together name a sensor.
      code: `${type.kind === 'M' ? 'A' : type.kind === 'K' ? 'D' : 'L'}0${number + 1}`,
      type,
      place: `${place}${type.kind === 'M' ? '回风流' : ''}`,
    }))
  })
}

export const keyOf = ({ mine, station, code, type }: Sensor) => [mine.code, station.code, code, type.code].join('|')
