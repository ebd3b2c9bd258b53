/*
 * Fetches GeoJSON and draws it with its descriptions on the map that was current at the call.
 */
import type { PathOptions } from 'leaflet'
import { currentMap } from '../currentMap'
import '../markers/defaultIcon'
import { describedShapes } from './describedShapes'
import { drawFile } from './drawFile'

export function addGeoJson(url: string, style: PathOptions) {
  const map = currentMap()
  drawFile(url, map, (shapes) => describedShapes(shapes, style).addTo(map))
}
