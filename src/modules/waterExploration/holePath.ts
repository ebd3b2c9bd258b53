import type { SurveyStation } from './gisApi'

/** In metres from where the hole begins. */
export interface Place {
  east: number
  north: number
  up: number
}

const inRadians = (degrees: number) => (degrees * Math.PI) / 180

/** Where a hole runs, from its beginning on. Each part of it goes the way that was measured at its end. */
export function pathOf(stations: SurveyStation[]): Place[] {
  const path: Place[] = [{ east: 0, north: 0, up: 0 }]
  let depth = 0
  for (const { deep, holeAzimuth, holeObliquity } of stations) {
    const from = path[path.length - 1] as Place
    const length = Number(deep) - depth
    const [azimuth, dip] = [inRadians(Number(holeAzimuth)), inRadians(Number(holeObliquity))]
    const along = length * Math.cos(dip)
    path.push({
      east: from.east + along * Math.sin(azimuth),
      north: from.north + along * Math.cos(azimuth),
      up: from.up + length * Math.sin(dip),
    })
    depth = Number(deep)
  }
  return path
}
