/*
 * Tries the shapes and drawing tools on a Leaflet map in a detached element, new for each test and
 * set as the current one. No finger or mouse is involved: the tests fire the map's and the layers'
 * events themselves, then look at what is on the map, at the options of the shapes and at what the
 * callbacks received. Dialogs and the cleaning of HTML are replaced by spies where a test meets
 * them.
 */
import L from 'leaflet'
import { beforeEach, expect, test, vi } from 'vitest'
import * as dialog from '@/common/dialog'
import * as html from '@/common/utils/cleanHtml'
import { setCurrentMap } from '../currentMap'
import { createIcon } from '../markers/icons'
import { polylineAnimate } from './animate'
import { type BufferQuery, bufferQuery, clearBuffer } from './bufferQuery'
import { bufferAnalyze } from './buffers'
import { drawPolygon, drawPolyLine } from './drawByTaps'
import { drawMovingMarker } from './drawMovingMarker'
import { drawRectangleEnd } from './drawRectangle'
import { addDrawControl, drawEnd } from './drawTools'
import { createMovingMarker } from './movingMarkers'
import { createCircle, createCircleMarker, createPolygon, createPolyLine, createRectangle } from './shapes'
import { createStyle } from './styles'

const icon = createIcon('arrow.png', 10, 10)
/**
 * One degree north, then one degree east: two segments, each along one axis.
 */
const corner: [number, number][] = [
  [0, 0],
  [1, 0],
  [1, 1],
]

let map: L.Map
beforeEach(() => {
  map = L.map(document.createElement('div'), { renderer: L.svg() }).setView([0, 0], 9)
  setCurrentMap(map)
})

/** The lines, areas and markers on the map, each by its first letter. */
function shown() {
  const layers: string[] = []
  // A polygon is a polyline to Leaflet too, so it has to be asked for first. Circles and circle
  // markers are neither and go uncounted.
  map.eachLayer((layer) => {
    if (layer instanceof L.Polygon) layers.push('area')
    else if (layer instanceof L.Polyline) layers.push('line')
    else if (layer instanceof L.Marker) layers.push('marker')
  })
  return layers.sort().join(' ')
}

// The last row passes a weight of 0, which must stay 0 and not give way to the usual 1.5.
test.each([
  [createPolyLine(corner), { color: '#f54631', weight: 1.5, opacity: 1, dashArray: '1' }],
  [createPolygon(corner, 'red'), { color: 'red', fillColor: 'red', fillOpacity: 1, dashArray: '1' }],
  [createCircle([37, 112], undefined, 500), { color: '#26f5f5', fillColor: '#26f5f5', radius: 500 }],
  [createCircleMarker(37, 112, 4), { color: '#ff32c5', fillColor: '#ff32c5', fillOpacity: 1, radius: 4 }],
  [createRectangle(0, 0, 1, 1, undefined, 0), { color: '#185eff', weight: 0, fillOpacity: 1 }],
])('a shape looks as its caller says, and otherwise as usual', (shape, look) => {
  expect(shape.options).toMatchObject(look)
})

// The taps include the two that a double tap adds before it ends the shape. A polygon thus needs
// four; with three, all is removed and the user is told. A line of two taps loses the second point
// and its marker, and stays open.
test.each([
  [drawPolygon, 4, 'area line marker marker marker marker'],
  [drawPolygon, 3, ''],
  [drawPolygon, 2, ''],
  [drawPolyLine, 3, 'line marker marker marker'],
  [drawPolyLine, 2, 'line marker'],
])('%o ends after %i taps with "%s"', (draw, taps, left) => {
  const tell = vi.spyOn(dialog, 'tell').mockResolvedValue(true)
  draw(true, icon)
  for (let tap = 0; tap < taps; tap++) map.fire('click', { latlng: L.latLng(tap, tap * tap) })
  map.fire('dblclick', { latlng: L.latLng(0, 0) })
  expect(shown()).toBe(left)
  expect(tell.mock.calls).toEqual(left ? [] : [['点数不够，无法绘制多边形，请至少输入三个点']])
})

test('a marker runs along each segment until it or its map is gone', async () => {
  const line = createPolyLine(corner)
  const markers = createMovingMarker(1000, icon, line).addTo(map)
  const [north, east] = markers.getLayers() as [L.Marker, L.Marker]
  // The icon points east, so the way east needs no turn and the way north a quarter turn back.
  expect([north.options.rotationAngle, east.options.rotationAngle]).toEqual([-90, 0])
  await vi.waitFor(() => expect(north.getLatLng().lat).toBeGreaterThan(0))
  north.remove()
  const left = north.getLatLng()
  await vi.waitFor(() => expect(east.getLatLng().lng).toBeGreaterThan(0.1))
  // Each step gives the marker a new position object, so finding the same one proves that it has
  // stood still. Waiting for the other marker to get a tenth of its way leaves time for a step
  // that shouldn't come.
  expect(north.getLatLng()).toBe(left)
  // Removing the map removes its layers, and their "remove" event is what stops the frames.
  map.remove()
  const end = east.getLatLng()
  // Whoever runs takes a step in each.
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
  expect(east.getLatLng()).toBe(end)
})

