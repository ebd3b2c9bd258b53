/*
 * Draws a circle around a marker, with a handle on its eastern side that changes the radius. While
 * the handle is dragged, its distance from the centre is measured on the ellipsoid, and that one
 * number sets the circle, the outline and the text. The layers are kept in the caller's `query`,
 * which is the only way for `clearBuffer` to find them again.
 */
import geodesic from 'geographiclib-geodesic'
import L from 'leaflet'
import { currentMap } from '../currentMap'

const { WGS84 } = geodesic.Geodesic
const EQUATOR_RADIUS = 6378137
const OUTLINE_STEPS = 50

/** What a query has put on the map. The caller keeps it. */
export interface BufferQuery {
  searchPoint?: L.CircleMarker
  queryCircle?: L.Circle
  dragPoint?: L.Marker
  Geodesic?: L.Polyline
}

const metresBetween = (from: L.LatLng, to: L.LatLng) => WGS84.Inverse(from.lat, from.lng, to.lat, to.lng).s12 ?? 0

/**
 * Goes clockwise from north in steps of 7.2 degrees. The 51st point, at 360 degrees, falls on the
 * first and closes the line.
 */
const outline = ({ lat, lng }: L.LatLng, radius: number) =>
  Array.from({ length: OUTLINE_STEPS + 1 }, (_, step) => {
    const { lat2 = lat, lon2 = lng } = WGS84.Direct(lat, lng, (step * 360) / OUTLINE_STEPS, radius)
    return L.latLng(lat2, lon2)
  })

const inKilometres = (metres: number) => `${(metres / 1000).toFixed(2)} 公里！`

/**
 * Divides by the length of one degree of longitude at this latitude. At 60 degrees that is about
 * 55,660 m, so 2000 m become 0.0359 degrees.
 */
const eastOf = ({ lat, lng }: L.LatLng, metres: number) =>
  L.latLng(lat, lng + metres / ((2 * Math.PI * Math.cos((lat * Math.PI) / 180) * EQUATOR_RADIUS) / 360))

export function clearBuffer(query: BufferQuery) {
  for (const part of ['searchPoint', 'queryCircle', 'dragPoint', 'Geodesic'] as const) {
    query[part]?.remove()
    delete query[part]
  }
  currentMap().closePopup()
}

/** Shows a circle on the current map whose radius can be pulled by a handle. */
export function bufferQuery(
  marker: L.Marker,
  radius: number,
  style: L.PathOptions = { weight: 2, opacity: 0.5, color: 'fuchsia' },
  query: BufferQuery,
  icon: L.Icon | L.DivIcon,
) {
  // Has to come first: the new layers overwrite the old ones in `query`, which would then stay on
  // the map with nothing left to remove them by.
  clearBuffer(query)
  const map = currentMap()
  const centre = marker.getLatLng()
  const circle = L.circle(centre, { ...style, radius }).addTo(map)
  const handle = L.marker(eastOf(centre, radius), { icon, draggable: true }).addTo(map)
  const edge = L.polyline([], { weight: 0, opacity: 0.5, color: 'fuchsia', interactive: false }).addTo(map)
  const drawEdge = () => {
    const distance = metresBetween(circle.getLatLng(), handle.getLatLng())
    edge.setLatLngs(outline(circle.getLatLng(), distance))
    return distance
  }
  // Keeps the text off the handle.
  const top = Number.parseFloat(handle.getElement()?.style.marginTop ?? '') || 0
  // Leaflet adds the icon's `popupAnchor` to the offset, so it is subtracted here. With a top
  // margin of -10 and an anchor of [0, -5], the offset is -5 and the text ends up at -10, the
  // icon's upper edge.
  const offset = L.point(0, top).subtract(L.point(icon.options.popupAnchor ?? [0, 0]))
  const text = L.popup({ closeButton: false, offset }).setContent(inKilometres(radius))
  handle.bindPopup(text).openPopup()
  drawEdge()
  handle.on('drag', () => {
    // A map that moves to show the whole text would pull the handle from under the finger.
    text.options.autoPan = false
    const distance = drawEdge()
    circle.setRadius(distance)
    text.setContent(inKilometres(distance))
    // Leaflet closes a marker's popup when a drag begins, so it is opened again here.
    handle.openPopup()
  })
  const searchPoint = L.circleMarker(centre, { ...style, radius: 5 }).addTo(map)
  return Object.assign(query, { searchPoint, queryCircle: circle, dragPoint: handle, Geodesic: edge })
}
