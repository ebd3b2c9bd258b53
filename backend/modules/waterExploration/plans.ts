/*
 * Serves exploration plans with their holes, files, briefings and approvals. `plansOf` builds the
 * list once, when `planServices` is called, and begins an approval under the id of each plan. A
 * plan holds no status of its own: it is looked up in `approvals` on each request, so a decision
 * shows in the next answer. Names, holes and file names come from the site that a plan points to.
 */
import { daysBefore } from '../../clock'
import { fileOf } from '../../files'
import type { Call, ServiceTable } from '../../service'
import type { World } from '../../world'
import { done, isWithin, pageOf, refuse } from './answers'
import type { Approval, Approvals } from './approvals'
import type { Site } from './plan'

/**
 * The most plans there are: the five of `ahead`, and up to seven that were carried out if enough
 * sites have holes.
 */
const COUNT = 12

/** What nobody has drilled yet; each other plan belongs to an exploration. */
const ahead: { id: string; status: Approval['status']; days: number; first?: boolean }[] = [
  { id: 'jh-next-1', status: 'Approving', days: 4, first: true },
  { id: 'jh-next-2', status: 'Approving', days: 3 },
  { id: 'jh-next-3', status: 'NoApproved', days: 3 },
  { id: 'jh-next-4', status: 'Refused', days: 2 },
  { id: 'jh-next-5', status: 'Revoke', days: 1 },
]

/**
 * For a plan that lies ahead, `site` is a copy with a mileage of its own; for the others it is the
 * account itself.
 */
interface Plan {
  id: string
  site: Site
  date: string
  first: boolean
}

/** The newest first, as the accounts come. */
function plansOf(world: World, accounts: Site[], approvals: Approvals): Plan[] {
  // Has to run for each plan before requests come in, as `statusOf` takes a plan without an
  // approval for 'NoApproved'.
  const begin = (id: string, status: Approval['status'], daysAgo: number) =>
    approvals.begin({ id, kind: 'plan', status, by: '赵军', asked: ['李秀英', '王大勇'], daysAgo })

  // Sites without holes are left out, since a plan shows the holes of its site.
  const drilled = accounts.filter(({ holes }) => holes.length)
  const next = ahead.map(({ id, status, days, first = false }, index): Plan => {
    begin(id, status, 1)
    // There must be at least as many drilled sites as entries in `ahead`; the cast doesn't check
    // it.
    const site = drilled[index] as Site
    // The minus turns days before into days after: 4 stands for four days from today.
    const date = `${daysBefore(world.today(), -days)} 08:30:00`
    // Copied so that the account keeps its own mileage. A plan ahead lies 120 metres further on,
    // say 540 after 420, and the first one of a roadway at 20.
    return { id, site: { ...site, mileage: first ? 20 : site.mileage + 120 }, date, first }
  })
  // Starts again from the first drilled site, so a site can have one plan carried out and another
  // ahead. The notices look a plan up by this same `jh-` id. Approvals began 4, 10, 16 days ago
  // and so on.
  const carriedOut = drilled.slice(0, COUNT - ahead.length).map((site, index): Plan => {
    const id = `jh-${site.drainId}`
    begin(id, 'Approved', 4 + 6 * index)
    return { id, site, date: site.startTime, first: false }
  })
  // `ahead` runs from the farthest day to the nearest and the accounts come newest first, so
  // joining them keeps the order without a sort.
  return [...next, ...carriedOut]
}

/** Some come as a path at the service, others with their full address. */
function filesOf({ site }: Plan, { hostUrl }: Call) {
  const { name } = site.roadway
  return {
    files: [fileOf(`${name}钻孔平面图.png`), fileOf(`${name}钻孔剖面图.pdf`, hostUrl('tanshui_host'))],
    organizationFiles: [fileOf(`${name}探放水施工组织设计.pdf`)],
    technicalFile: [fileOf(`${name}探放水技术交底.pdf`, hostUrl('tanshui_host'))],
    reports: [fileOf(`${name}瞬变电磁物探报告.pdf`)],
  }
}

