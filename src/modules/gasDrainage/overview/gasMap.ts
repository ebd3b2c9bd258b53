import type { LatLng, LatLngExpression } from 'leaflet'
import { watch } from 'vue'
import { appConfig } from '@/common/config/appConfig'
import { settings } from '@/common/config/settings'
import { toast } from '@/common/toast'
import { createDrawings } from '@/components/seamMap/drawings'
import type { Parts } from '@/components/seamMap/parts'
import { createShownMap } from '@/components/seamMap/shownMap'
import { createFeatureGroupLayer, createLayer } from '@/core/layers/groups'
import type { Id } from '../api'
import { hosts } from '../module'
import { showTable } from './holeTable'
import { HoleTiles, pixelsPerDegree } from './holeTiles'
import { drawn, type LayerCode, layerCodes, nameOf } from './layers'
import { loadRoadways } from './roadways'
import type { Seam } from './seam'
import { tappedAt } from './taps'

/** Fingers reach farther than the button does. */
const [FARTHEST, LAST, CLOSEST, MINE_ZOOM] = [7, 9, 20, 12]
/** The mine's plan is drawn with this seam, whichever is shown. */
const PLAN = 'ma00'
const VIEW = 'view'

export interface GasMapOptions {
  mine: string
  seam: string
  shown: LayerCode[]
  /** The record of a hole. */
  onOpen: (id: Id) => void
}

function drawFromServer({ map, parts, mine, code, layers }: Seam) {
  const drawings = createDrawings(appConfig.getHost(hosts.geoServerHost), parts)
  drawings.add(`vxgis:cad_${mine}_${PLAN}`, '矿图', createLayer().addTo(map))
  for (const layer of layerCodes) {
    const owner = (layer.startsWith('w_') && settings.gasMapWaterOrg) || mine
    for (const suffix of drawn[layer] ?? [])
      drawings.add(`vxgis:cad_${owner}_${code.toLowerCase()}_${suffix}`, nameOf(layer), layers[layer])
  }
  return drawings
}

/** Draws a seam with all holes by which its gas is drained, part by part as the services answer. */
export function drawGasMap(box: HTMLElement, parts: Parts, { mine, seam: code, shown, onOpen }: GasMapOptions) {
  const { map, whileShown, remove } = createShownMap(box, FARTHEST, CLOSEST)
  const layers = Object.fromEntries(layerCodes.map((layer) => [layer, createFeatureGroupLayer()])) as Seam['layers']
  let hasView = false
  function beginAt(point: LatLngExpression) {
    if (hasView) return
    hasView = true
    map.setView(point, MINE_ZOOM)
    parts.drop(VIEW)
    drawings.show()
  }
  // Nothing has said where the mine lies: without its drawings, it would look as if it had no waters.
  watch(
    () => !parts.waiting.value.length,
    (isDone) => {
      if (isDone && !hasView) parts.add(VIEW, ['矿图', nameOf('w_region_group')]).state = 'lost'
    },
  )
  // Above the areas, which would hide them.
  map.createPane('holes').style.zIndex = '450'
  const holes = new HoleTiles({ pane: 'holes' }).addTo(map)
  const seam: Seam = { map, whileShown, parts, mine, code, layers, holes, beginAt }
  const drawings = drawFromServer(seam)

  function showLayers(codes: LayerCode[]) {
    for (const layer of layerCodes) {
      if (codes.includes(layer)) layers[layer].addTo(map)
      else layers[layer].remove()
    }
  }

  const touched = ({ lat, lng }: LatLng) => tappedAt(holes.placed, [lat, lng], pixelsPerDegree(map.getZoom()))
  // What was taken away comes back with its switch.
  layers.mine_polygon_group.on('click', ({ latlng, propagatedFrom }) => touched(latlng) || propagatedFrom.remove())
  map.on('click', ({ latlng }) => {
    const tapped = touched(latlng)
    if (tapped?.isMarker) showTable(map, latlng, tapped.hole, onOpen)
    else if (tapped) onOpen(tapped.hole.id)
  })

  showLayers(shown)
  const { gasMapCentre } = settings
  if (gasMapCentre) beginAt([gasMapCentre.latitude, gasMapCentre.longitude])
  parts.load('holes', ['钻孔作业巷道', '钻孔'], () => loadRoadways(seam))

  return {
    change: showLayers,
    /** One step closer or farther. */
    zoom(step: 1 | -1) {
      const zoom = map.getZoom()
      if (step > 0 ? zoom < CLOSEST : zoom > LAST) {
        drawings.hide()
        // At once: by way of another zoom, as the toolkit goes, thousands of corners would be reckoned twice.
        map.setZoom(zoom + step, { animate: false })
        drawings.show()
      }
      if (map.getZoom() === CLOSEST) toast.note('已缩放到最大级别')
      if (map.getZoom() === LAST) toast.note('已缩放到最小级别')
    },
    remove,
  }
}
export type GasMap = ReturnType<typeof drawGasMap>
