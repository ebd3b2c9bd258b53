import L from 'leaflet'
import type { Point } from '../points'

export const createIcon = (iconUrl: string, width: number, height: number, anchorX = 0, anchorY = 0) =>
  L.icon({ iconUrl, iconSize: [width, height], iconAnchor: [anchorX || 0, anchorY || 0] })

/** A box of markup on the map. Text from outside is escaped before. */
export function createTextIcon(
  html: string,
  className: string,
  size: number | [number, number],
  point: Point,
  layer: L.LayerGroup,
) {
  const iconSize: [number, number] = typeof size === 'number' ? [size, size] : size
  return L.marker(point, { icon: L.divIcon({ html, className, iconSize }) }).addTo(layer)
}
