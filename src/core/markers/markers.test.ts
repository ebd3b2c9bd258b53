/*
 * Checks markers, legends, labels, search and blinking against a real Leaflet map in the test
 * page. Before a test starts, a fresh map is made and set as the current one, because some
 * functions take the map from there and others as an argument. The tests act through clicks, fired
 * mouse events and a faked clock, then read the page, the layers or the number of running timers.
 * Afterwards real timers come back and the map and its element go.
 */
import L from 'leaflet'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { setCurrentMap } from '../currentMap'
import { geopolyFlash, iconFlicker, markerFlash } from './blinking'
import { addLegendToMap } from './htmlLegend'
import { createPin } from './icons'
import { createLegend, toggleLayerItems } from './legends'
import { addMarker, createLabel, loadingMarkingPoint, showSuspensionFrame } from './markers'
import { addSearchControl } from './search'

/**
 * Read as markup, this name would make an img element and its tag would be missing from the text
 * content, so both can be checked.
 */
const NAME = '运输<img src="x">巷'
let map: L.Map

beforeEach(() => {
  const element = document.body.appendChild(document.createElement('div'))
  map = L.map(element).setView([37.6, 112.5], 9)
  setCurrentMap(map)
})

afterEach(() => {
  vi.useRealTimers()
  map.remove()
  document.body.innerHTML = ''
})

test('a legend shows and hides the markers of its categories, by a tap on the label or on the box', () => {
  const layer = L.layerGroup().addTo(map)
  // The last list sets the start: category 0 is shown, category 1 hidden. So addMarker puts the
  // first marker on the layer and only files the second under its category.
  const legend = createLegend(layer, NAME, 'm', ['wet', 'dry'], [NAME, '干'], [1, 0])
  const add = (category: number) =>
    addMarker(37.6, 112.5, createPin('pin.png'), category, legend, layer, null, () => {}, map)
  const [wet, dry] = [add(0), add(1)]
  expect([layer.hasLayer(wet), layer.hasLayer(dry)]).toEqual([true, false])

  addLegendToMap('topright', [legend], map)
  toggleLayerItems(legend, 'm', ['wet', 'dry'])
  expect(document.querySelector('.leaflet-html-legend img')).toBeNull()
  expect(document.getElementById('m-l-0')?.textContent).toBe(NAME)

  document.getElementById('m-l-0')?.click()
  document.getElementById('m-1')?.click()
  document.getElementById('m-1')?.click()
  expect([layer.hasLayer(wet), layer.hasLayer(dry)]).toEqual([false, true])
  expect(legend.elements.map(({ features }) => features.checked)).toEqual([0, 1])
})

test('a text is no markup', () => {
  const layer = L.layerGroup().addTo(map)
  // The layer comes last and is required, so the four undefined values stand for the defaults
  // before it.
  loadingMarkingPoint(createPin('pin.png'), 'top', NAME, 37.6, 112.5, undefined, undefined, undefined, undefined, layer)
  createLabel(L.marker([37.6, 112.5]), NAME, 'label')
  // This tooltip isn't permanent and has to be opened here; the other two functions open theirs
  // themselves.
  showSuspensionFrame(37.6, 112.5, NAME).openTooltip()
  const texts = [...document.querySelectorAll('.leaflet-tooltip')].map((tooltip) => tooltip.textContent)
  expect(texts).toEqual([NAME, NAME, NAME])
})

test('what a marker tells outlasts the tap of the finger that came over it', () => {
  const click = vi.fn()
  const marker = addMarker(37.6, 112.5, createPin('pin.png'), 0, null, L.layerGroup().addTo(map), '一矿', click, map)
  const popup = () => document.querySelector('.leaflet-popup-content')?.textContent
  // The handler places the popup at the position the event carries, so a fired event has to bring
  // one.
  marker.fire('mouseover', { latlng: marker.getLatLng() })
  marker.getElement()?.click()
  expect([click.mock.calls.length, popup()]).toEqual([1, '一矿'])
  marker.fire('mouseout')
  expect(popup()).toBeUndefined()
})

test('the search finds places by their plain names, also among some without a place', async () => {
  // Both ways of naming fields occur, and places as text and as numbers. The third name has the
  // searched character but no place, the fourth has a place but not the character, so two tips
  // remain.
  const records = [
    { org_name: '一矿<b>', org_code: '1', lat: '37.2', lng: '112.2' },
    { company_name: '一号井', company_id: '2', lat: 37.4, lng: 112.4 },
    { org_name: '一通三防科', lat: null, lng: '' },
    { org_name: '二矿', lat: 37.5, lng: 112.5 },
  ]
  const move = vi.fn()
  const html = ({ org_code }: Record<string, unknown>) => `<b>${org_code}</b>`
  addSearchControl('topright', records, undefined, undefined, html, move, map).searchText('一')
  // The tips don't have to be there when searchText returns, so this waits until there is at least
  // one.
  const tips = await vi.waitUntil(() => {
    const found = document.querySelectorAll<HTMLElement>('.search-tip')
    return found.length > 0 && [...found]
  })
  expect(tips.map((tip) => tip.textContent)).toEqual(['一矿<b>', '一号井'])
  tips[0]?.click()
  // The latitude was the text '37.2' in the record and arrives as a number, because L.latLng
  // converts it.
  const place = expect.objectContaining({ lat: 37.2, lng: 112.2, code: '1', htmlcontent: '<b>1</b>' })
  expect(move).toHaveBeenCalledWith(place, '一矿<b>', map)
})

test('blinking ends with its marker, or with the map', () => {
  vi.useFakeTimers()
  const width = (marker: L.Marker) => marker.getIcon().options.iconSize
  const [flicker, flash] = [iconFlicker('a.png', 37.6, 112.5), markerFlash('b.png', 37.6, 112.5)]
  vi.advanceTimersByTime(500)
  expect(flicker.getElement()?.style.display).toBe('none')
  expect(width(flash)).toEqual([27, 27])
  vi.advanceTimersByTime(500)
  expect(width(flash)).toEqual([18, 18])
  // Counting from here shows that each removal ends exactly one timer: first that of the removed
  // marker, then that of the marker which goes with the map.
  const running = vi.getTimerCount()
  flicker.remove()
  expect(vi.getTimerCount()).toBe(running - 1)
  map.remove()
  expect(vi.getTimerCount()).toBe(running - 2)
  // afterEach removes whatever map this variable holds, so a new one takes the place of the one
  // already removed.
  map = L.map(document.createElement('div'))
})

test('a shape that flashes three times changes seven times and stays visible', () => {
  vi.useFakeTimers()
  const shape = L.polygon([
    [37.5, 112.3],
    [37.6, 112.3],
    [37.6, 112.5],
  ])
  // The spy is set before the flashing starts, so that the first change counts too. It still calls
  // the real setStyle, which is why the options can be read at the end.
  const change = vi.spyOn(shape, 'setStyle')
  geopolyFlash(shape, 0)
  vi.advanceTimersByTime(10_000)
  expect(change.mock.calls.map(([style]) => style.opacity)).toEqual([1, 0, 1, 0, 1, 0, 1])
  expect(shape.options).toMatchObject({ color: '#ff0000', weight: 2, fillOpacity: 0 })
})
