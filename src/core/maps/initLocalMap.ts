/*
 * Opens a map in degrees on exploded tile caches, with roads at the bottom and imagery, coalfields
 * and labels to switch on. The resolutions serve twice: they set the scale of the default
 * coordinate system and the zoom range of the optional layers. The view is set before the layers
 * are created, and the road layer is the one added at the start.
 */
import type { CRS, TileLayerOptions } from 'leaflet'
import { TileLoadArcgisCache } from '../layers/explodedCache'
import type { Point } from '../points'
import { mapServiceUrl } from '../services'
import { createMap, showLayerSwitcher, showZoomControl } from './createMap'
import { projected } from './projected'

/** The resolutions of the province's cache of tiles. Its steps are uneven. */
const cutAt = [
  0.05948652514575701, 0.029743262572878505, 0.01903568804664224, 0.00951784402332112, 0.00475892201166056,
  0.00237946100583028, 0.00118973050291514, 0.00059486525145757, 0.000297432625728785, 0.00015228550437313792,
  0.00007138383017490841, 0.000023794610058302804,
]

const inDegrees = (resolutions: number[]) =>
  projected('EPSG:4326', '+proj=longlat +ellps=WGS84 +datum=WGS84 +no_defs', { origin: [-400, 400], resolutions })

/** The map of the province, from a cache of its own. */
export function initLocalMap(
  element: string | HTMLElement,
  tileBase = mapServiceUrl('tileCache'),
  resolutions = cutAt,
  crs: CRS = inDegrees(resolutions),
  center: Point = [37.6, 112.543],
  zoom = 4,
  zoomControl: boolean | 0 | 1 = true,
  minZoom = 2,
  maxZoom = 8,
  layerSwitcher: boolean | 0 | 1 = true,
) {
  const map = createMap(element, { crs, minZoom, maxZoom })
  if (zoomControl) showZoomControl(map)
  map.setView(center, zoom)

  // An empty base is passed on as it is. Joined to a folder it would become "/china_dt", an
  // address on the page's own host.
  const tiles = (folder: string, options?: TileLayerOptions) =>
    TileLoadArcgisCache(tileBase && `${tileBase}/${folder}`, { noWrap: true, ...options })
  // Zooms are positions in the list, so twelve resolutions give 0 to 11. A caller with its own crs
  // should pass the matching resolutions too.
  const zooms = { minZoom: 0, maxZoom: resolutions.length - 1 }
  const roads = tiles('china_dt').addTo(map)
  const baseLayers = { 地图: roads, 卫星: tiles('china_wx', zooms) }
  const overlays = { 煤田分布: tiles('china_mtfb', zooms), 卫星字体: tiles('china_wxfont', zooms) }
  if (layerSwitcher) showLayerSwitcher(map, 'topleft', baseLayers, overlays)
  return map
}
