import type { GeoJsonObject } from 'geojson'
import L from 'leaflet'
import { cleanHtml } from '@/common/utils/cleanHtml'

/** A tap on a shape opens its description, which comes from outside. */
export const describedShapes = (shapes: GeoJsonObject | undefined, style: L.PathOptions) =>
  L.geoJSON(shapes, {
    style,
    onEachFeature({ properties }, layer) {
      const description = cleanHtml(properties?.description)
      if (description) layer.bindPopup(description)
    },
  })
