import type { Point } from '../points'

const AXIS = 6378245
const ECCENTRICITY = 0.006693421622965943
const BAIDU_TURN = 52.35987755982988

const { PI, abs, atan2, cos, hypot, sin, sqrt } = Math

const inChina = ([latitude, longitude]: Point) =>
  longitude >= 72.004 && longitude <= 137.8347 && latitude >= 0.8293 && latitude <= 55.8271

/** Pairs of height and length. */
const waves = (at: number, ...parts: [number, number][]) =>
  (parts.reduce((sum, [height, length]) => sum + height * sin((at * PI) / length), 0) * 2) / 3

/** From WGS-84 to GCJ-02. */
function gaode([latitude, longitude]: Point): Point {
  const x = longitude - 105
  const y = latitude - 35
  const common = 0.1 * x * y + waves(x, [20, 1 / 6], [20, 1 / 2])
  const north =
    -100 + 2 * x + 3 * y + 0.2 * y ** 2 + 0.2 * sqrt(abs(x)) + common + waves(y, [20, 1], [40, 3], [160, 12], [320, 30])
  const east =
    300 + x + 2 * y + 0.1 * x ** 2 + 0.1 * sqrt(abs(x)) + common + waves(x, [20, 1], [40, 3], [150, 12], [300, 30])

  const radians = (latitude * PI) / 180
  const flattened = 1 - ECCENTRICITY * sin(radians) ** 2
  const northRadius = (AXIS * (1 - ECCENTRICITY)) / flattened ** 1.5
  const eastRadius = (AXIS / sqrt(flattened)) * cos(radians)
  return [latitude + (north * 180) / (northRadius * PI), longitude + (east * 180) / (eastRadius * PI)]
}

/** From WGS-84 to BD-09. */
function baidu(point: Point): Point {
  const [latitude, longitude] = gaode(point)
  const radius = hypot(longitude, latitude) + 0.00002 * sin(latitude * BAIDU_TURN)
  const angle = atan2(latitude, longitude) + 0.000003 * cos(longitude * BAIDU_TURN)
  return [radius * sin(angle) + 0.006, radius * cos(angle) + 0.0065]
}

const shifts: Partial<Record<string, (point: Point) => Point>> = { gaode, baidu }

const NUMBER = /(\d+\.?\d*|\.\d+)/.source
/** Two numbers and no third, also inside a text, where the bracket may stay open. */
const PAIR = new RegExp(`\\[${NUMBER},${NUMBER}(?:\\]|(?![\\d.,e]))`, 'gi')

/**
 * Moves every pair of coordinates in a value to where the maps of "gaode" or "baidu" have it. The outcome is always
 * north first, whichever way the pairs were stored.
 */
export function coorsTrans<Value>(value: Value, kind: string, longitudeFirst = false): Value {
  const shift = shifts[kind]
  if (!shift) return value
  const shifted = JSON.stringify(value).replace(PAIR, (_, first: string, second: string) => {
    const point: Point = longitudeFirst ? [Number(second), Number(first)] : [Number(first), Number(second)]
    return JSON.stringify(inChina(point) ? shift(point) : point)
  })
  return JSON.parse(shifted)
}
