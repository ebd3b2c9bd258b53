import L from 'leaflet'
import 'leaflet/dist/leaflet.css'
import '@/core/maps/lateRedraws'
import { readPosition } from '@/platform/position'
import {
  CLOSE_ZOOM,
  coordinatesOf,
  LOCATE_ZOOM,
  type MapPoint,
  type MineMap,
  type NamedPoint,
  type Places,
  type PointGroup,
  SATELLITE_TIME,
  STREET_ZOOM,
} from './mineMap'

const RADIUS = 9
/** In pixels: a finger that comes down on the name below a point means the point as well. */
const REACH = 32
const LONE_DOT = { color: '#1e88f5', weight: 5, fillColor: '#fff' }
/** With more points than this no name finds room. */
const NAMED_POINTS = 200

const at = ({ latitude, longitude }: MapPoint): L.LatLngTuple => [latitude, longitude]
/** A mine's own name, without that of the company in front. */
const shortName = (name: string) => name.split('公司').pop() || name

/** An element, since the map draws a plain string as markup. */
function labelOf(name: string) {
  const label = document.createElement('span')
  label.textContent = shortName(name)
  return label
}

const overlap = (a: DOMRect, b: DOMRect) => a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom

/** Hides each name that would lie on another. The mines that are drawn last matter most, and keep theirs. */
function makeRoom(container: HTMLElement) {
  const taken: DOMRect[] = []
  for (const label of [...container.querySelectorAll<HTMLElement>('.leaflet-tooltip')].reverse()) {
    const box = label.getBoundingClientRect()
    const free = !taken.some((other) => overlap(box, other))
    label.style.visibility = free ? '' : 'hidden'
    if (free) taken.push(box)
  }
}

/** Nobody names places here, so that they go by their coordinates. */
const places: Places = {
  getCurrentPoint: () => readPosition(),
  getCurrentPointByGPS: () => readPosition(SATELLITE_TIME),
  getCurrentLocation: async (point) => coordinatesOf(point),
  getPlacesNear: async () => [],
}

/** A map without outside services: the mines in their places. */
export async function drawMap(container: HTMLElement): Promise<MineMap> {
  const map = L.map(container, {
    preferCanvas: true,
    attributionControl: false,
    zoomControl: false,
    maxZoom: STREET_ZOOM,
    // A zoom still under way when the user leaves would go on in a map that is no longer there.
    zoomAnimation: false,
  })
  map.setView([25, 103], 7)
  L.control.scale({ imperial: false }).addTo(map)
  container.style.background = '#eef2f6'
  const shown = L.featureGroup().addTo(map)
  /** The view follows the points once for each area, and then is the user's. */
  let fits = true
  map.on('zoomend', () => makeRoom(container))
  map.on('click', ({ containerPoint }) => {
    let nearest: L.Layer | undefined
    let least = REACH
    for (const dot of shown.getLayers() as L.CircleMarker[]) {
      const away = map.latLngToContainerPoint(dot.getLatLng()).distanceTo(containerPoint)
      if (away > least) continue
      least = away
      nearest = dot
    }
    nearest?.fire('click')
  })

  function addDot(point: NamedPoint, style: L.CircleMarkerOptions, named: boolean, onTap: () => void) {
    const look = { radius: RADIUS, fillOpacity: 1, interactive: false, ...style }
    const dot = L.circleMarker(at(point), look).on('click', onTap)
    if (named && point.name)
      dot.bindTooltip(labelOf(point.name), { permanent: true, direction: 'bottom', offset: [0, 6], opacity: 0.8 })
    dot.addTo(shown)
  }

  return {
    ...places,
    isBare: true,

    showArea() {
      fits = true
    },

    showPoints(groups: PointGroup[]) {
      shown.clearLayers()
      const all = groups.flatMap(({ points }) => points)
      const named = all.length <= NAMED_POINTS
      for (const { colour, points, onTap } of groups) {
        for (const point of points)
          addDot(point, { color: '#fff', weight: 1, fillColor: colour }, named, () => onTap(point))
      }
      if (fits && all.length) {
        map.fitBounds(L.latLngBounds(all.map(at)).pad(0.2))
        fits = false
      }
      makeRoom(container)
    },

    locate(point, onTap) {
      shown.clearLayers()
      addDot(point, LONE_DOT, true, onTap)
      map.setView(at(point), map.getZoom() < CLOSE_ZOOM ? LOCATE_ZOOM : map.getZoom())
    },

    mark(point) {
      shown.clearLayers()
      addDot({ ...point, name: '' }, LONE_DOT, false, () => {})
      map.setView(at(point), STREET_ZOOM)
    },

    destroy: () => map.remove(),
  }
}
