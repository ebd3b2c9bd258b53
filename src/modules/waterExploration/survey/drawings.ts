import type { LayerGroup, TileLayer } from 'leaflet'
import { createLayer } from '@/core/layers/groups'
import { addWMSLayer } from '@/core/layers/wms'
import { tanshuiGisApi } from '../gisApi'
import { nameOf } from './layers'
import type { Seam } from './seam'
import { inTurns } from './turns'

/** The waters of a seam, each drawn as areas, lines and texts; later ones lie over earlier ones. */
const waters = ['hydrops', 'warn', 'exploration'] as const
const PLAN = '矿图'
const parts = ['polygon', 'line', 'text']

/** A tile that got lost leaves its place empty, as if nothing were there. */
function watch(key: string, name: string, drawing: TileLayer, seam: Seam) {
  const part = seam.parts.add(key, [name], () => {
    part.state = 'waiting'
    drawing.redraw()
  })
  // One that is hidden waits for nothing.
  part.state = 'there'
  const unlessLost = (state: 'waiting' | 'there') => () => {
    if (part.state !== 'lost') part.state = state
  }
  drawing.on({
    // One that was taken away while it loaded goes on without another "loading".
    add: () => unlessLost(drawing.isLoading() ? 'waiting' : 'there')(),
    loading: unlessLost('waiting'),
    load: unlessLost('there'),
    tileerror: () => {
      part.state = 'lost'
    },
    remove: () => {
      part.state = 'there'
    },
  })
}

/**
 * What the map server draws: the seam's own plan, and its waters. They can be hidden while the map goes elsewhere, since
 * to begin all of them anew at once takes a phone too long.
 */
export function drawFromServer(seam: Seam) {
  const { map, layers, query } = seam
  const plan = createLayer().addTo(map)
  const drawings: { drawing: TileLayer; group: LayerGroup }[] = []
  const { geoserverUrl } = tanshuiGisApi.getTileServerConfig().data
  const stem = `vxgis:cad_${query.orgcode}_${query.layer.toLowerCase()}`

  function add(suffix: string, name: string, group: LayerGroup) {
    const drawing = addWMSLayer(`${geoserverUrl}/geoserver/vxgis/wms?`, stem + suffix)
    drawing.setZIndex(drawings.length + 1)
    watch(`drawing${suffix}`, name, drawing, seam)
    drawings.push({ drawing, group })
  }
  if (geoserverUrl) {
    add('', PLAN, plan)
    for (const water of waters) for (const part of parts) add(`_w-goaf-${water}_${part}`, nameOf(water), layers[water])
  } else seam.parts.add('server', [PLAN, ...waters.map(nameOf)]).state = 'lost'

  return {
    show: () => inTurns(drawings, ({ drawing, group }) => group.addLayer(drawing)),
    hide() {
      for (const { drawing, group } of drawings) group.removeLayer(drawing)
    },
  }
}
