import L from 'leaflet'

/** Zoom and matrix have the same number, and the last matrix is 21: the zoom after it enlarges its tiles. */
export function addWMTSLayer(url: string, layer: string) {
  const query = L.Util.getParamString(
    {
      service: 'WMTS',
      request: 'GetTile',
      version: '1.0.0',
      layers: layer,
      layer,
      style: '',
      tilematrixset: 'EPSG:4326',
      format: 'image/png',
    },
    url,
  )
  const tile = '&tilematrix={z}&tilerow={y}&tilecol={x}'
  return L.tileLayer(url + query + tile, { tileSize: 256, minZoom: 1, maxZoom: 22, maxNativeZoom: 21 })
}

/** Rows count from the bottom. */
export function addTMSLayer(template: string) {
  const options = { tms: true, maxZoom: 22, crs: L.CRS.EPSG4326 }
  return L.tileLayer(template, options)
}

class Grid extends L.GridLayer {
  protected override createTile({ x, y, z }: L.Coords) {
    const box = L.DomUtil.create('div')
    box.style.outline = '1px solid red'
    box.textContent = [x, y, z].join(', ')
    return box
  }
}

/** Shows which tile is where. */
export const createGridLayer = () => new Grid()
