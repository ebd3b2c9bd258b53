import { pointsWithinPolygon } from '@turf/points-within-polygon'
import type { Feature, FeatureCollection, Point, Polygon } from 'geojson'
import type L from 'leaflet'
import { currentMap } from '../currentMap'

/** Tells which of the points lie in each rectangle that is drawn on the current map from now on. */
export function drawRectangleEnd(
  group: L.FeatureGroup,
  points: FeatureCollection<Point>,
  callback: (inside: FeatureCollection, rectangle: Feature<Polygon>) => void,
) {
  currentMap().on('draw:created', (event) => {
    const { layer, layerType } = event as L.DrawEvents.Created
    if (layerType !== 'rectangle') return
    group.clearLayers().addLayer(layer)
    const rectangle = (layer as L.Rectangle).toGeoJSON() as Feature<Polygon>
    callback(pointsWithinPolygon(points, rectangle), rectangle)
  })
}
