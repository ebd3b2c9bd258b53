import L from 'leaflet'

const padded = (value: number, digits: number, radix?: number) => value.toString(radix).padStart(digits, '0')

class ExplodedCache extends L.TileLayer {
  declare _url: string
  declare _getSubdomain: (tile: L.Coords) => string

  override getTileUrl(tile: L.Coords) {
    return L.Util.template(this._url, {
      ...this.options,
      s: this._getSubdomain(tile),
      z: `L${padded(tile.z, 2)}`,
      x: `R${padded(tile.y, 8, 16)}`,
      y: `C${padded(tile.x, 8, 16)}`,
    })
  }
}

/** Tiles that lie in folders by level, row and column. Without a base nothing is asked, rather than the app's own host. */
export const TileLoadArcgisCache = (base: string, options?: L.TileLayerOptions) =>
  new ExplodedCache(base && `${base}/{z}/{x}/{y}.png`, options)
