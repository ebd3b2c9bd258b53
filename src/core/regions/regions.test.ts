/*
 * Checks how region shapes are found, masked, coloured and drawn without reading a real file:
 * spies on the readers in `reads` hand back a small triangle, nothing, or a failure. A fresh
 * Leaflet map on a detached element becomes the current map before each test, and the functions
 * under test draw on it, whether they are given it or not. What they drew is then read back from
 * the map's layers and their options.
 */
import type { Feature, FeatureCollection, Polygon } from 'geojson'
import L from 'leaflet'
import { beforeEach, expect, test, vi } from 'vitest'
import { setCurrentMap } from '../currentMap'
import * as reads from '../reads'
import { addMapMaskByUrl, addSXPolygon } from './masks'
import { getSXNewregioncode, getSXOldregioncode } from './regionCode'
import { classifyData, drawRegionMap, drawRegionMapByUrl } from './regionMaps'
import { borderToMask, getCenterByCode, getPolygonByCode } from './regionShapes'

const region = (properties: object): Feature<Polygon> => {
  // GeoJSON wants a ring closed, so the first point comes again at the end. Each call builds its
  // own ring, so changing one region can't alter another.
  const ring = [
    [112, 37],
    [113, 37],
    [113, 38],
    [112, 37],
  ]
  return { type: 'Feature', properties, geometry: { type: 'Polygon', coordinates: [ring] } }
}
const regions = (...features: Feature<Polygon>[]): FeatureCollection<Polygon> => ({
  type: 'FeatureCollection',
  features,
})

let map: L.Map
beforeEach(() => {
  map = L.map(document.createElement('div')).setView([37.6, 112.5], 9)
  setCurrentMap(map)
})

const firstOf = (layer?: L.GeoJSON) => layer?.getLayers()[0] as L.Polygon | undefined

const layersOf = (map: L.Map) => {
  const layers: L.GeoJSON[] = []
  // The map lists the polygons inside a GeoJSON group as well, so the type check keeps the groups
  // alone.
  map.eachLayer((layer) => layer instanceof L.GeoJSON && layers.push(layer))
  return layers
}

// The zeros at the end of a code choose the folder: 140000 is a province, 140800 a city, 140802 a
// county. The county asks for "branch" and still gets "border"; the city names no kind and falls
// back to "border".
test.each([
  ['140000', 'branch', 'province/branch'],
  ['140800', undefined, 'city/border'],
  ['140802', 'branch', 'county/border'],
] as const)('the shape of %s as %s lies in %s', (code, kind, folder) => {
  const read = vi.spyOn(reads, 'readJsonAtOnce').mockReturnValue(undefined)
  getPolygonByCode('http://shapes', code, kind)
  getCenterByCode('http://shapes', code)
  const [level] = folder.split('/')
  expect(read.mock.calls).toEqual([
    [`http://shapes/polygon/${folder}/${code}.json`],
    [`http://shapes/point/${level}/${code}.json`],
  ])
})

// With the breaks 1 and 2, level 1 gives the first colour and level 2 the second. The third row
// has no group for its region and takes the first colour. In the last row one name comes twice,
// and the level 2 counts although it is a string.
test.each([
  { name: '运城市', groups: [{ name: '临汾市', level: 2 }], fillColor: 'B', title: '临汾', weight: 8 },
  { name: '太原市', groups: [{ name: '太原', level: 1 }], fillColor: 'A', title: '太原', weight: 1.5 },
  { name: '太原市', groups: [{ name: '大同市', level: 2 }], fillColor: 'A', title: '太原', weight: 1.5 },
  {
    name: '太原市',
    groups: [
      { name: '太原', level: 1 },
      { name: '太原', level: '2' },
    ],
    fillColor: 'B',
    title: '太原',
    weight: 1.5,
  },
])('$name with $groups is $fillColor', ({ name, groups, ...style }) => {
  const found = classifyData(region({ NAME: name }), ['临'], groups, 'level', [1, 2], ['A', 'B', 'C'])
  expect(found).toEqual({ ...style, opacity: 0.8 })
})

test('a region becomes the opening of its mask, and stays as it was itself', () => {
  const border = regions(region({}))
  vi.spyOn(reads, 'readJsonAtOnce').mockReturnValue(border)
  expect(borderToMask(border).features[0]?.geometry.coordinates).toHaveLength(2)
  expect(border.features[0]?.geometry.coordinates).toHaveLength(1)
  expect(firstOf(addMapMaskByUrl('', '140100', '', 0, map))?.options).toMatchObject({
    fillColor: '#e0f5f4',
    fillOpacity: 1,
  })
})

test('a region map is drawn once and then only restyled', async () => {
  const file = regions(region({ NAME: '运城市', shi: '大同市' }))
  vi.spyOn(reads, 'readJson').mockResolvedValue(file)
  vi.spyOn(reads, 'readJsonAtOnce').mockReturnValue(file)
  const control = L.control.layers().addTo(map)
  Object.assign(map, { layerCtrl: control })
  const click = vi.fn()
  // Level and risk differ within each group, so taking one for the other would change the colour.
  const groups = [
    { name: '临汾市', level: 1, risk: 2 },
    { name: '大同市', level: 2, risk: 1 },
  ]
  const draw = (layer?: L.GeoJSON) =>
    drawRegionMap(layer, '区域<b>', [], groups, 'risk', [1, 2], ['red', 'blue'], 'map.json', click, map)

  // The file comes through a promise, so the first call has no layer to return yet.
  expect(draw()).toBeUndefined()
  const layer = await vi.waitUntil(() => layersOf(map)[0])
  const shape = firstOf(layer)
  expect(shape?.options.fillColor).toBe('red')
  shape?.fire('click')
  expect(click).toHaveBeenCalledWith('临汾')
  // Read as markup, the name would lose its "<b>" in the text.
  expect(control.getContainer()?.textContent).toContain('区域<b>')
  expect(draw(layer)).toBe(layer)
  expect(shape?.options.fillColor).toBe('blue')

  const byCity = drawRegionMapByUrl(null, null, [], groups, 'risk', [1, 2], ['red', 'blue'], '', click, '140000', map)
  const city = firstOf(byCity)
  expect(city?.options.fillColor).toBe('blue')
  city?.fire('click')
  expect(click).toHaveBeenLastCalledWith(city)
})

test('a file that is missing, or comes after the map has gone, draws nothing', async () => {
  const read = vi.spyOn(reads, 'readJson').mockRejectedValueOnce(new Error('404'))
  addSXPolygon('missing.json')
  read.mockResolvedValueOnce(regions(region({})))
  addSXPolygon('there.json')
  await vi.waitUntil(() => layersOf(map).length)
  expect(layersOf(map)).toHaveLength(1)

  read.mockResolvedValueOnce(regions(region({})))
  // Spying starts only here, so the layer drawn above doesn't count.
  const draw = vi.spyOn(L, 'geoJSON')
  addSXPolygon('late.json')
  map.remove()
  // Promise callbacks run before a timer does, so the late file has arrived by then.
  await new Promise((resolve) => setTimeout(resolve))
  expect(draw).not.toHaveBeenCalled()
})

test('region codes lead from one edition to the other', () => {
  expect(getSXNewregioncode('142700')).toMatchObject({ code2003: '140800' })
  expect(getSXOldregioncode(140800)).toMatchObject({ code1998: '142700' })
  expect(getSXNewregioncode('999999')).toBeNull()
})
