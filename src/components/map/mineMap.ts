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

/** What screens need of a map. Two ways to draw it stand behind: the outside map service and a map of our own. */
export interface MineMap {
  /** Shows these points instead of those before. */
  showPoints: (groups: PointGroup[]) => void
  /** Draws the outline of an area. */
  showArea: (name: string) => void
  /** Shows one place alone and comes close enough to see it. */
  locate: (point: NamedPoint, onTap: () => void) => void
  destroy: () => void
}

/** Nearer than this the view is left as it is when a place is shown. */
export const CLOSE_ZOOM = 12
export const LOCATE_ZOOM = 11
