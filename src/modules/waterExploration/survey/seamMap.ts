/*
 * Builds the map of one seam and fills it in stages. The layer groups exist from the start, so a
 * layer can be shown or hidden before its content has come. Waters and roadways are loaded as
 * separate parts, and the sites follow only when the roadways are done. Once the sites are known,
 * a tap on the map, a ring of the fan and a call from outside all lead to the fan of a site.
 */
import { canvas, type LatLng, type LatLngExpression, latLngBounds, Path } from 'leaflet'
import { toast } from '@/common/toast'
import type { Parts } from '@/components/seamMap/parts'
import { createShownMap } from '@/components/seamMap/shownMap'
import { inTurns } from '@/components/seamMap/turns'
import { createFeatureGroupLayer } from '@/core/layers/groups'
import type { Point } from '@/core/points'
import { createCircleMarker, createPolygon } from '@/core/shapes/shapes'
import { still } from '@/core/shapes/still'
import type { DrillSite, FeatureQuery, SiteEntry } from '../gisApi'
import { coverageOf } from './coverage'
import { drawFromServer } from './drawings'
import { createFan } from './fan'
import { loadRoadways, loadWaters } from './features'
import { isWater, type LayerCode, layerCodes, nameOf } from './layers'
import { createNames } from './names'
import type { Seam } from './seam'
import { exploredPoints, isSame, loadSites, type PlacedSite } from './sites'

const [FARTHEST, CLOSEST, MINE_ZOOM, SITE_ZOOM] = [9, 20, 12, 18]
/** In pixels around what can be tapped. */
const THUMB = 16

export interface SeamOptions {
  centre: Point
  query: FeatureQuery
  token: string
  shown: LayerCode[]
  /** The details of a site. */
  onOpen: (site: DrillSite) => void
  /** The sites can be shown from now on. */
  onSites: () => void
}

/** Draws a seam of a mine, part by part as its services answer. */
export function drawSeam(
  box: HTMLElement,
  parts: Parts,
  { centre, query, token, shown, onOpen, onSites }: SeamOptions,
) {
  const { map, whileShown, remove } = createShownMap(box, FARTHEST, CLOSEST)
  // Must be set before a path joins the map, for Leaflet picks the renderer at that moment. The
  // tolerance lets a tap hit a shape from 16 pixels away.
  map.options.renderer = canvas({ tolerance: THUMB })
  map.setView(centre, MINE_ZOOM)

  const seam: Seam = {
    map,
    names: createNames(map),
    parts,
    query,
    token,
    layers: Object.fromEntries(layerCodes.map((layer) => [layer, createFeatureGroupLayer()])) as Seam['layers'],
    whileShown,
  }
  const { layers } = seam
  const drawings = drawFromServer(seam)
  // The server's drawings are hidden and shown again only when the zoom changes; a move at the
  // same zoom leaves them alone. Without animation setView has finished before show runs, so the
  // new zoom already holds.
  function goTo(point: LatLngExpression, zoom: number) {
    const isAnew = zoom !== map.getZoom()
    if (isAnew) drawings.hide()
    map.setView(point, zoom, { animate: false })
    if (isAnew) drawings.show()
  }
  const fan = createFan(seam, {
    onRing(site) {
      locate(site)
      if (site.record) onOpen(site.record)
    },
    // Wrapped in a function because arrange is a const declared further down: naming it directly
    // here would throw.
    onDrawn: () => arrange(),
  })

  let sites: PlacedSite[] | undefined
  let explored: Point[] = []
  function fit() {
    if (!explored.length) return
    const bounds = latLngBounds(explored)
    goTo(bounds.getCenter(), map.getBoundsZoom(bounds))
  }
  /** No covered area hides a water, and what can be tapped lies above all else, whatever came last. */
  const arrange = () => {
    layers.coverage.bringToFront()
    // A group may also hold layers that are no paths, such as markers, and these have no
    // bringToFront.
    for (const water of layers.exploration.getLayers()) if (water instanceof Path) water.bringToFront()
    for (const group of [...fan.groups, layers.sites]) group.bringToFront()
  }

  function showLayers(codes: LayerCode[]) {
    for (const code of layerCodes) {
      if (codes.includes(code)) layers[code].addTo(map)
      else layers[code].remove()
    }
    // A layer that is added again lands above the others, so the order is restored each time. The
    // names come last, since they check which groups are on the map.
    arrange()
    seam.names.arrange()
  }

  /** Several sites, if they lie at exactly the same place. */
  function nearest({ lat, lng }: LatLng) {
    const away = ({ point: [latitude, longitude] }: PlacedSite) => Math.hypot(latitude - lat, longitude - lng)
    // Without sites the least distance is Infinity and the result is empty. With distances of
    // 0.002, 0.002 and 0.005 degrees the first two sites are returned.
    const least = Math.min(...(sites ?? []).map(away))
    return (sites ?? []).filter((site) => away(site) === least)
  }

  function locate(site: PlacedSite) {
    goTo(site.point, SITE_ZOOM)
    fan.show(site)
  }

  async function drawSites() {
    const found = await loadSites(seam)
    const areas = await whileShown(coverageOf(exploredPoints(found)))
    await whileShown(
      inTurns(areas, (area) => still(createPolygon(area, '#1154df', 2, 0.8, '#2d95df', 0.6)).addTo(layers.coverage)),
    )
    await whileShown(
      inTurns(found, ({ point }) =>
        createCircleMarker(point, undefined, 5, '#fff', 2.5, 1, '#799ddf', 1).addTo(layers.sites),
      ),
    )
    // Set only after everything is drawn; until then locate answers that the sites are not loaded.
    // Without any covered area the view is fitted to the sites themselves.
    sites = found
    explored = areas.length ? areas.flat() : found.map(({ point }) => point)
    fit()
    arrange()
    onSites()
  }

  // Several may lie below a thumb, and the map tells the place of the topmost.
  layers.sites.on('click', ({ originalEvent }) => fan.toggle(nearest(map.mouseEventToLatLng(originalEvent))))
  map.on('zoomend', () => {
    const zoom = map.getZoom()
    if (zoom === CLOSEST) toast.note('已缩放到最大级别')
    if (zoom === FARTHEST) toast.note('已缩放到最小级别')
    box.classList.add('zoomed')
  })

  showLayers(shown)
  drawings.show()
  parts.load('waters', [nameOf('exploration')], () => loadWaters(seam).then(arrange))
  const siteLayers = [nameOf('sites'), nameOf('coverage')]
  parts.load('roadways', [nameOf('roadways'), ...siteLayers], async () => {
    // If the roadways fail, this throws and the sites are never asked for.
    await loadRoadways(seam)
    parts.load('sites', siteLayers, drawSites)
  })

  return {
    /** Each change also moves the view to what it is about. */
    change(codes: LayerCode[]) {
      // Compared before showLayers runs, because afterwards the map and the codes agree. Switching
      // "warn" returns to the centre at zoom 12, while switching "coverage" fits the explored
      // points.
      const changed = layerCodes.find((code) => map.hasLayer(layers[code]) !== codes.includes(code))
      showLayers(codes)
      if (changed && isWater(changed)) goTo(centre, MINE_ZOOM)
      else if (changed) fit()
    },
    locate(entry: SiteEntry) {
      if (!sites) return toast.note('钻场未加载')
      const site = sites.find((placed) => isSame(placed, entry))
      if (site) locate(site)
      else toast.note(`${entry.name ?? ''}巷道未编辑`)
    },
    remove,
  }
}
export type SeamMap = ReturnType<typeof drawSeam>
