export interface MapPoint {
  longitude: number
  latitude: number
}

export type NamedPoint = MapPoint & { name: string }

/** Points of one colour; the groups given later lie on top. */
export interface PointGroup {
  colour: string
  points: NamedPoint[]
  onTap: (point: MapPoint) => void
}

/** What a map knows of places, each in its own coordinates; what it can't find out rejects. */
export interface Places {
  /** Where the phone is. */
  getCurrentPoint: () => Promise<MapPoint>
  /** Where the phone is, from satellites. It takes longer. */
  getCurrentPointByGPS: () => Promise<MapPoint>
  /** What the place at a point is called. */
  getCurrentLocation: (point: MapPoint) => Promise<string>
  /** What lies within 500 m of a point: all of it, or what fits some words. */
  getPlacesNear: (point: MapPoint, words?: string) => Promise<NamedPoint[]>
}

export const coordinatesOf = ({ longitude, latitude }: MapPoint) => `${longitude.toFixed(5)}, ${latitude.toFixed(5)}`

/** What screens need of a map. Two ways to draw it stand behind: the outside map service and a map of our own. */
export interface MineMap extends Places {
  /** There are no streets below what it shows. */
  isBare?: boolean
  /** Shows these points instead of those before. */
  showPoints: (groups: PointGroup[]) => void
  /** Draws the outline of an area. */
  showArea: (name: string) => void
  /** Shows one place alone and comes close enough to see it. */
  locate: (point: NamedPoint, onTap: () => void) => void
  /** Shows one place in the middle of its streets. */
  mark: (point: MapPoint) => void
  destroy: () => void
}

/** Nearer than this the view is left as it is when a place is shown. */
export const CLOSE_ZOOM = 12
export const LOCATE_ZOOM = 11
export const STREET_ZOOM = 16
/** How long, in milliseconds, a phone may look for satellites. */
export const SATELLITE_TIME = 20_000
