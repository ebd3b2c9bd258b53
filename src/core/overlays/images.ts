/*
 * Lays pictures over a map, either building just the overlay or adding it and setting the zoom to
 * 11.
 */
import L from 'leaflet'

export const createImageOverlay = (
  url: string,
  latitude1: number,
  longitude1: number,
  latitude2: number,
  longitude2: number,
) =>
  L.imageOverlay(url, [
    [latitude1, longitude1],
    [latitude2, longitude2],
  ])

export function addImage(url: string | null | undefined, bounds: L.LatLngBoundsExpression, map: L.Map) {
  if (!url) return
  L.imageOverlay(url, bounds).addTo(map)
  map.setZoom(11)
}
