/*
 * Turns a design, or a change to one, into pairs of label and value, with the values formatted by
 * written and writtenFigure. Lists get two facts; the details start from shared drilling rows and
 * add their own.
 */
import type { DesignAlter, TunnelDesign } from '../api'
import { written, writtenFigure } from '../written'

type Rows = [label: string, value: string][]

/** What lists tell of a design, or of a change to one. */
export const factsOf = ({ tunnelDistance, tunnelAzimuth }: TunnelDesign | DesignAlter): Rows => [
  ['总长度(m)', writtenFigure(tunnelDistance)],
  ['巷道方位角(°)', writtenFigure(tunnelAzimuth)],
]

/**
 * Both kinds of details begin with these rows, so an edit here shows in both.
 */
const drillingOf = (design: TunnelDesign | DesignAlter): Rows => [
  ['总长度(m):', writtenFigure(design.tunnelDistance)],
  ['方位角(°):', writtenFigure(design.tunnelAzimuth)],
  ['钻机型号:', written(design.machineType)],
  ['钻杆长度(m):', writtenFigure(design.poleLength)],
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
