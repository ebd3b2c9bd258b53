/*
 * Checks the five lookups of the map service against a stubbed fetch, so no request leaves the
 * test. An entry of the table holds the call, the address it should ask for, a good answer, the
 * result read from it and the result of a failure. A single test body takes an entry through
 * success, refusal, an empty answer and a lost network, in that order.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { applySettings } from '@/common/config/settings'
import { sampleSettings } from '../../../backend/settings'
import { amapGeocode, amapSearchPlaceText, getAmapRoute, getCodeByXY, getPolylineByCode } from './amap'

/**
 * The ampersand in the key shows whether values are encoded before they join the query.
 */
const mapServices = { amap: 'places.test/', amapKey: 'k&1' }
beforeEach(() => applySettings({ ...sampleSettings('http://services.test', 'mine'), mapServices }))

const path = { distance: '9', steps: [{ polyline: '112.1,37.2;112.2,37.3' }, { polyline: '112.3,37.4' }] }
/**
 * The code is a number and the city an empty list, and both have to come out as strings.
 */
const address = { adcode: 110101, province: '北京市', city: [], district: '东城区' }

const lookups = {
  route: {
    ask: () => getAmapRoute({ lat: 37.2, lng: 112.1 }, [37.4, 112.3]),
    asked: 'direction/driving?key=k&1&origin=112.1,37.2&destination=112.3,37.4',
    answer: { route: { paths: [path] } },
    found: {
      ...path,
      latlngs: [
        [37.2, 112.1],
        [37.3, 112.2],
        [37.4, 112.3],
      ],
      polyArray: [['112.1,37.2', '112.2,37.3'], ['112.3,37.4']],
    },
    nothing: undefined,
  },
  geocode: {
    ask: () => amapGeocode('矿&路', '太原', 'own'),
    asked: 'geocode/geo?key=own&address=矿&路&city=太原',
    answer: { geocodes: [{ location: '112.5,37.8' }] },
    found: '112.5,37.8',
    nothing: undefined,
  },
  place: {
    ask: () => amapSearchPlaceText('矿', ''),
    asked: 'place/text?key=k&1&keywords=矿&city=',
    answer: { count: '1', pois: [{ name: '一矿' }] },
    found: { name: '一矿' },
    nothing: undefined,
  },
  code: {
    ask: () => getCodeByXY(37.87, 112.55),
    asked: 'geocode/regeo?key=k&1&location=112.55,37.87',
    answer: { regeocode: { addressComponent: address } },
    found: { code: '110101', province: '北京市', city: '', district: '东城区' },
    nothing: {},
  },
  outline: {
    ask: () => getPolylineByCode('140100'),
    asked: 'config/district?key=k&1&keywords=140100&subdistrict=0&extensions=all',
    answer: { districts: [{ polyline: '112.1,37.2;112.2,37.3|113,38' }] },
    found: [
      [
        [37.2, 112.1],
        [37.3, 112.2],
      ],
      [[38, 113]],
    ],
    nothing: [],
  },
}

test.each(Object.entries(lookups))('%s', async (_, { ask, asked, answer, found, nothing }) => {
  // A body can be read once, so the stub makes a new Response for each call.
  const fetch = vi.fn(async (_url: string) => Response.json({ status: '1', ...answer }))
  vi.stubGlobal('fetch', fetch)
  expect(await ask()).toEqual(found)
  const [url = ''] = fetch.mock.calls[0] ?? []
  expect(decodeURIComponent(url)).toBe(`https://places.test/v3/${asked}`)
  // Decoding hides whether an ampersand separates fields or belongs to a value, so the raw address
  // is counted too. The route has two separators, before origin and destination, although its key
  // holds another ampersand.
  expect(url.match(/&/g)).toHaveLength(asked.match(/&\w+=/g)?.length ?? 0)

  fetch.mockResolvedValueOnce(Response.json({ status: '0', ...answer }))
  expect(await ask()).toEqual(nothing)
  fetch.mockResolvedValueOnce(
    Response.json({ status: '1', count: '0', geocodes: [], districts: [{ polyline: '' }], pois: [] }),
  )
  // Here getCodeByXY gives four empty strings instead of an empty object, so the joined values are
  // compared rather than `nothing`.
  expect(Object.values((await ask()) ?? {}).join('')).toBe('')
  fetch.mockRejectedValueOnce(new Error('no network'))
  expect(await ask()).toEqual(nothing)
})
