import { figureOf } from '@/common/utils/figureOf'
import type { SurveyStation } from './gisApi'

/** In metres from where the hole begins. */
export interface Place {
  east: number
  north: number
  up: number
}

const inRadians = (degrees: number) => (degrees * Math.PI) / 180

const FIGURES = ['deep', 'holeAzimuth', 'holeObliquity'] as const

/**
 * Where a hole runs, from its beginning on. Each part of it goes the way that was measured at its end. No path where a
 * figure is missing: it would count as 0, and the hole would lead elsewhere.
 */
export function pathOf(stations: Partial<Record<keyof SurveyStation, unknown>>[]): Place[] | undefined {
  const path: Place[] = [{ east: 0, north: 0, up: 0 }]
  let depth = 0
  for (const station of stations) {
    const [deep, azimuth, dip] = FIGURES.map((field) => figureOf(station[field]))
    if (deep === undefined || azimuth === undefined || dip === undefined) return
    const from = path[path.length - 1] as Place
    const length = deep - depth
    const along = length * Math.cos(inRadians(dip))
    path.push({
      east: from.east + along * Math.sin(inRadians(azimuth)),
      north: from.north + along * Math.cos(inRadians(azimuth)),
      up: from.up + length * Math.sin(inRadians(dip)),
    })
    depth = deep
  }
  return path
}
