import L from 'leaflet'
import { cleanHtml } from '@/common/utils/cleanHtml'
import { currentMap } from '../currentMap'
import '../markers/defaultIcon'
import { drawFile } from './drawFile'

export function addGeoJson(url: string, style: L.PathOptions) {
  const map = currentMap()
  drawFile(url, map, (shapes) =>
    L.geoJSON(shapes, {
      style,
      onEachFeature({ properties }, layer) {
        const description = cleanHtml(properties?.description)
        if (description) layer.bindPopup(description)
      },
    }).addTo(map),
  )
}
