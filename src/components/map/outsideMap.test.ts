/*
 * Runs `drawMap` against a small imitation of the outside map service. Appending to the document's
 * head puts the imitation on `window` and reports it ready at once, so no script is loaded. What
 * the map does to it is recorded in the shared `map` object, through which the tests fire events
 * and read the result; it is not reset between tests.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { applySettings } from '@/common/config/settings'
import { sampleSettings } from '../../../backend/settings'
import { drawMap } from './outsideMap'

type Listener = (event?: object) => void

/** What the outside service's script would bring, as far as these tests go. */
const map = { draggable: true, listeners: {} as Record<string, Listener>, overlays: new Set<unknown>() }
class ServiceMap {
  enableScrollWheelZoom() {}
  enablePinchToZoom() {}
  centerAndZoom() {}
  setViewport() {}
  addOverlay(overlay: unknown) {
    map.overlays.add(overlay)
  }
  removeOverlay(overlay: unknown) {
    map.overlays.delete(overlay)
  }
  enableDragging() {
    map.draggable = true
  }
  disableDragging() {
    map.draggable = false
  }
  addEventListener(type: string, run: Listener) {
    map.listeners[type] = run
  }
}
/**
 * Its listeners go into the same record as the map's own, one for each event type, so a later one
 * replaces an earlier one of that type.
 */
class PointCollection {
  addEventListener = ServiceMap.prototype.addEventListener
}
class Polygon {
  getPath = () => []
}
/** Knows one region alone, and says nothing of the others. */
class Boundary {
  /**
   * The match is exact and the answer comes at once; '安川市' with its last character would get none.
   */
  get = (region: string, answer: (found: object) => void) => region === '安川' && answer({ boundaries: ['102,25'] })
}

beforeAll(() => {
  applySettings(sampleSettings('https://gate.example', 'center'))
  document.head.append = () => {
    // The classes must be in place before the callback runs, since whoever waits for it may use
    // them straight away.
    Object.assign(window, { BMap: { Map: ServiceMap, Point: Object, PointCollection, Polygon, Boundary } })
    ;(window as unknown as { onMapServiceReady: () => void }).onMapServiceReady()
  }
})

it('gives up on a service that never comes, and asks for it again the next time', async () => {
  vi.useFakeTimers()
  vi.spyOn(document.head, 'append').mockImplementationOnce(() => {})
  // The expectation is attached before the timers run, so the rejection is already handled when it
  // comes. Only the first append does nothing; the next one brings the service.
  const drawn = expect(drawMap(document.createElement('div'))).rejects.toThrow('地图服务加载失败')
  vi.runAllTimers()
  vi.useRealTimers()
  await drawn
  await expect(drawMap(document.createElement('div'))).resolves.toBeTruthy()
})

it('can be dragged only while a finger moves, so that a tap reaches the points', async () => {
  await drawMap(document.createElement('div'))
  expect(map.draggable).toBe(false)
  map.listeners.touchmove?.()
  expect(map.draggable).toBe(true)
  map.listeners.touchend?.()
  expect(map.draggable).toBe(false)
})

it("answers a tap on a point once the browser's own click is over", async () => {
  const { showPoints } = await drawMap(document.createElement('div'))
  const onTap = vi.fn()
  showPoints([{ colour: 'red', points: [{ longitude: 102.7, latitude: 25.6, name: '宏远煤矿' }], onTap }])
  // Time is faked only once the map is drawn, so that the tap's delayed answer waits for
  // `runAllTimers`.
  vi.useFakeTimers()
  map.listeners.click?.({ point: { lng: 102.7, lat: 25.6 } })
  expect(onTap).not.toHaveBeenCalled()
  vi.runAllTimers()
  vi.useRealTimers()
  expect(onTap).toHaveBeenCalledWith({ longitude: 102.7, latitude: 25.6 })
})

it('takes away the outline of an area with the area, whether or not the next one has its own', async () => {
  const { showArea } = await drawMap(document.createElement('div'))
  // Clears what drawing and earlier tests left, so that the size counts the outline alone.
  map.overlays.clear()
  showArea('安川市')
  expect(map.overlays.size).toBe(1)
  // No boundary is ever answered for this name, so the old outline has to go without waiting for a
  // new one.
  showArea('河湾县')
  expect(map.overlays.size).toBe(0)
})
