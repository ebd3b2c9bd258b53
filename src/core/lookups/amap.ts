/*
 * Asks a web map service for routes, positions, places, region codes and outlines, and turns the
 * answers into plain values. The exported functions give lookUp a path, a function that builds the
 * query fields and another that picks the result from the answer. lookUp adds the key, sends the
 * request and checks the status. Points are latitude first in this program and longitude first in
 * the service, so they pass through coordinates on the way out and pointOf on the way back.
 */
import { settings } from '@/common/config/settings'
import { ParamUtil } from '@/common/utils/paramUtil'
import type { Point } from '../points'
import { readJson } from '../reads'
import { mapServiceUrl } from '../services'

type Place = Point | { lat: number; lng: number }

interface Answer {
  status: string
  route?: { paths?: Path[] }
  geocodes?: { location: string }[]
  count?: string
  pois?: Record<string, unknown>[]
  regeocode?: { addressComponent?: Record<'adcode' | 'province' | 'city' | 'district', unknown> }
  districts?: { polyline?: string }[]
}

interface Path {
  steps: { polyline: string }[]
  [field: string]: unknown
}

/** Answers nothing if the service fails, so that no caller has to handle an error. */
async function lookUp<Result>(
  path: string,
  fields: () => Record<string, string>,
  found: (answer: Answer) => Result,
  key = '',
) {
  try {
    // The fields and the result are also worked out inside this block, so an answer of an
    // unexpected shape ends as undefined, just like a failed request.
    const host = mapServiceUrl('amap')
    if (!host) return
    // An empty key counts as none and gives way to the one in the settings.
    const query = ParamUtil.encodeForm({ key: key || settings.mapServices.amapKey, ...fields() })
    const answer = await readJson<Answer>(`${host}/v3/${path}?${query}`)
    return String(answer.status) === '1' ? found(answer) : undefined
  } catch {
    return undefined
  }
}

/** The service wants the longitude first, and gives it first. */
function coordinates(place: Place) {
  // Both forms of a place end up alike: [37.2, 112.1] and { lat: 37.2, lng: 112.1 } give
  // "112.1,37.2".
  const [latitude, longitude] = Array.isArray(place) ? place : [place.lat, place.lng]
  return `${longitude},${latitude}`
}

function pointOf(item: string): Point {
  const [longitude, latitude] = item.split(',').map(Number)
  return [latitude, longitude] as Point
}

export const getAmapRoute = (origin: Place, destination: Place, key?: string) =>
  lookUp(
    'direction/driving',
    () => ({ origin: coordinates(origin), destination: coordinates(destination) }),
    ({ route }) => {
      const path = route?.paths?.[0]
      if (!path) return
      // polyArray keeps the steps apart and their points as strings, longitude first. latlngs
      // joins the steps into one line of points, latitude first.
      const polyArray = path.steps.map(({ polyline }) => polyline.split(';'))
      return { ...path, latlngs: polyArray.flat().map(pointOf), polyArray }
    },
    key,
  )

export const amapGeocode = (address: string, city: string, key?: string) =>
  lookUp(
    'geocode/geo',
    () => ({ address, city }),
    ({ geocodes }) => geocodes?.[0]?.location,
    key,
  )

export const amapSearchPlaceText = (keywords: string, city: string, key?: string) =>
  lookUp(
    'place/text',
    () => ({ keywords, city }),
    ({ count, pois }) => (Number(count) > 0 ? pois?.[0] : undefined),
    key,
  )

/** The service writes an empty list for a part that an address lacks, as the city of a municipality. */
const text = (part: unknown) => (Array.isArray(part) ? '' : String(part ?? ''))

/**
 * A failed lookup gives an empty object, while an answer without an address gives the four fields
 * as empty strings.
 */
export const getCodeByXY = async (latitude: number, longitude: number) =>
  (await lookUp(
    'geocode/regeo',
    () => ({ location: coordinates([latitude, longitude]) }),
    ({ regeocode }) => {
      const { adcode, province, city, district } = regeocode?.addressComponent ?? {}
      return { code: text(adcode), province: text(province), city: text(city), district: text(district) }
    },
  )) ?? {}

export const getPolylineByCode = async (region: string) =>
  (await lookUp(
    'config/district',
    () => ({ keywords: region, subdistrict: '0', extensions: 'all' }),
    ({ districts }) => {
      // An empty outline has to be caught here, because splitting "" still yields one item, which
      // would become a ring with a broken point.
      const outline = districts?.[0]?.polyline
      return outline ? outline.split('|').map((ring) => ring.split(';').map(pointOf)) : []
    },
  )) ?? []
