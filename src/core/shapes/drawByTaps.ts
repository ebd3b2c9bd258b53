import L from 'leaflet'
import { tell } from '@/common/dialog'
import { currentMap } from '../currentMap'
import { isOff } from '../flags'
import { styleOf } from './styles'

type Icon = L.Icon | L.DivIcon

interface Sketch {
  line: L.Polyline
  markers: L.Marker[]
}

/**
 * Makes each tap on the current map a marked point of a line. A double tap, which has added its own place twice by then,
 * may end the line, and a new one begins.
 */
function sketch(icon: Icon, style: L.PolylineOptions, endsAt: (sketch: Sketch, points: L.LatLng[]) => boolean) {
  const map = currentMap()
  const begin = (): Sketch => ({ line: L.polyline([], style), markers: [] })
  let current = begin()
  map.doubleClickZoom.disable()
  map.on('click', ({ latlng }) => {
    // A marker that took taps itself would keep the second one from the map.
    const look = { icon, color: style.color, interactive: false }
    current.markers.push(L.marker(latlng, look).addTo(map))
    current.line.addLatLng(latlng).addTo(map)
  })
  map.on('dblclick', () => {
    if (endsAt(current, current.line.getLatLngs() as L.LatLng[])) current = begin()
  })
}

/** Lets the user draw lines, each ended by a double tap. */
export function drawPolyLine(enabled: boolean | number, icon: Icon, color?: string, weight?: number, opacity?: number) {
  if (isOff(enabled)) return
  sketch(icon, styleOf('polygon', [color, weight, opacity]), ({ line, markers }, points) => {
    if (points.length >= 3) return true
    // On the line's first place it counts as a single tap, and the line goes on from there.
    markers.pop()?.remove()
    line.setLatLngs(points.slice(0, -1))
    return false
  })
}

/** Lets the user draw polygons, each ended by a double tap. */
export function drawPolygon(
  enabled: boolean | number,
  icon: Icon,
  color?: string,
  weight?: number,
  opacity?: number,
  fillColor?: string,
  fillOpacity = 0.5,
) {
  if (isOff(enabled)) return
  const map = currentMap()
  const style = styleOf('polygon', [color, weight, opacity, fillColor, fillOpacity])
  sketch(icon, style, ({ line, markers }, points) => {
    if (points.length >= 4) L.polygon(points, style).addTo(map)
    else {
      for (const layer of [line, ...markers]) layer.remove()
      tell('点数不够，无法绘制多边形，请至少输入三个点')
    }
    return true
  })
}
