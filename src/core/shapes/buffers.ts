import { buffer } from '@turf/buffer'
import L from 'leaflet'
import { describedShapes } from '../overlays/describedShapes'
import type { createStyle } from './styles'

type Unit = NonNullable<Parameters<typeof buffer>[2]>['units']
type Shape = L.Polyline | L.Marker | L.CircleMarker

/** A circle becomes an area here, since `toGeoJSON` keeps only its centre. */
const areaOf = (shape: Shape) =>
  shape instanceof L.Circle
    ? buffer(shape.toGeoJSON(), shape.getRadius(), { units: 'meters', steps: 32 })
    : shape.toGeoJSON()

/** What lies within a distance of the shape; on no map yet. */
export function bufferAnalyze(shape: Shape, distance: number, units: Unit, style: ReturnType<typeof createStyle>) {
  const area = areaOf(shape)
  return describedShapes(area && buffer(area, distance, { units }), style)
}

/** Shows a roadway as wide as it is, given half of its width in metres. */
export const bufferRoadway = (line: L.Polyline, color: string, distance: number, map: L.Map) =>
  L.geoJSON(buffer(line.toGeoJSON(), distance, { units: 'meters' }), { style: { color } }).addTo(map)
