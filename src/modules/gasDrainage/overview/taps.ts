import { LineUtil, point } from 'leaflet'
import type { Point } from '@/core/points'
import type { MappedHole } from '../api'
import type { PlacedHole } from './boreholes'
import { LINE, MARKER } from './holeTiles'

/** In pixels, around what can be tapped. */
const THUMB = 16

export interface Tapped {
  hole: MappedHole
  /** The marker where it begins, and not the hole itself. */
  isMarker: boolean
}

const flat = ([latitude, longitude]: Point) => point(longitude, latitude)

/** The hole that lies nearest to the tap. Where holes are close together, the topmost may be another one. */
export function tappedAt(holes: PlacedHole[], tap: Point, pixelsPerDegree: number) {
  const at = flat(tap)
  let nearest: Tapped | undefined
  let least = THUMB
  const offer = (distance: number, hole: MappedHole, isMarker: boolean) => {
    if (distance >= least) return
    least = distance
    nearest = { hole, isMarker }
  }
  for (const { hole, segments } of holes) {
    for (const [place, { start, end }] of segments.entries()) {
      // Below zero on a marker, since it lies above all holes.
      if (!place) offer(at.distanceTo(flat(start)) * pixelsPerDegree - MARKER, hole, true)
      const away = LineUtil.pointToSegmentDistance(at, flat(start), flat(end)) * pixelsPerDegree
      offer(Math.max(0, away - LINE / 2), hole, false)
    }
  }
  return nearest
}
