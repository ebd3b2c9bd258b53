/*
 * Holds the online basemaps by kind and name, and builds Leaflet layers from them. basemapsOf
 * looks up a kind and has tilesOf join host, path and key for each source. changeBasemap works
 * later, on layers that are already on a map, and recognises them by their address.
 */
import L from 'leaflet'
import { type MapService, settings } from '@/common/config/settings'
import { mapServiceUrl } from '../services'

type Source = [service: MapService, path: string]

interface Basemaps {
  options?: L.TileLayerOptions
  /** By name, each drawn from one source or from several, the lowest first. */
  layers: Record<string, Source[]>
}

/**
 * The address ends in "tk=" because tilesOf appends the token there, so nothing may follow it.
 */
const tianditu = (layer: string): Source => [
  'tianditu',
  `/${layer}_c/wmts?layer=${layer}&style=default&tilematrixset=c&Service=WMTS&Request=GetTile&Version=1.0.0&Format=tiles&TileMatrix={z}&TileCol={x}&TileRow={y}&tk=`,
]

/**
 * The options of a kind go to each of its sources. With tms, rows are counted from the bottom. The
 * zoomOffset of 1 puts {z} one above the zoom of the map, so zoom 12 asks for matrix 13.
 */
const basemaps: Partial<Record<string, Basemaps>> = {
  baidu: {
    options: { tms: true, subdomains: '0123456789', maxZoom: 19 },
    layers: {
      百度地图: [['baiduTiles', '/onlinelabel/?qt=tile&x={x}&y={y}&z={z}&styles=pl&scaler=1&p=1']],
      卫星地图: [
        ['baiduImagery', '/it/u=x={x};y={y};z={z};v=009;type=sate&fm=46'],
        ['baiduTiles', '/tile/?qt=tile&x={x}&y={y}&z={z}&styles=sl&v=020'],
      ],
    },
  },
  gaode: {
    options: { subdomains: '1234' },
    layers: {
      高德地图: [['gaodeTiles', '/appmaptile?lang=zh_cn&size=1&scale=1&style=8&x={x}&y={y}&z={z}']],
      卫星地图: [
        ['gaodeImagery', '/appmaptile?style=6&x={x}&y={y}&z={z}'],
        ['gaodeImagery', '/appmaptile?x={x}&y={y}&z={z}&lang=zh_cn&size=1&scale=1&style=8'],
      ],
    },
  },
  tianditu: {
    options: { subdomains: '01234567', maxZoom: 20, tileSize: 256, zoomOffset: 1 },
    layers: {
      天地图: [tianditu('vec'), tianditu('cva')],
      卫星地图: [tianditu('img'), tianditu('cia')],
    },
  },
  arcgisblue: {
    layers: {
      classic: [['geoq', '/ArcGIS/rest/services/ChinaOnlineCommunity/MapServer/tile/{z}/{y}/{x}']],
      gray: [['geoq', '/arcgis/rest/services/ChinaOnlineStreetGray/MapServer/tile/{z}/{y}/{x}']],
      blue: [['geoq', '/ArcGIS/rest/services/ChinaOnlineStreetPurplishBlue/MapServer/tile/{z}/{y}/{x}']],
    },
  },
}

/** Without a host nothing is asked, rather than the app's own. */
function tilesOf([service, path]: Source, options?: L.TileLayerOptions) {
  const host = mapServiceUrl(service)
  // Encoding keeps a token such as "a&b" in one piece, as "a%26b". Other services get nothing
  // appended.
  const key = service === 'tianditu' ? encodeURIComponent(settings.mapServices.tiandituToken ?? '') : ''
  return L.tileLayer(host && host + path + key, options)
}

export function basemapsOf(kind: string): Record<string, L.Layer> {
  // An unknown kind gives an empty record, not an error.
  const { layers = {}, options } = basemaps[kind] ?? {}
  return Object.fromEntries(
    Object.entries(layers).map(([name, sources]) => {
      const tiles = sources.map((source) => tilesOf(source, options))
      // A single source stays a plain tile layer, while several are grouped so that the switcher
      // turns them on and off together.
      return [name, tiles.length === 1 && tiles[0] ? tiles[0] : L.layerGroup(tiles)]
    }),
  )
}

/**
 * These are pieces of the tile paths of "arcgisblue", so a change to those paths has to be made
 * here as well.
 */
const looks = ['Community', 'StreetGray']

/** Puts one of the three looks of "arcgisblue" on top. */
export function changeBasemap(index: number, map: L.Map) {
  // Index 0 gives "Community" and 1 "StreetGray". Other numbers, such as 2 or 7, give
  // "PurplishBlue".
  const look = looks[index] ?? 'PurplishBlue'
  map.eachLayer((layer) => {
    if (layer instanceof L.TileLayer && (layer as L.TileLayer & { _url: string })._url.includes(look))
      layer.bringToFront()
  })
}
