import L from 'leaflet'
import type { Point } from '../points'
import { type Look, styleOf } from '../shapes/styles'

/** The smallest upright box around some points. */
export const minBoundRectangle = (points: Point[], ...look: Look) =>
  L.rectangle(L.latLngBounds(points), styleOf('polygon', look))