const finish = (layerType: string, layer: L.Layer) => map.fire('draw:created', { layerType, layer })

test('what is drawn comes to who waits for it', () => {
  const all = vi.fn()
  const lines = vi.fn()
  const inside = vi.fn()
  const group = addDrawControl(['<i>点</i>', '线', '面', '框', '圆'], 0)
  // Has to be read before `drawMovingMarker` adds a second control with a tool of its own. The
  // point tool is missing because its switch is 0.
  expect([...map.getContainer().querySelectorAll('.leaflet-draw-toolbar a')].map((tool) => tool.textContent)).toEqual([
    ...['线', '面', '框', '圆'],
    ...['编辑图形', '删除图形'],
  ])
  drawEnd(group, all)
  const moving = drawMovingMarker(1000, icon, 'red', 3, lines, map)
  const points = {
    type: 'FeatureCollection' as const,
    features: [
      [0.5, 0.5],
      [2, 2],
    ].map((at) => L.marker([at[1] as number, at[0] as number]).toGeoJSON()),
  }
  drawRectangleEnd(L.featureGroup([L.marker([0, 0])]), points, inside)

  const [line, box] = [
    L.polyline(corner),
    L.rectangle([
      [0, 0],
      [1, 1],
    ]),
  ]
  // `drawEnd` doesn't keep this type, so neither callback hears of it.
  finish('circlemarker', L.circleMarker([0, 0]))
  finish('polyline', line)
  finish('rectangle', box)
  expect(all.mock.calls).toEqual([[line], [box]])
  expect(group.getLayers()).toEqual([line, box])
  // The rectangle is left out here, though Leaflet derives it from the polyline.
  expect(lines.mock.calls).toEqual([[line]])
  expect(moving.getLayers()).toHaveLength(2)
  expect(inside.mock.calls).toEqual([[expect.objectContaining({ features: [points.features[0]] }), box.toGeoJSON()]])
})

test('a query shows its radius while it is pulled', () => {
  const query: BufferQuery = {}
  bufferQuery(L.marker([60, 100]), 2000, undefined, query, icon)
  // Taken out now, as `clearBuffer` deletes these keys from the query.
  const { dragPoint, queryCircle, Geodesic } = query
  expect(dragPoint?.getLatLng().lng).toBeCloseTo(100.0359, 4)
  expect(dragPoint?.getPopup()?.getContent()).toBe('2.00 公里！')
  // A degree to the north of there, on the ellipsoid.
  dragPoint?.setLatLng([61, 100]).fire('drag')
  // Zero digits allow a difference of less than half a metre.
  expect(queryCircle?.getRadius()).toBeCloseTo(111420.7, 0)
  expect(dragPoint?.getPopup()?.getContent()).toBe('111.42 公里！')
  expect(Geodesic?.getBounds().getNorth()).toBeCloseTo(61, 6)
  clearBuffer(query)
  expect([query, shown()]).toEqual([{}, ''])
})

test('the zone around a circle begins at its edge, and its text is cleaned', () => {
  vi.spyOn(html, 'cleanHtml').mockImplementation((text) => `clean ${text}`)
  const circle = createCircle(0, 0, 1000)
  circle.feature = { type: 'Feature', properties: { description: '水' } } as never
  const zone = bufferAnalyze(circle, 0.5, 'kilometers', createStyle('red', 2))
  // 1000 m of radius and 0.5 km of zone make 1500 m. The -2 allows 50 m either way, since the zone
  // is a polygon and not a true circle.
  expect(map.distance([0, 0], [0, zone.getBounds().getEast()])).toBeCloseTo(1500, -2)
  expect((zone.getLayers()[0] as L.Polygon).getPopup()?.getContent()).toBe('clean 水')
})

test('a line that begins with a place twice draws itself as well', () => {
  // With the clock held still, the first step covers 0 pixels of a segment that is 0 pixels long:
  // the division of nothing by nothing that `animate` guards against.
  vi.spyOn(performance, 'now').mockReturnValue(1000)
  const line = createPolyLine([[0, 0], ...corner])
  expect(polylineAnimate(line).options).toMatchObject({ color: '#f54631', weight: 1.5, snakingSpeed: 200 })
})
