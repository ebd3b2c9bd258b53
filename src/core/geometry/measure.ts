import type { Point } from '../points'

const EARTH_RADIUS = 6371.393
const inRadians = (degrees: number) => (degrees * Math.PI) / 180

/** Metres on the ground in degrees, the same to the north and to the east. */
export const degreesOf = (metres: number) => ((metres / 1000) * 180) / (EARTH_RADIUS * Math.PI)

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

/** On the ground, a degree of longitude is so much shorter than one of latitude. */
const shortening = ([latitude]: Point) => Math.cos(inRadians(latitude))

/** Where a point lies on the earth that was reckoned from another one as if all degrees were equally long. */
export const trueTo = (from: Point, [latitude, longitude]: Point): Point => [
  latitude,
  from[1] + (longitude - from[1]) / shortening(from),
]

/** Where a bore ends on the earth. */
export const boreEnd = (bore: Bore) => trueTo(bore.startPoint, measureCoordinates(bore))

const turned = (azimuth: number, degrees: number) => (azimuth + degrees + 360) % 360

/** The way from one point to the next, and what lies to its left and right, clockwise from north. Null between equal points. */
export function inversemMeasureCoordinate(from: Point, to: Point) {
  const north = to[0] - from[0]
  const east = to[1] - from[1]
  if (!north && !east) return null
  // Against the east; callers expect 0 along both axes.
  const angle = north && east ? (Math.atan(north / east) * 180) / Math.PI : 0
  const azimuth = east ? (east > 0 ? 90 : 270) - angle : north > 0 ? 0 : 180
  return { angle, azimuth, leftVector: turned(azimuth, -90), rightVector: turned(azimuth, 90) }
}

/** The way from one point to the next on the ground, where a degree to the east is shorter than one to the north. */
export const wayBetween = (from: Point, [latitude, longitude]: Point) =>
  inversemMeasureCoordinate(from, [latitude, from[1] + (longitude - from[1]) * shortening(from)])
