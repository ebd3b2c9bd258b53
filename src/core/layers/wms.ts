import L from 'leaflet'

/** A layer of pictures from a map server. The caller adds it to a map. */
export const addWMSLayer = (url: string, layers: string) =>
  L.tileLayer.wms(url, {
    layers,
    crs: L.CRS.EPSG4326,
    maxZoom: 22,
    version: '1.1.0',
    format: 'image/png',
    transparent: true,
  })
