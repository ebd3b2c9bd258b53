import L from 'leaflet'
import type { Point } from '../points'

export const createIcon = (iconUrl: string, width: number, height: number, anchorX = 0, anchorY = 0) =>
  L.icon({ iconUrl, iconSize: [width, height], iconAnchor: [anchorX || 0, anchorY || 0] })

/** The pin of all small markers: popups and shadows keep their place whatever its size. */
export const createPin = (iconUrl: string, width = 18, height = 18, iconAnchor: L.PointTuple = [8, 8]) =>
  L.icon({
    iconUrl,
    iconSize: [width, height],
    iconAnchor,
    popupAnchor: [23, 56],
    shadowSize: [68, 95],
    shadowAnchor: [22, 94],
  })

export const replaceIcon = (marker: L.Marker, iconUrl: string, width?: number, height?: number) =>
  marker.setIcon(createPin(iconUrl, width, height))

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
