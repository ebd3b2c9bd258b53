import type { Map as LeafletMap } from 'leaflet'

/**
 * Goes to the zoom before it first, so that everything is drawn anew. With an animation the second step would be lost.
 */
export const setZoomLevel = (map: LeafletMap, zoom: number) =>
  map.setZoom(zoom - 1, { animate: false }).setZoom(zoom, { animate: false })
