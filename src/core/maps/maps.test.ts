/*
 * Checks the maps by the tile addresses they would ask for, without loading tiles from a server.
 * The settings and a detached page element of fixed size are made anew before each test. tileAt
 * moves a map to a place, works out the tile beneath it from the map's own projection and lets a
 * layer write the address. An error in origin, resolution, zoom offset or template therefore shows
 * up as a wrong address. The last test covers the reading of a drawing's extent, with fetch and
 * the dialog replaced.
 */
import L from 'leaflet'
import { beforeEach, expect, test, vi } from 'vitest'
import { applySettings } from '@/common/config/settings'
import * as dialog from '@/common/dialog'
import { sampleSettings } from '../../../backend/settings'
import { TileLoadArcgisCache } from '../layers/explodedCache'
import { addTMSLayer, addWMTSLayer } from '../layers/tiles'
import type { Point } from '../points'
import { changeBasemap } from './basemaps'
import { getMapConfig } from './getMapConfig'
import { initLocalMap } from './initLocalMap'
import { type Extent, initMineMap } from './initMineMap'
import { initNetBaseMap } from './initNetBaseMap'

/**
 * The {s} stays in the host for Leaflet to fill with a subdomain.
 */
const services = { tileCache: 'https://cache.test/', baiduTiles: 'o{s}.test', tianditu: 't{s}.test', geoq: 'geoq.test' }

let page: HTMLElement
beforeEach(() => {
  applySettings({
    ...sampleSettings('https://gate.example', 'mine'),
    mapServices: { ...services, tiandituToken: 'a&b' },
  })
  page = document.createElement('div')
  // Leaflet takes the size of a map from these two, and an element outside the document would
  // measure 0.
  Object.defineProperties(page, { clientWidth: { value: 360 }, clientHeight: { value: 600 } })
})

const tilesOf = (map: L.Map) => {
  const tiles: L.TileLayer[] = []
  // A group puts its members on the map as well, so the tiles inside it are found here and the
  // group itself is left out.
  map.eachLayer((layer) => layer instanceof L.TileLayer && tiles.push(layer))
  return tiles
}

/** The tile under a place, by the address that the map asks for. */
function tileAt(map: L.Map, place: Point, zoom: number, layer = tilesOf(map)[0]) {
  map.setView(place, zoom, { animate: false })
  // Pixels divided by the tile size and rounded down give column and row, which hold for the zoom
  // passed to project.
  const tile = map.project(place, zoom).divideBy(256).floor() as L.Coords
  return layer?.getTileUrl(Object.assign(tile, { z: zoom }))
}

// Row 26 is 1a and column 63 is 3f in hexadecimal, padded to eight digits, while the level stays
// decimal. Column 2 ** 32 needs nine digits and must be neither cut nor wrapped to 0.
test.each([
  [{ x: 63, y: 26, z: 5 }, '/L05/R0000001a/C0000003f.png'],
  [{ x: 2 ** 32, y: 0, z: 12 }, '/L12/R00000000/C100000000.png'],
])('finds %j in an exploded cache', (tile, path) => {
  expect(TileLoadArcgisCache('https://cache.test/dt').getTileUrl(tile as L.Coords)).toBe(`https://cache.test/dt${path}`)
})

test('shows the province from its cache, and leaves other layers their own addresses', () => {
  const map = initLocalMap(page)
  expect([map.getZoom(), map.getMinZoom(), map.getMaxZoom()]).toEqual([4, 2, 8])
  // 512.543° east and 362.4° south of the corner, at 0.00475892201166056° a pixel.
  expect(tileAt(map, [37.6, 112.543], 4)).toBe('https://cache.test/china_dt/L04/R00000129/C000001a4.png')
  expect(page.textContent).toContain('煤田分布')
  expect(page.querySelector('[title=放大]')).not.toBeNull()

  // This is the same tile in decimal: 1a4 is 420 and 129 is 297.
  expect(tileAt(map, [37.6, 112.543], 4, addTMSLayer('https://tms.test/{z}/{x}/{y}').addTo(map))).toBe(
    'https://tms.test/4/420/297',
  )
  // Leaflet refuses an element that still holds a map, so the first has to go before the second is
  // made.
  map.remove()
  expect(initLocalMap(page, undefined, undefined, undefined, undefined, 4, 0).zoomControl).toBeUndefined()
})

