import L from 'leaflet'
import 'leaflet.polyline.snakeanim'
import { currentMap } from '../currentMap'
import { createIcon } from '../markers/icons'
import { partsOf } from './parts'

declare module 'leaflet' {
  interface PolylineOptions {
    snakingSpeed?: number
  }
  interface LayerOptions {
    snakingPause?: number
  }
  interface Polyline<T, P> {
    snakeIn(): void
    _snakeForward(pixels: number): void
  }
  interface LayerGroup<P> {
    snakeIn(): void
  }
}

// Where two points share a pixel, the plugin divides nothing by nothing unless it moves on a little.
const { _snakeForward } = L.Polyline.prototype
L.Polyline.include({
  _snakeForward(this: L.Polyline, pixels: number) {
    _snakeForward.call(this, Math.max(pixels, Number.MIN_VALUE))
  },
})

/** A copy of the line that draws itself on the current map, at so many pixels a second. */
export function polylineAnimate(line: L.Polyline, snakingSpeed = 200) {
  const { color, weight, opacity } = line.options
  const copy = L.polyline(partsOf(line), { color, weight, opacity, snakingSpeed }).addTo(currentMap())
  copy.snakeIn()
  return copy
}

/** Shows a line on the current map point by point and segment by segment. */
export function layerGroupAnimate(
  line: L.Polyline,
  icon: L.Icon | L.DivIcon = createIcon('./img/marker-bike-green-shadowed.png', 40, 40),
  snakingPause = 200,
) {
  const pieces = partsOf(line).flatMap((points) =>
    points.flatMap((point, index) => {
      const next = points[index + 1]
      const marker = L.marker(point, { icon })
      return next ? [marker, L.polyline([point, next], line.options)] : [marker]
    }),
  )
  const group = L.featureGroup(pieces, { snakingPause }).addTo(currentMap())
  group.snakeIn()
  return group
}
