import L from 'leaflet'
import 'leaflet-rotatedmarker'
import { bearingOf } from '../geometry/bearing'
import type { Point } from '../points'
import { partsOf } from './parts'

declare module 'leaflet' {
  interface MarkerOptions {
    rotationAngle?: number
    rotationOrigin?: string
  }
}

const pointOf = ({ lat, lng }: L.LatLng): Point => [lat, lng]

/** Runs from one place to the other again and again, for as long as it is on a map. Its icon points east. */
function movingMarker(from: L.LatLng, to: L.LatLng, duration: number, icon: L.Icon | L.DivIcon) {
  const rotationAngle = bearingOf(pointOf(from), pointOf(to)) - 180
  const marker = L.marker(from, { icon, rotationAngle, rotationOrigin: 'center center' })
  let frame = 0
  const runFrom = (start: number) => {
    frame = requestAnimationFrame((now) => {
      const way = (Math.max(now - start, 0) % duration) / duration || 0
      marker.setLatLng([from.lat + (to.lat - from.lat) * way, from.lng + (to.lng - from.lng) * way])
      runFrom(start)
    })
  }
  return marker.on('add', () => runFrom(performance.now())).on('remove', () => cancelAnimationFrame(frame))
}

/** One marker for each segment of the line; on no map yet. */
export function createMovingMarker(duration: number, icon: L.Icon | L.DivIcon, line: L.Polyline) {
  const markers = partsOf(line).flatMap((part) =>
    part.slice(1).map((to, index) => movingMarker(part[index] as L.LatLng, to, duration, icon)),
  )
  return L.layerGroup(markers)
}
