/*
 * Answers the ledger of drilled holes, with one row for each hole and the sums of its depths, and
 * the list of a site's videos. Both derive the holes from the accounts for each request and keep
 * nothing in between.
 */
import type { ServiceTable } from '../../service'
import type { World } from '../../world'
import { done, isWithin, pageOf } from './answers'
import { clipUrlOf, type DrilledHole, holesOf, videoUrlOf } from './drilling'
import type { Site } from './plan'

/**
 * The clips follow the order of the rods, with null where a clip was lost, so that positions still
 * match.
 */
const videosOf = (hole: DrilledHole, host: string) => {
  const { holeNo, reported, rods } = hole
  return {
    holeNo,
    height: 1.5,
    holeObliquity: reported.dip,
    holeAzimuth: reported.azimuth,
    holeDistance: reported.depth,
    fullVideoUrl: videoUrlOf(hole, host),
    urls: rods.map((_, rod) => clipUrlOf(hole, rod, host)),
  }
}

/**
 * Joins a site's data with one of its holes. The recognised and accepted depths may be null.
 */
const rowOf = ({ roadway, startTime, mileage }: Site, hole: DrilledHole) => ({
  workName: roadway.name,
  surveyWaterDate: startTime,
  holeOrgName: '探水一队',
  surveyWaterMileage: mileage,
  holeNo: hole.holeNo,
  deep: {
    designHoleDistance: hole.design.depth,
    reportHoleDistance: hole.reported.depth,
    analysisHoleDistance: hole.recognised,
    checkHoleDistance: hole.accepted,
  },
})
/**
 * Taken from the row itself, so a sum can be asked only for a depth that rows have.
 */
type Depth = keyof ReturnType<typeof rowOf>['deep']

export const ledgerServices = (accounts: Site[], { large }: World): ServiceTable => ({
  'GET /zizavizuv/api/video/information': ({ query, hostUrl }) => {
    const site = accounts.find(({ drainId }) => drainId === query('drainId'))
    // An unknown site gives an empty list, not a refusal.
    return done(site ? holesOf(site, large).map((hole) => videosOf(hole, hostUrl('tanshui_host'))) : [])
  },
  'GET /zizavizuv/api/drillhole/holeOrgName': (call) => {
    const { query } = call
    const rows = accounts
      .filter(({ roadway }) => ['', String(roadway.id)].includes(query('tunnelId')))
      .filter(({ startTime }) => isWithin(startTime, query('startTime'), query('endTime')))
      .flatMap((site) => holesOf(site, large).map((hole) => rowOf(site, hole)))
    // Sums all rows that pass the filters, not just the page shown; a missing depth counts as
    // zero.
    const sumOf = (depth: Depth) => rows.reduce((sum, { deep }) => sum + (deep[depth] ?? 0), 0)
    return done({
      designHoleDistanceSum: sumOf('designHoleDistance'),
      reportHoleDistanceSum: sumOf('reportHoleDistance'),
      analysisHoleDistanceSum: sumOf('analysisHoleDistance'),
      checkHoleDistanceSum: sumOf('checkHoleDistance'),
      drillholeDtos: pageOf(call, rows).data,
    })
  },
})
