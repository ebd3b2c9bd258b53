import type { Map as LeafletMap } from 'leaflet'

/** By way of the zoom before, so that all is drawn anew. Animated, the second step would be lost in the first. */
export const setZoomLevel = (map: LeafletMap, zoom: number) =>
  map.setZoom(zoom - 1, { animate: false }).setZoom(zoom, { animate: false })
