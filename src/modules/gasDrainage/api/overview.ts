import { path, service } from '@/common/request/service'
import { hosts } from '../module'
import { type Figure, get, type Id, type Text } from './calls'

/** A hole as it lies in its roadway; in metres and degrees. */
export interface MappedHole {
  id: Id
  /** The point of the roadway behind which it begins, and how far behind. */
  pointId?: Figure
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
  /** In degrees to the north, and to the east. */
  gisPointX?: Figure
  gisPointY?: Figure
}

interface Listed<Row> {
  list?: Row[] | null
}

/** The map itself says which of its parts did not load, and nobody waits for a single one. */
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
