/*
 * Serves the videos of the drilled holes, arranged by tunnel and mileage. `videoServices` settles
 * at the start which sites count, and `history` turns those of one tunnel into mileages through
 * `mileageOf`. A site of today stays in the lists, but its videos are held back. Times are
 * compared as text, and the newest tunnel is right only if the accounts come newest first.
 */
import { atBeijing, daysBefore, timeText } from '../../clock'
import { fileOf } from '../../files'
import type { ServiceTable } from '../../service'
import type { World } from '../../world'
import { done } from './answers'
import { holesOf, videoUrlOf } from './drilling'
import type { Site } from './plan'

/** Videos reach the services overnight, and are kept for three months. */
const DAYS_KEPT = 90

/** What is missing beside the videos of the first holes, by their place. */
const gaps = [{}, { endDrillTime: null }, { holeAzimuth: null }, { holeObliquityUrl: '' }]

/** The holes of a mileage were drilled one after the other. */
export function mileageOf(site: Site, host = '') {
  // A clock that runs on from hole to hole, so each hole starts at the moment the one before it
  // ended.
  let moment = atBeijing(site.startTime)
  // Reads the clock when it is called, so the start must be taken before the rods are added and
  // the end after them.
  const isoText = () => `${timeText(moment).replace(' ', 'T')}.000Z`
  const videoItems = holesOf(site).map((hole, place) => {
    const startDrillTime = isoText()
    // Rods count in seconds and the clock in milliseconds: rods of 60 and 90 seconds move it on by
    // 150,000.
    moment += 1000 * hole.rods.reduce((sum, { seconds }) => sum + seconds, 0)
    // The gaps come last so that they overwrite the values above: the second hole loses its end
    // time, the third its azimuth, the fourth a picture. From the fifth hole on there is no entry,
    // and spreading undefined adds nothing.
    const drainData = {
      holeNo: hole.holeNo,
      surveyWaterMileage: site.mileage,
      surveyWaterDate: site.startTime,
      analysisHoleDistance: hole.recognised,
      holeClassNumValue: '早班',
      holeOrgName: '探水一队',
      startDrillTime,
      endDrillTime: isoText(),
      holeAzimuth: hole.reported.azimuth,
      holeAzimuthUrl: fileOf(`方位角${hole.acceptanceId}.png`).fileUrl,
      holeObliquity: hole.reported.dip,
      holeObliquityUrl: fileOf(`倾角${hole.acceptanceId}.png`, host).fileUrl,
      ...gaps[place],
    }
    return { videoUrl: videoUrlOf(hole, host), mimeType: 'video/webm', drainData }
  })
  return { surveyWaterMileage: site.mileage, videoItems }
}

/** The longest tunnel that there may be: 40 mileages of 10 holes. */
const longTunnel = (sites: Site[]) =>
  sites
    .filter(({ holes }) => holes.length === 10)
    .slice(0, 40)
    .map((site, place) => ({
      ...site,
      roadway: { ...site.roadway, id: 6999, name: '6999运输顺槽' },
      mileage: 1000 - 20 * place,
    }))

/** The tunnel with the newest videos first, and in each its newest mileage. */
export function videoServices(world: World, accounts: Site[]): ServiceTable {
  // A start time is longer than a bare date and so sorts after it, which keeps sites of the 90th
  // day in.
  const kept = accounts.filter(({ startTime }) => startTime >= daysBefore(world.today(), DAYS_KEPT))
  // For the same reason a site that started today isn't below today's date, and counts as not
  // arrived.
  const hasArrived = ({ startTime }: Site) => startTime < world.today()
  // In a large world the long tunnel goes in front, so it is the one found as `newest`. Its
  // mileages run from 1000 down in steps of 20.
  const sites = world.large ? [...longTunnel(kept.filter(hasArrived)), ...kept] : kept
  const sitesIn = (tunnelId: string) => sites.filter(({ roadway }) => String(roadway.id) === tunnelId)

  // One entry per tunnel id, in the order of its first site.
  const tunnels = [...new Map(sites.map(({ roadway }) => [roadway.id, roadway.name]))]
  // Serves when a call names no tunnel. If no site qualifies, the id matches nothing and the
  // history comes back empty.
  const newest = sites.find((site) => site.holes.length && hasArrived(site))?.roadway.id

  // A site that hasn't arrived is copied without its holes instead of being dropped, so its
  // mileage still shows. An unknown tunnel gives a null name and an empty list.
  const history = (tunnelId: string, host: string) => {
    const found = sitesIn(tunnelId)
    return done({
      workName: found[0]?.roadway.name ?? null,
      historyVideoItems: found.map((site) => mileageOf(hasArrived(site) ? site : { ...site, holes: [] }, host)),
    })
  }

  return {
    'GET /zizavizuv//api/tunneldesign/gettunnels': () => done(tunnels.map(([key, value]) => ({ key, value }))),
    'GET /zizavizuv/api/video/mileageTree': () =>
      done(
        tunnels.map(([tunnelId, workName]) => ({
          workName,
          tunnelId,
          children: sitesIn(String(tunnelId)).map(({ drainId, mileage }) => ({
            id: drainId,
            surveyWaterMileage: `${mileage}米处`,
          })),
        })),
      ),
    'GET /zizavizuv/api/video/historyByWorkName': ({ query, hostUrl }) =>
      history(query('tunnelId'), hostUrl('tanshui_host')),
    'GET /zizavizuv/api/video/historyByWorkNameNotEmpty': ({ query, hostUrl }) =>
      history(query('tunnelId') || String(newest), hostUrl('tanshui_host')),
  }
}
