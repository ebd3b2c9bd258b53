import L from 'leaflet'
import { createMap } from './createMap'

/** A map in degrees of latitude and longitude. Its zooms and its view are its caller's to set. */
export const initMap = (element: string | HTMLElement) => createMap(element, { crs: L.CRS.EPSG4326 })
