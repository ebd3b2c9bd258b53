/*
 * Makes Leaflet shapes from plain coordinates and a look given as a list of values, and puts them
 * on no map. `styleOf` fills in what the caller leaves out, so each kind of shape has its own
 * usual colour; lines and polygons get a dash pattern on top.
 */
import L from 'leaflet'
import type { Point } from '../points'
import { type Look, styleOf } from './styles'

type Points = L.LatLngExpression[]

/** Both coordinates, or a point in place of the first. */
const at = (latitude: number | Point, longitude?: number) => L.latLng(latitude as number, longitude as number)

/** A canvas throws if the pattern is a number. */
const dashes = (pattern: string | number = 1) => ({ dashArray: String(pattern) })

/**
 * The radius is in metres, so the circle grows on the screen as the map zooms in.
 */
export const createCircle = (latitude: number | Point, longitude?: number, radius = 0, ...look: Look) =>
  L.circle(at(latitude, longitude), { radius, ...styleOf('circle', look) })

/**
 * Here the radius is in pixels and stays the same at every zoom.
 */
export const createCircleMarker = (latitude: number | Point, longitude?: number, radius?: number, ...look: Look) =>
  L.circleMarker(at(latitude, longitude), { radius, ...styleOf('circleMarker', look) })

export function createPolyLine(
  points: Points | Points[],
  color?: string,
  weight?: number,
  opacity?: number,
  pattern?: string | number,
) {
  // Takes the two fill values out, since a line is to have none.
  const { fillColor: _, fillOpacity: __, ...line } = styleOf('polyline', [color, weight, opacity])
  return L.polyline(points, { ...line, ...dashes(pattern) })
}

export const createPolygon = (
  rings: Points | Points[],
  color?: string,
  weight?: number,
  opacity?: number,
  fillColor?: string,
  fillOpacity?: number,
  pattern?: string | number,
) => L.polygon(rings, { ...styleOf('polygon', [color, weight, opacity, fillColor, fillOpacity]), ...dashes(pattern) })

/** Over the box between any two of its opposite corners. */
export function createRectangle(
  latitude: number,
  longitude: number,
  otherLatitude: number,
  otherLongitude: number,
  ...look: Look
) {
  // Sorts the values itself: (2, 5) and (1, 7) give south 1, west 5, north 2 and east 7.
  const corners = L.latLngBounds([latitude, longitude], [otherLatitude, otherLongitude])
  return L.rectangle(corners, styleOf('rectangle', look))
}
