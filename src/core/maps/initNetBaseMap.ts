import L from 'leaflet'
import type { Point } from '../points'
import { basemapsOf } from './basemaps'
import { createMap, showLayerSwitcher, showZoomControl } from './createMap'
import { projected } from './projected'
import { setZoomLevel } from './setZoomLevel'

const WORLD = 20037508.342789244

/** Baidu counts its tiles from the equator at Greenwich, and a pixel is a metre at zoom 18. */
const baidu = (maxZoom: number) =>
  projected(
    'EPSG:900913',
    '+proj=merc +a=6378206 +b=6356584.314245179 +lat_ts=0.0 +lon_0=0.0 +x_0=0 +y_0=0 +k=1.0 +units=m +nadgrids=@null +wktext  +no_defs',
    {
      origin: [0, 0],
      bounds: L.bounds([WORLD, 0], [0, WORLD]),
      resolutions: Array.from({ length: maxZoom + 1 }, (_, zoom) => 2 ** (18 - zoom)),
    },
  )

const systems: Partial<Record<string, (maxZoom: number) => L.CRS>> = { baidu, tianditu: () => L.CRS.EPSG4326 }

/** A map over an online service: "baidu", "gaode", "tianditu" or "arcgisblue". */
export function initNetBaseMap(
  element: string | HTMLElement,
  kind: string,
  center: Point = [37.6, 112.543],
  zoom = 4,
  zoomControl = false,
  minZoom = 4,
  maxZoom = 18,
) {
  // Baidu's zooms are one ahead of the others'.
  const ahead = kind === 'baidu' ? 1 : 0
  const map = createMap(element, {
    crs: systems[kind]?.(maxZoom + ahead) ?? L.CRS.EPSG3857,
    center,
    zoom: zoom + ahead,
    minZoom: minZoom + ahead,
    maxZoom: maxZoom + ahead,
  })
  if (zoomControl) showZoomControl(map)
  const basemaps = basemapsOf(kind)
  const shown = Object.values(basemaps).slice(0, kind === 'arcgisblue' ? undefined : 1)
  for (const layer of shown) layer.addTo(map)
  showLayerSwitcher(map, 'topleft', basemaps)
  return setZoomLevel(map, map.getZoom())
}
