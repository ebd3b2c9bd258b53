/*
 * Checks placesOf against a fake map service whose answers each test chooses. The fake calls back
 * at once, or not at all for an answer left out, which stands for a lost one. Satellite positions
 * come from a stubbed navigator, and the last test runs the waiting time on fake timers.
 */
import { expect, it, vi } from 'vitest'
import type { MapPoint } from './mineMap'
import { type PlaceService, placesOf } from './outsidePlaces'

const HERE = { longitude: 102.71, latitude: 25.62 }
const point = (lng: number, lat: number) => ({ lng, lat })

/** A service with these answers; what it isn't given, the network has lost. */
function placesWith(answers: { position?: object | null; place?: object | null; found?: object[]; status?: number }) {
  // Null is passed on as an answer, while undefined never calls back.
  const say = (answer: unknown) => (tell: (answer: unknown) => void) => answer !== undefined && tell(answer)
  // Succeeds only from 1 to 5, and with a fixed point unlike the input, so a test can tell that
  // the conversion took place.
  const translate = (points: MapPoint[], from: number, to: number, tell: (answer: object) => void) =>
    tell({ status: from === 1 && to === 5 ? 0 : 1, points: points.map(() => point(102.722, 25.623)) })
  const { found = [], status = 0 } = answers
  const service = {
    Point: vi.fn(function Point(lng: number, lat: number) {
      return point(lng, lat)
    }),
    Geolocation: class {
      getCurrentPosition = say(answers.position)
    },
    Convertor: class {
      translate = translate
    },
    Geocoder: class {
      getLocation = (_: object, tell: (answer: unknown) => void) => say(answers.place)(tell)
    },
    LocalSearch: class {
      constructor(
        _: object,
        readonly options: { onSearchComplete: (found: object) => void },
      ) {}
      getStatus = () => status
      /**
       * Calls back before it returns, which works because the finder has been assigned by then.
       */
      searchNearby = () =>
        this.options.onSearchComplete({
          getCurrentNumPois: () => found.length,
          getPoi: (index: number) => found[index],
        })
    },
  }
  return placesOf(service as unknown as PlaceService, {})
}

it('takes no city for the position of a phone', async () => {
  // A null accuracy turns the answer into null, and so into the error.
  const city = { point: point(102.8, 24.9), accuracy: null }
  await expect(placesWith({ position: city }).getCurrentPoint()).rejects.toThrow('定位失败')
  const phone = { point: point(102.71, 25.62), accuracy: 30 }
  await expect(placesWith({ position: phone }).getCurrentPoint()).resolves.toEqual(HERE)
})

it("turns a satellite position into the map's own coordinates", async () => {
  const getCurrentPosition = (tell: (position: object) => void) => tell({ coords: HERE })
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition } })
  // 102.71 goes in and 102.722 comes out, so the position was not passed through unchanged.
  await expect(placesWith({}).getCurrentPointByGPS()).resolves.toEqual({ longitude: 102.722, latitude: 25.623 })
  vi.unstubAllGlobals()
})

it('says in words that the phone does not tell where it is', async () => {
  const getCurrentPosition = (_: unknown, refuse: (reason: object) => void) => refuse({ code: 1 })
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition } })
  await expect(placesWith({}).getCurrentPointByGPS()).rejects.toThrow('定位失败')
  vi.unstubAllGlobals()
})

it('calls a place that has no name by its coordinates', async () => {
  // The empty address is still an answer, so nothing rejects and the coordinates step in, with
  // five decimals.
  await expect(placesWith({ place: { address: '' } }).getCurrentLocation(HERE)).resolves.toBe('102.71000, 25.62000')
})

it('finds places with their address, and says when it finds none', async () => {
  const found = [{ title: '卫生所', address: '石湾村12号', point: point(102.711, 25.621) }]
  await expect(placesWith({ found }).getPlacesNear(HERE, '卫生')).resolves.toEqual([
    { name: '石湾村12号卫生所', longitude: 102.711, latitude: 25.621 },
  ])
  // The first fails on its status; the second has status 0 and fails on its count of none.
  for (const nothing of [{ status: 2 }, { found: [] }])
    await expect(placesWith(nothing).getPlacesNear(HERE, '卫生')).rejects.toThrow('未找到相关地点')
})

it('gives up where the network has lost the answer', async () => {
  // Must come before the question, whose timer is set as soon as it is asked.
  vi.useFakeTimers()
  // Not awaited yet, since the timer that rejects it runs only on the next line. The expectation
  // is attached first, so the rejection finds a handler.
  const asked = expect(placesWith({}).getCurrentLocation(HERE)).rejects.toThrow('获取地点信息失败')
  vi.runAllTimers()
  vi.useRealTimers()
  await asked
})
