import L from 'leaflet'
import { beforeEach, expect, test, vi } from 'vitest'
import { applySettings } from '@/common/config/settings'
import * as cleaning from '@/common/utils/cleanHtml'
import { sampleSettings } from '../../../backend/settings'
import { setCurrentMap } from '../currentMap'
import { initMap } from '../maps/initMap'
import * as reads from '../reads'
import { addChartMarkers } from './charts'
import { addGeoJson } from './geoJson'
import { createHeatLayerEx, drawHeatMap } from './heatMap'
import { addImage } from './images'
import { generateMixed } from './randomText'
import { shortestPath } from './routing'

const NAME = '一矿<img src="x">'
let map: L.Map
let drawn: ReturnType<typeof vi.fn>

beforeEach(() => {
  drawn = vi.fn()
  const gradient = { addColorStop() {} }
  const paper = { getImageData: () => ({ data: [] }), drawImage: drawn }
  // Whatever the drawing code asks of the context exists: the two known methods, and for any other
  // name a function that returns a gradient. A new drawing call therefore needs no change here
  // unless its result is used otherwise.
  const context = new Proxy<Record<string, unknown>>(paper, {
    get: (known, name: string) => known[name] ?? (() => gradient),
  })
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(context as never)
  const element = document.createElement('div')
  // Elements have no size in the test page, and Leaflet reads these two to know which part of the
  // world is in view.
  vi.spyOn(element, 'clientWidth', 'get').mockReturnValue(390)
  vi.spyOn(element, 'clientHeight', 'get').mockReturnValue(600)
  map = initMap(element).setView([37.6, 112.5], 9)
  setCurrentMap(map)
})

// The kinds are matched by exact spelling, so 'bar' yields no chart and no parts.
test.each([
  ['Bar', 2],
  ['Radial', 2],
  ['Pie', 2],
  ['Coxcomb', 2],
  ['StackedRP', 2],
  ['RadialMeter', 8],
  ['stackedPieCharts', 7],
  ['bar', 0],
])('a chart of the kind %s has %i parts, and each tells its name as text', (kind, count) => {
  const part = { displayName: NAME, fillColor: 'red', maxValue: 100 }
  // Stacked pies take a list of values for each key, the other kinds a single number.
  const data = kind === 'stackedPieCharts' ? { a: [1], b: [2] } : { a: 20, b: 60 }
  const options = { data, chartOptions: { a: part, b: part }, values: [1, 2], fillColors: ['red'], barThickness: 5 }
  const chart = addChartMarkers(kind, [37.6, 112.5], options)?.addTo(map)
  const parts = chart?.getLayers() ?? []
  expect(map.getPane('overlayPane')?.querySelectorAll('path')).toHaveLength(count)
  expect(parts).toHaveLength(count)

  parts.find((part) => !(part instanceof L.CircleMarker))?.fire('mouseover', { layerPoint: L.point(0, 0) })
  const label = map.getPane('markerPane')
  // Every text contains the empty one, so for a kind without parts this asks nothing.
  expect(label?.textContent).toContain(count ? NAME : '')
  expect(label?.querySelector('img')).toBeNull()
})

test('a heat map draws its points, and names its colours', () => {
  const heat = createHeatLayerEx({ valueField: 'gas' }, null, NAME, '低', '高')
  const here = { lat: '37.6', lng: 112.5 }
  const elsewhere = { lat: 37.7, lng: 112.5 }
  const setData = vi.spyOn(heat, 'setData')
  // Only the first entry is drawn, with its texts turned into numbers. The second has the value 0
  // and the third has no place, so drawHeatMap leaves both out.
  drawHeatMap(heat, 10, [{ ...here, gas: '5' }, { ...elsewhere, gas: 0 }, { gas: 3 }])
  expect(setData).toHaveBeenCalledWith({ max: 10, data: [{ lat: 37.6, lng: 112.5, gas: 5 }] })
  expect(drawn).toHaveBeenCalledOnce()
  expect(map.getContainer().querySelector('.heat-legend')?.textContent).toBe(`${NAME}低高`)
})

test.each([
  ['', []],
  ['routes.test/', ['https://routes.test/route/v1/driving/112.3,37.4;112.6,37.7']],
])('with the routing service "%s" a route asks %j', (routing, asked) => {
  applySettings({ ...sampleSettings('http://services.test', 'mine'), mapServices: { routing } })
  // With open and send replaced nothing leaves the test, and the address can be read from the
  // calls.
  const open = vi.spyOn(XMLHttpRequest.prototype, 'open').mockReturnValue()
  vi.spyOn(XMLHttpRequest.prototype, 'send').mockReturnValue()
  shortestPath([37.4, 112.3], [37.7, 112.6], map)
  // Points are latitude first, but the service's address is longitude first: [37.4, 112.3] becomes
  // 112.3,37.4. What follows the question mark isn't compared.
  expect(open.mock.calls.map(([, url]) => String(url).split('?')[0])).toEqual(asked)
  // The two ends get their pins even where no service is set and nothing is asked.
  expect(map.getPane('markerPane')?.children).toHaveLength(2)
})

test('a tap on a fetched feature opens its cleaned description', async () => {
  // The page of these tests can't clean markup by itself.
  vi.spyOn(cleaning, 'cleanHtml').mockImplementation((text) => `cleaned ${text}`)
  // GeoJSON puts the longitude first, the other way round than Leaflet.
  const geometry = { type: 'Point', coordinates: [112.5, 37.6] }
  vi.spyOn(reads, 'readJson').mockResolvedValue({ type: 'Feature', properties: { description: '积水' }, geometry })
  addGeoJson('water.json', {})
  // addGeoJson returns before the file is read, so the pin has to be waited for.
  const pin = await vi.waitUntil(() => map.getPane('markerPane')?.querySelector('img'))
  pin.click()
  expect(map.getPane('popupPane')?.textContent).toContain('cleaned 积水')
})

test('an image comes with its zoom, and without an address nothing happens', () => {
  const bounds = L.latLngBounds([37.5, 112.4], [37.7, 112.6])
  addImage('', bounds, map)
  expect(map.getZoom()).toBe(9)
  addImage('seam.png', bounds, map)
  expect([map.getZoom(), map.getPane('overlayPane')?.querySelectorAll('img').length]).toEqual([11, 1])
})

test('a random text hardly ever has a zero', () => {
  const random = vi.spyOn(Math, 'random')
  // Math.ceil(35 * value) gives the positions 0, 1 and 35, thus '0', '1' and 'Z'. Only a random
  // value of exactly 0 leads to the zero.
  for (const value of [0, 0.0001, 0.9999]) random.mockReturnValueOnce(value)
  expect(generateMixed(3)).toBe('01Z')
  expect(generateMixed(0)).toBe('')
})
