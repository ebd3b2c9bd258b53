/*
 * Draws a mine map with the Baidu map script, which is fetched on first use and shared by later
 * maps. drawMap waits for that script, sets up the gestures and returns the map's operations
 * together with the place lookups of placesOf on the same service. Points and markers share one
 * set that is emptied before new ones are shown. The outline of an area is kept apart from them
 * and arrives later through a callback, so it has to prove that it is still wanted.
 */
import { settings } from '@/common/config/settings'
import { latestOnly } from '../latestOnly'
import { CLOSE_ZOOM, LOCATE_ZOOM, type MapPoint, type MineMap, type PointGroup, STREET_ZOOM } from './mineMap'
import { type PlaceService, placesOf } from './outsidePlaces'

const SCRIPT = 'https://api.map.baidu.com/api?v=3.0'
const REGION_ZOOM = 7
/** The service tells of a tap before the browser does, whose click would close again what the tap has opened. */
const TAP_PAUSE = 100
const PATIENCE = 20_000

interface Overlay {
  addEventListener: (type: 'click', run: (event: { point: { lng: number; lat: number } }) => void) => void
}

/** The part of the map service's script that draws. */
interface Service extends PlaceService {
  Map: new (
    container: HTMLElement,
    options: object,
  ) => {
    centerAndZoom: (place: unknown, zoom: number) => void
    getZoom: () => number
    enableScrollWheelZoom: () => void
    enablePinchToZoom: () => void
    enableDragging: () => void
    disableDragging: () => void
    addEventListener: (type: 'touchmove' | 'touchend', run: () => void) => void
    addOverlay: (overlay: unknown) => void
    removeOverlay: (overlay: unknown) => void
    setViewport: (path: unknown[]) => void
  }
  PointCollection: new (points: unknown[], options: object) => Overlay
  Marker: new (point: unknown) => Overlay & { setAnimation: (animation?: number) => void }
  Polygon: new (outline: string, options: object) => { getPath: () => unknown[] }
  Boundary: new () => { get: (region: string, answer: (result: { boundaries: string[] }) => void) => void }
}
/**
 * All are optional, since the window has none of them until the script has run.
 */
interface ServiceWindow {
  BMap?: Service
  BMAP_POINT_SIZE_BIG?: number
  BMAP_POINT_SHAPE_CIRCLE?: number
  BMAP_ANIMATION_BOUNCE?: number
}

/**
 * Shared by all maps, so that the script is added once even if two maps are drawn at the same
 * time.
 */
let loading: Promise<Service> | undefined

function loadService() {
  loading ??= new Promise<Service>((resolve, reject) => {
    const script = document.createElement('script')
    const ready = 'onMapServiceReady'
    // The script calls this function by the name in its address, so it must be on the window
    // before the script is added.
    Object.assign(window, { [ready]: () => resolve((window as ServiceWindow).BMap as Service) })
    script.src = `${SCRIPT}&ak=${encodeURIComponent(settings.mapKey)}&callback=${ready}`
    // A promise settles once, so the timer may still fire after a successful load without any
    // effect.
    const giveUp = () => reject(new Error('地图服务加载失败'))
    script.onerror = giveUp
    // The script loads another one, whose failure nobody tells.
    setTimeout(giveUp, PATIENCE)
    document.head.append(script)
  }).catch((error) => {
    // A failed load is forgotten, or each later map would get the same rejection instead of a new
    // try.
    loading = undefined
    throw error
  })
  return loading
}

export async function drawMap(container: HTMLElement): Promise<MineMap> {
  const service = await loadService()
  const map = new service.Map(container, { enableMapClick: false })
  map.enableScrollWheelZoom()
  map.enablePinchToZoom()
  // A map that can be dragged takes a tap for the beginning of a drag, and its points don't hear of it.
  map.disableDragging()
  map.addEventListener('touchmove', () => map.enableDragging())
  map.addEventListener('touchend', () => map.disableDragging())
  const overlays = new Set<unknown>()
  // Not in overlays, so that clear leaves it standing when the points change.
  let outline: unknown
  /** A late outline of the area before must not take the view away again. */
  const moveView = latestOnly()

  // The service takes the longitude first.
  const place = ({ longitude, latitude }: MapPoint) => new service.Point(longitude, latitude)
  const clear = () => {
    for (const overlay of overlays) map.removeOverlay(overlay)
    overlays.clear()
  }
  const add = (overlay: Overlay, onTap: (point: MapPoint) => void) => {
    // The place comes from the event, because one overlay can hold all points of a group. It
    // carries coordinates only, no name.
    overlay.addEventListener('click', ({ point }) =>
      setTimeout(onTap, TAP_PAUSE, { longitude: point.lng, latitude: point.lat }),
    )
    overlays.add(overlay)
    map.addOverlay(overlay)
  }

  return {
    ...placesOf(service, map),

    showArea(name) {
      // The service knows provinces and cities by their first two characters.
      const region = name.slice(0, 2)
      // Shows the region roughly at once; the view is fitted to the outline when that comes.
      map.centerAndZoom(region, REGION_ZOOM)
      const isLatest = moveView()
      // The old outline goes before the new one is asked for, so it does not linger if no answer
      // comes.
      if (outline) map.removeOverlay(outline)
      outline = undefined
      new service.Boundary().get(region, ({ boundaries: [first] }) => {
        // Without a boundary the view stays at REGION_ZOOM. Of several boundaries only the first
        // is drawn.
        if (!isLatest() || !first) return
        const polygon = new service.Polygon(first, { strokeWeight: 3, strokeColor: '#1e88f5', fillOpacity: 0.02 })
        outline = polygon
        map.addOverlay(polygon)
        map.setViewport(polygon.getPath())
      })
    },

    showPoints(groups: PointGroup[]) {
      clear()
      // Read at each call, not when the module loads, since the script has to run before they
      // exist.
      const { BMAP_POINT_SIZE_BIG: size, BMAP_POINT_SHAPE_CIRCLE: shape } = window as ServiceWindow
      for (const { colour, points, onTap } of groups) {
        // A whole group is one overlay with one colour and one tap handler; an empty group adds
        // none.
        if (points.length) add(new service.PointCollection(points.map(place), { color: colour, size, shape }), onTap)
      }
    },

    locate(point, onTap) {
      // Takes a turn without asking for its result, so that an outline still on its way cannot
      // move the view off this point.
      moveView()
      clear()
      add(new service.Marker(place(point)), onTap)
      // A view already at CLOSE_ZOOM or nearer keeps its zoom; a wider one goes to LOCATE_ZOOM.
      map.centerAndZoom(place(point), map.getZoom() < CLOSE_ZOOM ? LOCATE_ZOOM : map.getZoom())
    },

    mark(point) {
      clear()
      const marker = new service.Marker(place(point))
      // Entered by hand instead of through add, as this marker answers no tap, but clear must
      // still find it.
      overlays.add(marker)
      map.addOverlay(marker)
      marker.setAnimation((window as ServiceWindow).BMAP_ANIMATION_BOUNCE)
      map.centerAndZoom(place(point), STREET_ZOOM)
    },

    destroy: () => container.replaceChildren(),
  }
}
