import { path, service } from '@/common/request/service'
import { hosts } from '../module'
import { type Figure, get, type Id, type Text } from './calls'

/** A hole as it lies in its roadway; in metres and degrees. */
export interface MappedHole {
  id: Id
  /** The last point of the roadway before the hole. */
  pointId?: Figure
  /** How far behind that point the hole begins. */
  holePosition?: Figure
  holeNo?: Figure
  holeAzimuth?: Figure
  holeObliquity?: Figure
  holeDistance?: Figure
  /** What it goes through, in the order of drilling: "Coal", or else rock. */
  details?: { length?: Figure; rockType?: Text }[] | null
}

/** Holes of a work face. */
export interface DrillingEntry {
  workName?: Text
  /** The code of the seam. */
  coalNo?: Text
  holeParameters?: MappedHole[] | null
}

export interface RoadwayPoint {
  gisGid?: Figure
  /** The latitude. */
  gisPointX?: Figure
  /** The longitude. */
  gisPointY?: Figure
}

interface Listed<Row> {
  list?: Row[] | null
}

/** The map itself says what is loading and what has failed: these requests show no toast. */
const quiet = { doLoading: false, silent: true }
const gas = service(hosts.gasHost, quiet)
const mapServer = service(hosts.geoServerHost, quiet)

export const overviewCalls = {
  getMineLayer: () => get<unknown[]>(path`/mkwszc/api/mineinfo/getMineLayer`),
  getTunnels: () => gas.get<DrillingEntry[] | null>(path`/mkwszc/api/gis/tunnels`),
  getRoadwayInfo: (query: { orgcode: string; gisRoadwayName: string }) =>
    mapServer.get<Listed<{ gisTunnelId: Id }> | null>(path`/vx-csp-gis/api/three/roadwayInfo`, query),
  getRoadwayPoints: (orgcode: string, roadwayId: Id) =>
    mapServer.get<Listed<RoadwayPoint> | null>(path`/vx-csp-gis/api/three/roadwayInfo/${orgcode}/${roadwayId}/center`),
}
