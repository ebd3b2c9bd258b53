import type { PathOptions } from 'leaflet'

/** What a caller may say of a shape's look, in this order; what it leaves out is the usual. */
export type Look = [color?: string, weight?: number, opacity?: number, fillColor?: string, fillOpacity?: number]

const usual = {
  style: { color: '#7bf5e6', weight: 0.1 },
  circle: { color: '#26f5f5', weight: 1.5 },
  circleMarker: { color: '#ff32c5', weight: 1.5 },
  polyline: { color: '#f54631', weight: 1.5 },
  polygon: { color: '#32ff49', weight: 1.5 },
  rectangle: { color: '#185eff', weight: 1.5 },
}

export function styleOf(shape: keyof typeof usual, [color, weight, opacity, fillColor, fillOpacity]: Look) {
  const line = color ?? usual[shape].color
  return {
    color: line,
    weight: weight ?? usual[shape].weight,
    opacity: opacity ?? 1,
    fillColor: fillColor ?? line,
    fillOpacity: fillOpacity ?? 1,
  } satisfies PathOptions
}

export const createStyle = (...look: Look) => styleOf('style', look)
