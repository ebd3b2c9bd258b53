import { figureOf } from '@/common/utils/figureOf'
import { boreEnd } from '@/core/geometry/measure'
import type { Point } from '@/core/points'
import { type DrillSite, type DrillSiteFeature, type SiteEntry, type SiteHole, tanshuiGisApi } from '../gisApi'
import { pointsOf } from '../points'
import { featuresOf, readSites } from './gisReads'
import type { Seam } from './seam'

/** A drill site in its place on the map. */
export interface PlacedSite {
  roadwayId: string | number
  position: string | number
  point: Point
  /** What is known of its holes. */
  record?: DrillSite
}

const keyOf = (roadwayId: unknown, position: unknown) => `${roadwayId}/${position}`
export const isSame = (site: PlacedSite, { id, position }: SiteEntry) =>
  keyOf(site.roadwayId, site.position) === keyOf(id, position)

const { compare } = new Intl.Collator(undefined, { numeric: true })

/** The sites in the order of their roadways. A site without a place on the map is left out. */
export function placeSites(features: DrillSiteFeature[], records: DrillSite[]): PlacedSite[] {
  const known = new Map(records.map((record) => [keyOf(record.id, Number(record.position)), record]))
  return [...features]
    .sort((one, other) => compare(String(one.roadwayId), String(other.roadwayId)))
    .flatMap(({ roadwayId, position, geom }) => {
      const [point] = pointsOf(geom)
      // The records may know only the whole metres.
      const [record] = [Number(position), Number.parseInt(String(position), 10)].flatMap(
        (metres) => known.get(keyOf(roadwayId, metres)) ?? [],
      )
      return point ? [{ roadwayId, position, point, record }] : []
    })
}

export async function loadSites({ query, token, whileShown }: Seam) {
  const features = await whileShown(featuresOf(tanshuiGisApi.getDrillSiteFeatures(query, token)))
  return placeSites(features, await whileShown(readSites(token, query.layer)))
}

/** Where a hole of some depth ends, seen from above; nowhere while one of its figures is missing. */
export function endOf(startPoint: Point, hole: SiteHole, depth: number | undefined) {
  const [azimuth, dip] = [figureOf(hole.azimuth), figureOf(hole.dip)]
  return depth && azimuth !== undefined && dip !== undefined ? boreEnd({ startPoint, azimuth, dip, depth }) : undefined
}

/** A list for each roadway: the places of its sites, and the ends of their accepted holes. */
export function exploredPoints(sites: PlacedSite[]) {
  const byRoadway = new Map<string, Point[]>()
  for (const { roadwayId, point, record } of sites) {
    if (!record) continue
    const ends = (record.children ?? []).flatMap((hole) => {
      const end = endOf(point, hole, figureOf(hole.condepth))
      return end ? [end] : []
    })
    const roadway = String(roadwayId)
    byRoadway.set(roadway, [...(byRoadway.get(roadway) ?? []), point, ...ends])
  }
  return [...byRoadway.values()]
}
