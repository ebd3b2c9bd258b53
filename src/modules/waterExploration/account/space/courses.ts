import type { HolePath, SiteHole, SurveyStation } from '../../gisApi'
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

const isFigure = (value: unknown) => (value ?? '') !== '' && Number.isFinite(Number(value))

/** Nothing where a figure is missing: it would count as 0, and the hole would lead elsewhere. */
function courseOf(stations: Record<keyof SurveyStation, unknown>[]) {
  const isKnown = stations.every((station) =>
    [station.deep, station.holeAzimuth, station.holeObliquity].every(isFigure),
  )
  return isKnown && stations.some(({ deep }) => Number(deep)) ? pathOf(stations as SurveyStation[]) : undefined
}

export const drawnHoles = (holes: SiteHole[], paths: HolePath[] = []) =>
  holes.map(({ id, name, designdepth, azimuth, dip }, index): DrawnHole => {
    const points = paths.find((path) => String(path.id) === String(id))?.points ?? []
    const designed = courseOf([{ deep: designdepth, holeAzimuth: azimuth, holeObliquity: dip }])
    const measured = courseOf(points)
    const isIncomplete = !designed || (points.length > 0 && !measured)
    return { name: name ?? '', colour: colours[index % colours.length] as string, designed, measured, isIncomplete }
  })
