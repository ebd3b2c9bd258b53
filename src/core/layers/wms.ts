import L from 'leaflet'

/** Drawings that a map server renders; on no map yet. */
export const addWMSLayer = (url: string, layers: string) =>
  L.tileLayer.wms(url, {
    layers,
    crs: L.CRS.EPSG4326,
    maxZoom: 22,
    version: '1.1.0',
    format: 'image/png',
    transparent: true,
  })
