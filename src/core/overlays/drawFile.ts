import type { GeoJsonObject } from 'geojson'
import type { Map as LeafletMap } from 'leaflet'
import { readJson } from '../reads'

/** Draws a file as soon as it is there: nothing where it can't be read, or where the map has gone meanwhile. */
export function drawFile<Shapes extends GeoJsonObject>(url: string, map: LeafletMap, draw: (shapes: Shapes) => void) {
  readJson<Shapes>(url)
    .then((shapes) => {
      if (map.getPane('mapPane')) draw(shapes)
    })
    .catch(() => {})
}
