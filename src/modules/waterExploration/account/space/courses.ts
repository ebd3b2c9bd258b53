import type { HolePath, SiteHole } from '../../gisApi'
import { type Place, pathOf } from '../../holePath'

const colours = [
  '#ffc428',
  '#67ff4b',
  '#3dceff',
  '#ff3cda',
  '#e2ff5c',
  '#663300',
  '#ffbba0',
  '#a4fffb',
  '#660066',
] as const

/** A hole as it is drawn: its two courses, each as far as it is known. */
export interface DrawnHole {
  name: string
  colour: string
  designed?: Place[]
  measured?: Place[]
  /** Something was recorded of it that can't be drawn. */
  isIncomplete: boolean
}

/** A hole that was never drilled has none. */
const courseOf = (stations: Parameters<typeof pathOf>[0]) =>
  stations.some(({ deep }) => Number(deep)) ? pathOf(stations) : undefined

export const drawnHoles = (holes: SiteHole[], paths: HolePath[] = []) =>
  holes.map(({ id, name, designdepth, azimuth, dip }, index): DrawnHole => {
    const points = paths.find((path) => String(path.id) === String(id))?.points ?? []
    const designed = courseOf([{ deep: designdepth, holeAzimuth: azimuth, holeObliquity: dip }])
    const measured = courseOf(points)
    const isIncomplete = !designed || (points.length > 0 && !measured)
    return { name: name ?? '', colour: colours[index % colours.length] as string, designed, measured, isIncomplete }
  })
