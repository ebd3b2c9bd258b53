import type { LayerGroup, TileLayer } from 'leaflet'
import { addWMSLayer } from '@/core/layers/wms'
import { followTiles } from './followTiles'
import type { Parts } from './parts'
import { inTurns } from './turns'

/**
 * What the map server draws, each drawing as a part of its map. They can be hidden while the map goes elsewhere, since to
 * begin all of them anew at once takes a phone too long.
 */
export function createDrawings(server: string | undefined, parts: Parts) {
  const drawings: { drawing: TileLayer; group: LayerGroup }[] = []
  return {
    /** Over those that came before. */
    add(layer: string, name: string, group: LayerGroup) {
      if (!server) {
        parts.add(layer, [name]).state = 'lost'
        return
      }
      const drawing = addWMSLayer(`${server}/geoserver/vxgis/wms?`, layer)
      drawing.setZIndex(drawings.length + 1)
      followTiles(layer, name, drawing, parts)
      drawings.push({ drawing, group })
    },
    show: () => inTurns(drawings, ({ drawing, group }) => group.addLayer(drawing)),
    hide() {
      for (const { drawing, group } of drawings) group.removeLayer(drawing)
    },
  }
}
