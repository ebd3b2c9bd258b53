import L from 'leaflet'
import { createMap } from './createMap'

/** A map in degrees of latitude and longitude. The caller sets its zooms and its view. */
export const initMap = (element: string | HTMLElement) => createMap(element, { crs: L.CRS.EPSG4326 })
