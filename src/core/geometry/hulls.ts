import { convex } from '@turf/convex'
import { intersect } from '@turf/intersect'
import type { Feature, MultiPolygon, Polygon } from 'geojson'
import type { Point } from '../points'

/** The outline around some points, in their own order of coordinates; nothing around fewer than three, or around a line. */
export function getHullPolygon(points: Point[], concavity?: number): Feature<Polygon> | null {
  const features = points.map((coordinates, pid) => ({
    type: 'Feature' as const,
    properties: { pid },
    geometry: { type: 'Point' as const, coordinates },
  }))
  return convex({ type: 'FeatureCollection', features }, { concavity: concavity || Number.POSITIVE_INFINITY })
}

const polygonOf = (coordinates: number[][][]): Feature<Polygon> => ({
  type: 'Feature',
  properties: {},
  geometry: { type: 'Polygon', coordinates },
})

/** What two polygons have in common, each given by its closed rings. */
export const intersectPolygon = (one: number[][][], other: number[][][]): Feature<Polygon | MultiPolygon> | null =>
  intersect({ type: 'FeatureCollection', features: [polygonOf(one), polygonOf(other)] })
