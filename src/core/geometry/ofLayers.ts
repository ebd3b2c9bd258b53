/*
 * Measures distances and areas of Leaflet layers by way of their GeoJSON.
 */
import { area } from '@turf/area'
import { distance } from '@turf/distance'
import type { CircleMarker, LayerGroup, Marker, Polygon } from 'leaflet'

type Units = NonNullable<Parameters<typeof distance>[2]>['units']
type Place = Marker | CircleMarker

/**
 * Passing false keeps all digits, so places very close together stay apart. Without units the
 * result is in kilometres.
 */
export const measureDistance = (from: Place, to: Place, units?: Units) =>
  distance(from.toGeoJSON(false), to.toGeoJSON(false), { units })

/** In square metres. */
export const measureArea = (layer: Polygon | LayerGroup) => area(layer.toGeoJSON(false))
