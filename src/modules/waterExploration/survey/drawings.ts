import type { LayerGroup, TileLayer } from 'leaflet'
import { followTiles } from '@/components/seamMap/followTiles'
import { inTurns } from '@/components/seamMap/turns'
import { createLayer } from '@/core/layers/groups'
import { addWMSLayer } from '@/core/layers/wms'
import { tanshuiGisApi } from '../gisApi'
import { nameOf } from './layers'
import type { Seam } from './seam'

/** The waters of a seam, each drawn as areas, lines and texts; later ones lie over earlier ones. */
const waters = ['hydrops', 'warn', 'exploration'] as const
const PLAN = '矿图'
const shapes = ['polygon', 'line', 'text']

/**
 * What the map server draws: the seam's own plan, and its waters. They can be hidden while the map goes elsewhere, since
 * to begin all of them anew at once takes a phone too long.
 */
export function drawFromServer(seam: Seam) {
  const { map, layers, parts, query } = seam
  const plan = createLayer().addTo(map)
  const drawings: { drawing: TileLayer; group: LayerGroup }[] = []
  const { geoserverUrl } = tanshuiGisApi.getTileServerConfig().data
  const stem = `vxgis:cad_${query.orgcode}_${query.layer.toLowerCase()}`

  function add(suffix: string, name: string, group: LayerGroup) {
    const drawing = addWMSLayer(`${geoserverUrl}/geoserver/vxgis/wms?`, stem + suffix)
    drawing.setZIndex(drawings.length + 1)
    followTiles(`drawing${suffix}`, name, drawing, parts)
    drawings.push({ drawing, group })
  }
  if (geoserverUrl) {
    add('', PLAN, plan)
    for (const water of waters)
      for (const shape of shapes) add(`_w-goaf-${water}_${shape}`, nameOf(water), layers[water])
  } else parts.add('server', [PLAN, ...waters.map(nameOf)]).state = 'lost'

  return {
    show: () => inTurns(drawings, ({ drawing, group }) => group.addLayer(drawing)),
    hide() {
      for (const { drawing, group } of drawings) group.removeLayer(drawing)
    },
  }
}