const holesOf = ({ holes }: Site) =>
  holes.map(({ name, azimuth, dip, designdepth }) => ({
    holeNo: name,
    holeAzimuth: azimuth,
    holeObliquity: dip,
    holeDiam: 75,
    holeDistance: designdepth,
    casingDiam: '108',
    casingLength: 10,
  }))

function briefingOf({ date }: Plan) {
  // Five days before the plan's date; the slice takes off the time of day, leaving ten characters.
  const day = daysBefore(date.slice(0, 10), 5)
  return {
    agreementName: '赵军',
    agreementTime: `${day} 15:00:00`,
    receiveName: '张建军',
    receiveTime: `${day} 15:40:00`,
  }
}

export function planServices(world: World, accounts: Site[], approvals: Approvals): ServiceTable {
  const plans = plansOf(world, accounts, approvals)
  const statusOf = ({ id }: Plan) => approvals.of(id)?.status ?? 'NoApproved'

  function recordOf(plan: Plan, call: Call) {
    // `reports` is left out here and goes out through the `getfiles` call.
    const { files, organizationFiles, technicalFile } = filesOf(plan, call)
    const { id, site, date, first } = plan
    // Flags come as numbers in some places and as text in others. A plan that isn't the first
    // carries '0' as text, which JavaScript counts as true, so compare the value instead of
    // testing it.
    return {
      id,
      workName: site.roadway.name,
      status: statusOf(plan),
      first: first ? 1 : '0',
      checkPosition: site.mileage,
      workOrgName: '探水一队',
      predictionDate: date,
      approvalName: '赵军',
      planUsers: [
        { workUserName: '张建军', personType: 0 },
        { workUserName: '刘海涛', personType: '1' },
        { workUserName: '马志刚', personType: 1 },
      ],
      classNoName: '早班',
      drillingItem: first ? 'EmptyAndWater' : 'MustExplore',
      drillingAnomaly: first ? 1 : 0,
      encryptedDrilling: first ? '1' : 0,
      files,
      organizationFiles,
      technicalFile,
    }
  }
  // Runs `answer` once the plan is found, so the callbacks needn't deal with an unknown id.
  const answerOf = (call: Call, answer: (plan: Plan) => unknown) => {
    const plan = plans.find(({ id }) => id === call.param('id'))
    return plan ? done(answer(plan)) : refuse('没有找到该探水计划')
  }

  return {
    'GET /zizavizuv/api/checkplan': (call) => {
      const { query } = call
      // The status is filtered after `recordOf`, because the plan itself doesn't have one. An
      // empty value in the query leaves that filter out.
      const found = plans
        .filter(({ site }) => ['', String(site.roadway.id)].includes(query('tunnelId')))
        .filter(({ date }) => isWithin(date, query('startDate'), query('endDate')))
        .map((plan) => recordOf(plan, call))
        .filter(({ status }) => ['', status].includes(query('status')))
      return pageOf(call, found)
    },
    'GET /zizavizuv/api/checkplan/approving': (call) => {
      // Just the ids are taken from the approvals; filtering the plans by them keeps the order of
      // the plans.
      const waiting = approvals.waitingFor(call.user, 'plan').map(({ id }) => id)
      return done(plans.filter(({ id }) => waiting.includes(id)).map((plan) => recordOf(plan, call)))
    },
    'GET /zizavizuv/api/checkplan/getfiles/:id': (call) => answerOf(call, (plan) => filesOf(plan, call)),
    'GET /zizavizuv/api/checkplan/getAgreeLog/:id': (call) =>
      answerOf(call, (plan) => (['Approving', 'Approved'].includes(statusOf(plan)) ? briefingOf(plan) : null)),
    'GET /zizavizuv/api/checkplan/:id': (call) =>
      answerOf(call, (plan) => ({ ...recordOf(plan, call), details: holesOf(plan.site) })),
    'PUT /zizavizuv/api/checkplan/approved': approvals.decide(true),
    'PUT /zizavizuv/api/checkplan/refused': approvals.decide(false),
  }
}
