import L from 'leaflet'
import 'leaflet/dist/leaflet.css'

/** A map in degrees of latitude and longitude. Its zooms and its view are its caller's to set. */
export const initMap = (element: string | HTMLElement) =>
  L.map(element, {
    crs: L.CRS.EPSG4326,
    attributionControl: false,
    zoomControl: false,
    worldCopyJump: false,
    // A mine has thousands of lines and points, each an element of the page otherwise.
    preferCanvas: true,
  })
