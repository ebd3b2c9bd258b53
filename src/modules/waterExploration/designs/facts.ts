import type { DesignAlter, TunnelDesign } from '../api'
import { written } from '../written'

type Rows = [label: string, value: string][]

/** What lists tell of a design, or of a change to one. */
export const factsOf = ({ tunnelDistance, tunnelAzimuth }: TunnelDesign | DesignAlter): Rows => [
  ['总长度(m)', written(tunnelDistance)],
  ['巷道方位角(°)', written(tunnelAzimuth)],
]

const drillingOf = (design: TunnelDesign | DesignAlter): Rows => [
  ['总长度(m):', written(design.tunnelDistance)],
  ['方位角(°):', written(design.tunnelAzimuth)],
  ['钻机型号:', written(design.machineType)],
  ['钻杆长度(m):', written(design.poleLength)],
]
export const designDetails = (design: TunnelDesign): Rows => [
  ...drillingOf(design),
  ['煤层:', written(design.coalLayerName)],
]
export const changeDetails = (change: DesignAlter): Rows => [
  ...drillingOf(change),
  ['变更时间:', written(change.alterTime)],
  ['煤层:', written(change.coalLayerName)],
]
