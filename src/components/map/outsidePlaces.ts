/*
 * Finds out where the user is, what a place is called and what lies near it. Each question to the
 * map service goes through ask, which makes a promise of its callback and an error of an empty
 * answer or of silence. Points are turned into the service's own form on the way in and back by
 * pointOf on the way out.
 */
import { readPosition } from '@/platform/position'
import { coordinatesOf, type MapPoint, type NamedPoint, type Places, SATELLITE_TIME } from './mineMap'

interface ServicePoint {
  lng: number
  lat: number
}
interface Poi {
  title: string
  address?: string
  point: ServicePoint
}
interface Found {
  getCurrentNumPois: () => number
  getPoi: (index: number) => Poi
}

/** The part of the map service's script that knows places. Where it finds nothing, it mostly answers null. */
export interface PlaceService {
  Point: new (longitude: number, latitude: number) => ServicePoint
  Geolocation: new () => {
    getCurrentPosition: (
      answer: (found: { point: ServicePoint; accuracy?: number | null } | null) => void,
      options: object,
    ) => void
  }
  Convertor: new () => {
    translate: (
      points: ServicePoint[],
      from: number,
      to: number,
      answer: (converted: { status: number; points?: ServicePoint[] }) => void,
    ) => void
  }
  Geocoder: new (
    options: object,
  ) => {
    getLocation: (
      point: ServicePoint,
      answer: (found: { address: string; surroundingPois?: Poi[] } | null) => void,
      options: object,
    ) => void
  }
  LocalSearch: new (
    map: unknown,
    options: { onSearchComplete: (found: Found) => void },
  ) => {
    getStatus: () => number
    searchNearby: (words: string, centre: ServicePoint, radius: number) => void
  }
}

/**
 * Used for both ways of looking around a point, with words and without.
 */
const RADIUS = 500
const AROUND = { poiRadius: RADIUS, numPois: 50 }
const SUCCESS = 0
/** The service's numbers for the coordinates of satellites, and for its own. */
const [SATELLITES, OWN] = [1, 5]
const PATIENCE = 10_000

/** Asks the service, which says nothing at all where the network loses its answer. */
const ask = <Answer>(failure: string, question: (answer: (found?: Answer | null) => void) => void) =>
  new Promise<Answer>((resolve, reject) => {
    // Whatever comes first settles the promise; a later answer or the timer then changes nothing.
    const giveUp = () => reject(new Error(failure))
    setTimeout(giveUp, PATIENCE)
    // An empty array counts as an answer here, so a question that should fail on no results must
    // answer with nothing.
    question((found) => (found ? resolve(found) : giveUp()))
  })

/**
 * Number also accepts coordinates that come as text.
 */
const pointOf = ({ lng, lat }: ServicePoint): MapPoint => ({ longitude: Number(lng), latitude: Number(lat) })

export function placesOf(service: PlaceService, map: unknown): Places {
  const place = ({ longitude, latitude }: MapPoint) => new service.Point(longitude, latitude)

  const describe = (point: MapPoint) =>
    ask<{ address: string; surroundingPois?: Poi[] }>('获取地点信息失败', (answer) =>
      new service.Geocoder({ extensions_town: true }).getLocation(place(point), answer, AROUND),
    )

  const search = (point: MapPoint, words: string) =>
    ask<NamedPoint[]>('未找到相关地点', (answer) => {
      const finder = new service.LocalSearch(map, {
        onSearchComplete(found) {
          // The status is read from the finder, not from the result. Answering with nothing makes
          // ask reject.
          if (finder.getStatus() !== SUCCESS || !found.getCurrentNumPois()) return answer()
          const pois = Array.from({ length: found.getCurrentNumPois() }, (_, index) => found.getPoi(index))
          // Address "石湾村12号" and title "卫生所" give "石湾村12号卫生所"; without an address the title stands
          // alone.
          answer(pois.map(({ point, address, title }) => ({ ...pointOf(point), name: `${address ?? ''}${title}` })))
        },
      })
      finder.searchNearby(words, place(point), RADIUS)
    })

  return {
    getCurrentPoint: () =>
      ask('定位失败', (answer) =>
        new service.Geolocation().getCurrentPosition(
          // Without an accuracy it is only the city from which the network is reached.
          (found) => answer(found?.accuracy ? pointOf(found.point) : null),
          { enableHighAccuracy: true },
        ),
      ),

    async getCurrentPointByGPS() {
      // If the phone gives no position, this rejects before the service is asked.
      const point = await readPosition(SATELLITE_TIME)
      // The list of one point comes back as a list. The default covers an answer without points,
      // which would otherwise throw inside the callback.
      return ask('定位失败', (answer) =>
        new service.Convertor().translate([place(point)], SATELLITES, OWN, ({ status, points: [converted] = [] }) =>
          answer(status === SUCCESS && converted ? pointOf(converted) : null),
        ),
      )
    },

    // Only an empty address falls back to coordinates; a failed question still rejects.
    getCurrentLocation: async (point) => (await describe(point)).address || coordinatesOf(point),

    async getPlacesNear(point, words) {
      // Empty words mean whatever lies around. That way yields an empty list where nothing is
      // near, while a search without results rejects, and its names are titles without an address.
      if (words) return search(point, words)
      const { surroundingPois = [] } = await describe(point)
      return surroundingPois.map(({ point, title }) => ({ ...pointOf(point), name: title }))
    },
  }
}
