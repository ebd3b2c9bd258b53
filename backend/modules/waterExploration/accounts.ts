/*
 * Builds the ledger of explorations and serves it as a list, as single records and as a choice of
 * roadways. accountsOf makes the shared list, accountRecord turns a site into a row, and
 * accountServices filters and pages those rows. How far an acceptance has come is read from the
 * approvals when one exists, and from the holes otherwise.
 */
import { daysBefore } from '../../clock'
import { fileOf } from '../../files'
import type { Call, ServiceTable } from '../../service'
import type { World } from '../../world'
import { acceptanceId } from './acceptances'
import { done, isWithin, pageOf, refuse } from './answers'
import type { Approvals } from './approvals'
import type { Seam, Site } from './plan'

/**
 * The least number of accounts: 22 sites are filled up with 3 earlier ones, while 25 or more get
 * none.
 */
const COUNT = 25

/** Every exploration, the newest first: those of the map's sites, and others before the map's time. */
export function accountsOf(world: World, seams: Seam[]): Site[] {
  const sites = seams.flatMap((seam) => seam.sites)
  // Only sites with holes serve as models, so the earlier explorations have holes to show too.
  const drilled = sites.filter(({ holes }) => holes.length)
  const earlier = Array.from({ length: Math.max(COUNT - sites.length, 0) }, (_, index): Site => {
    // Takes the models in turn: with 4 of them, index 5 copies the second.
    const like = drilled[index % drilled.length] as Site
    return {
      ...like,
      mileage: 60 + 8 * index,
      startTime: `${daysBefore(world.today(), 50 + 6 * index)} 14:20:00`,
      drainId: `tz-${100 + index}`,
      holes: like.holes.map((hole) => {
        // Gives each copy its own range of ids, so hole 12 becomes 10012 in the first copy and
        // 20012 in the second. They stay distinct as long as the original ids are below 10,000.
        // Setting condepth to the design depth makes the copy count as accepted.
        const id = 10_000 * (index + 1) + hole.id
        return { ...hole, id, video: `kx-${id}`, condepth: hole.designdepth }
      }),
    }
  })
  // The times are written year first, so comparing text orders them by date. analysisServices
  // picks its special cases by place in this order.
  return [...sites, ...earlier].sort((one, other) => other.startTime.localeCompare(one.startTime))
}

/**
 * The length is tested because every is true for an empty list, which would make an undrilled site
 * accepted.
 */
const isAccepted = ({ holes }: Site) => holes.length > 0 && holes.every(({ condepth }) => condepth)

export const accountRecord = (site: Site, { user }: Call) => ({
  id: site.drainId,
  tunnelId: site.roadway.id,
  workName: site.roadway.name,
  status: site.holes.length ? 'Uploaded' : 'NoUploaded',
  surveyWaterMileage: site.mileage,
  surveyWaterDate: site.startTime,
  workOrgName: '探水一队',
  classNoName: '早班',
  userList: [{ workUserName: '张建军' }, { workUserName: '刘海涛' }],
  checkPlanId: `jh-${site.drainId}`,
  orgCode: user.org,
  // What comes and goes with an exploration: its documents, and how far it has come.
  isAddStopNotice: site.holes.length > 0,
  isAddSurveyNotice: true,
  isAddAcceptanceCheck: site.holes.some(({ condepth }) => condepth),
  isAddTransferDetection: isAccepted(site),
  isAddAllowableDriving: site.mileage < 400,
  isVideo: site.holes.length > 0,
  drillingEngineeringSummary: isAccepted(site) ? fileOf('钻探工程总结.pdf') : [],
})

/** Without an approval, the state follows from the holes. */
function acceptanceState(site: Site, approvals: Approvals) {
  // An existing approval overrules the holes: while it is Approving or Revoke, the site is not
  // accepted even if every hole has a confirmed depth.
  const approval = approvals.of(acceptanceId(site))
  return (approval ? approval.status === 'Approved' : isAccepted(site)) ? 'Acceptance' : 'NoAcceptance'
}

export const accountServices = (accounts: Site[], approvals: Approvals): ServiceTable => ({
  // The ledger, ten a page, tells how far a report has come; the other list that asks here, how far the acceptance has.
  'GET /zizavizuv/api/drainaccount/find': (call) => {
    const { query } = call
    // The status is replaced before it is filtered, so the filter applies to the value that the
    // caller sees. Paging comes last, to make the total count the matches only.
    const found = accounts
      .filter(({ roadway }) => ['', String(roadway.id)].includes(query('tunnelId')))
      .filter(({ startTime }) => isWithin(startTime, query('startTime'), query('endTime')))
      .map((site) => ({
        ...accountRecord(site, call),
        ...(query('pagesize') !== '10' && { status: acceptanceState(site, approvals) }),
      }))
      .filter(({ status }) => ['', status].includes(query('status')))
    return pageOf(call, found)
  },
  'GET /zizavizuv/api/drainaccount/:id': (call) => {
    const site = accounts.find(({ drainId }) => drainId === call.param('id'))
    return site ? done(accountRecord(site, call)) : refuse('没有找到该探水台账')
  },
  'GET /zizavizuv/api/tunneldesign/gettunnels': () => done(facesOf(accounts)),
  'GET /zizavizuv/api/workFace/selList': () =>
    done(facesOf(accounts).map(({ key, value }) => ({ id: key, workName: value }))),
})

/**
 * The Map keeps one entry per roadway id, in order of first appearance, however many explorations
 * share it.
 */
const facesOf = (accounts: Site[]) =>
  [...new Map(accounts.map(({ roadway }) => [roadway.id, roadway.name]))].map(([key, value]) => ({ key, value }))
