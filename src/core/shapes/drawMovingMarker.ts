import L from 'leaflet'
import { lineDrawn, nameTools, offerTools } from './drawTools'
import { createMovingMarker } from './movingMarkers'

/** Lets the user draw a line, and gives the group of the markers that then run along it; the caller shows them. */
export function drawMovingMarker(
  duration: number,
  icon: L.Icon | L.DivIcon,
  color: string,
  weight: number,
  callback: (line: L.Polyline) => void,
  map: L.Map,
) {
  nameTools({ polyline: '移动绘制' })
  const drawn = offerTools(map, { polyline: { shapeOptions: { color, weight } } }, { edit: false })
  const markers = L.layerGroup()
  lineDrawn(drawn, (line) => {
    markers.clearLayers()
    createMovingMarker(duration, icon, line).eachLayer((marker) => markers.addLayer(marker))
    callback(line)
    map.fitBounds(line.getBounds())
  })
  return markers
}
