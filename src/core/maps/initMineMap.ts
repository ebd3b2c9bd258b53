import type { ControlPosition } from 'leaflet'
import { TileLoadArcgisCache } from '../layers/explodedCache'
import { createMap, showLayerSwitcher, showZoomControl } from './createMap'
import { projected } from './projected'

/** In the units of the mine's drawing. */
export type Extent = [xmin: number, ymin: number, xmax: number, ymax: number]

const TILE = 256

/** The widest zoom shows the drawing on a single tile, and each further one halves. */
function inDrawingUnits([xmin, ymin, xmax, ymax]: Extent, levels: number) {
  const widest = Math.max(xmax - xmin, ymax - ymin) / TILE
  const resolutions = Array.from({ length: Math.max(levels, 1) }, (_, level) => widest / 2 ** level)
  const definition = '+proj=longlat +ellps=WGS84 +datum=WGS84 +units=m +no_defs'
  return projected('EPSG:4326', definition, { origin: [xmin, ymax], resolutions })
}

type Plane = [extent: Extent, levels: number, zoom?: number, zoomControl?: boolean, layerSwitcher?: ControlPosition]

/** The plane of a mine's drawing, without the drawing. */
export function initBaseMineMap(element: string | HTMLElement, ...plane: Plane) {
  const [extent, levels, zoom, zoomControl, layerSwitcher] = plane
  const [xmin, ymin, xmax, ymax] = extent
  // Past the last level there is no scale, and the map would lose its place.
  const map = createMap(element, { crs: inDrawingUnits(extent, levels), maxZoom: Math.max(levels, 1) - 1 })
  map.fitBounds(
    [
      [ymin, xmin],
      [ymax, xmax],
    ],
    { padding: [10, 10] },
  )
  if (zoom !== undefined) map.setZoom(zoom, { animate: false })
  if (zoomControl) showZoomControl(map)
  if (layerSwitcher) showLayerSwitcher(map, layerSwitcher)
  return map
}

/** A mine's drawing, from a cache of its own. */
export function initMineMap(element: string | HTMLElement, tileUrl: string, ...plane: Plane) {
  const map = initBaseMineMap(element, ...plane)
  TileLoadArcgisCache(tileUrl, { noWrap: true }).addTo(map)
  return map
}
