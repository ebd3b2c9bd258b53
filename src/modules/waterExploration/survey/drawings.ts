import { createDrawings } from '@/components/seamMap/drawings'
import { createLayer } from '@/core/layers/groups'
import { tanshuiGisApi } from '../gisApi'
import { nameOf } from './layers'
import type { Seam } from './seam'

/** The waters of a seam, each drawn as areas, lines and texts; later ones lie over earlier ones. */
const waters = ['hydrops', 'warn', 'exploration'] as const
const shapes = ['polygon', 'line', 'text']

/** What the map server draws: the seam's own plan, and its waters. */
export function drawFromServer({ map, layers, parts, query }: Seam) {
  const drawings = createDrawings(tanshuiGisApi.getTileServerConfig().data.geoserverUrl, parts)
  const stem = `vxgis:cad_${query.orgcode}_${query.layer.toLowerCase()}`
  drawings.add(stem, '矿图', createLayer().addTo(map))
  for (const water of waters)
    for (const shape of shapes) drawings.add(`${stem}_w-goaf-${water}_${shape}`, nameOf(water), layers[water])
  return drawings
}
