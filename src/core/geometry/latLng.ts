/*
 * Makes a Leaflet position from two numbers, the latitude first.
 */
import L from 'leaflet'

export const createLatLng = (latitude: number, longitude: number) => L.latLng(latitude, longitude)
