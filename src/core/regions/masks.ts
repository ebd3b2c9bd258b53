/*
 * Draws masks and outlines of regions from GeoJSON. Two functions hand a file to drawFile and
 * return before anything is drawn; addMapMaskByUrl has its border at once and returns the layer,
 * or nothing without a border.
 */
import L from 'leaflet'
import { currentMap } from '../currentMap'
import { drawFile } from '../overlays/drawFile'
import { borderToMask, getPolygonByCode } from './regionShapes'

const MASK_COLOR = '#e0f5f4'

export const addMapMask = (url: string, fillColor = MASK_COLOR, map: L.Map) =>
  drawFile(url, map, (shapes) =>
    L.geoJSON(shapes, { style: { fillColor, fillOpacity: 1, opacity: 1, weight: 0.1 } }).addTo(map),
  )

export function addMapMaskByUrl(
  folder: string,
  code: string,
  fillColor: string | undefined,
  fillOpacity: number | undefined,
  map: L.Map,
) {
  const border = getPolygonByCode(folder, code)
  if (!border) return
  // An empty colour or an opacity of 0 counts as not given and gets the default.
  const fill = { fillColor: fillColor || MASK_COLOR, fillOpacity: fillOpacity || 1 }
  return L.geoJSON(borderToMask(border), { style: { color: '#fff', weight: 0.8, opacity: 0, ...fill } }).addTo(map)
}

export function addSXPolygon(url: string, opacity?: number, weight?: number) {
  const map = currentMap()
  const style = { fillColor: 'transparent', opacity: opacity || 0.8, weight: weight || 1.5 }
  // Spreading the id lets it past the type check, as Leaflet's options don't know it.
  drawFile(url, map, (shapes) => L.geoJSON(shapes, { ...{ id: 'sxPoly' }, style }).addTo(map))
}