test('lays the drawing of a mine into its own plane', () => {
  // The drawing is 5120 wide, so zoom 0 has 5120 / 256 = 20 units a pixel, and the next ones 10, 5
  // and 2.5. At zoom 1 it would take 512 pixels, more than the 360 of the page, so the map opens
  // at 0.
  const extent: Extent = [38400000, 4100000, 38405120, 4102560]
  const map = initMineMap(page, 'https://cache.test/mine', extent, 4)
  expect([map.getZoom(), map.getMaxZoom()]).toEqual([0, 3])
  const { lat, lng } = map.getCenter()
  expect([lat, lng]).toEqual([expect.closeTo(4101280, 0), expect.closeTo(38402560, 0)])
  // At 2.5 units a pixel, a tile is 640 wide.
  expect(tileAt(map, [4102560 - 700, 38400000 + 2000], 3)).toBe('https://cache.test/mine/L03/R00000001/C00000003.png')
  map.remove()
  expect(initMineMap(page, '', extent, 1, 0).getZoom()).toBe(0)
})

// The zooms are the current, the lowest and the highest, and Baidu's are one ahead. Its pixel is
// 64 metres at zoom 12 and a tile 16384, so 12.53 million metres east falls into column 764.
test.each([
  ['baidu', [5, 5, 19], /^https:\/\/o\d.test\/onlinelabel\/\?qt=tile&x=764&y=274&z=12&/],
  ['tianditu', [4, 4, 18], /^https:\/\/t[0-7].test\/vec_c\/.*&TileMatrix=13&TileCol=6656&TileRow=1192&tk=a%26b$/],
  ['arcgisblue', [4, 4, 18], /^https:\/\/geoq.test\/ArcGIS\/.*Community\/MapServer\/tile\/12\/1585\/3328$/],
])('asks %s for the tile of a place', (kind, zooms, address) => {
  const map = initNetBaseMap(page, kind)
  expect([map.getZoom(), map.getMinZoom(), map.getMaxZoom()]).toEqual(zooms)
  expect(tileAt(map, [37.6, 112.543], 12)).toMatch(address)
  // For Baidu 19 is the last zoom, and the other maps stop at 18. In both cases the centre must
  // survive the change.
  map.setZoom(19, { animate: false })
  expect(map.getCenter().lat).toBeCloseTo(37.6, 4)
})

// Index 7 lies outside the list of looks and stands for the fallback.
test.each([
  [0, 'Community'],
  [1, 'StreetGray'],
  [7, 'PurplishBlue'],
])('puts look %d on top', (index, look) => {
  const map = initNetBaseMap(page, 'arcgisblue')
  changeBasemap(index, map)
  // bringToFront raises the zIndex of a layer above the others, so the highest number is the top
  // one.
  const [top] = tilesOf(map).sort((one, other) => Number(other.options.zIndex) - Number(one.options.zIndex))
  expect(top?.getTileUrl({ x: 0, y: 0, z: 0 } as L.Coords)).toContain(look)
})

test('asks a tile service by its matrices', () => {
  const map = L.map(page, { crs: L.CRS.EPSG4326 })
  // The address already has a query, and the name holds an ampersand. Both must still be whole
  // when the query is parsed below.
  const layer = addWMTSLayer('https://wmts.test/?map=1', 'mine:一号&二号')
  map.setView([37.6, 112.543], 12).addLayer(layer)
  const query = new URL(tileAt(map, [37.6, 112.543], 12, layer) ?? '').searchParams
  expect(Object.fromEntries(query)).toMatchObject({
    map: '1',
    layer: 'mine:一号&二号',
    tilematrixset: 'EPSG:4326',
    tilematrix: '12',
    tilecol: '6656',
    tilerow: '1192',
  })
})

test('reads where a drawing lies, or says that it could not', async () => {
  const read = vi.spyOn(window, 'fetch').mockResolvedValueOnce(new Response('100.5,200,300,400.25*3'))
  const tell = vi.spyOn(dialog, 'tell').mockResolvedValue(true)
  const use = vi.fn()
  getMapConfig('https://maps.test/config', use)
  await vi.waitFor(() => expect(use).toHaveBeenCalledWith({ mapExtent: [100.5, 200, 300, 400.25], mapZoom: 3 }))

  // A status of 500 still resolves the fetch, so this checks that such an answer is reported as a
  // failure too.
  read.mockResolvedValueOnce(new Response('', { status: 500 }))
  getMapConfig('https://maps.test/config', use)
  await vi.waitFor(() => expect(tell).toHaveBeenCalledWith('抱歉，获取数据超时~！'))

  // The third read settles only when its signal is aborted. The fake clock lets the time limit
  // pass without a real wait of 20 seconds.
  vi.useFakeTimers()
  read.mockImplementationOnce(
    (_, options) => new Promise((_, reject) => options?.signal?.addEventListener('abort', reject)),
  )
  getMapConfig('https://maps.test/config', use)
  await vi.advanceTimersByTimeAsync(20_000)
  vi.useRealTimers()
  // The counts run over the three reads: two failures were told, and the callback ran just for the
  // first.
  expect(tell).toHaveBeenCalledTimes(2)
  expect(use).toHaveBeenCalledOnce()
})
