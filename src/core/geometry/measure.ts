import type { Point } from '../points'

const EARTH_RADIUS = 6371.393
const inRadians = (degrees: number) => (degrees * Math.PI) / 180

/** Metres on the ground in degrees, the same to the north and to the east. */
const degreesOf = (metres: number) => ((metres / 1000) * 180) / (EARTH_RADIUS * Math.PI)

interface Bore {
  startPoint: Point
  /** Clockwise from north. */
  azimuth: number
  /** Below the horizontal. */
  dip: number
  /** In metres along the hole. */
  depth: number
}

/** Where a bore ends, seen from above. */
export function measureCoordinates({ startPoint: [latitude, longitude], azimuth, dip, depth }: Bore): Point {
  const length = degreesOf(depth) * Math.cos(inRadians(dip))
  return [latitude + length * Math.cos(inRadians(azimuth)), longitude + length * Math.sin(inRadians(azimuth))]
}
