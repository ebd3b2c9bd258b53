import type { Point } from '../points'

/**
 * The way of a segment in whole degrees: 180 to the east, 270 to the south, 0 to the west, 90 to the north. An icon that
 * points east is turned by this less 180, so between two equal points it stays as it is.
 */
export function bearingOf([fromLatitude, fromLongitude]: Point, [toLatitude, toLongitude]: Point) {
  const north = toLatitude - fromLatitude
  const east = toLongitude - fromLongitude
  const slope = Math.floor((Math.atan2(Math.abs(north), Math.abs(east)) * 180) / Math.PI)
  if (east >= 0) return north > 0 ? 180 - slope : 180 + slope
  return north >= 0 ? slope : 360 - slope
}
