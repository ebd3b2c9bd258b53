/*
 * Serves the approval of finished explorations: the list waiting for a user, one record in detail,
 * and the decisions. Creating the services first enters the begun approvals into the shared
 * Approvals store, which from then on holds their state. Sites and approvals are joined solely by
 * the id that acceptanceId builds from a drainId, so both sides must use that function.
 */
import type { ServiceTable } from '../../service'
import { done, isWithin, pageOf, refuse } from './answers'
import type { Approvals } from './approvals'
import type { Site } from './plan'

/** What the acceptance of an exploration is known by. */
export const acceptanceId = ({ drainId }: Pick<Site, 'drainId'>) => `ys-${drainId}`

/** The explorations whose acceptance goes through an approval. */
const begun = [
  { drainId: 'tz-7', status: 'Approving', by: '赵军', asked: ['李秀英', '王大勇'], daysAgo: 2 },
  { drainId: 'tz-5', status: 'Approving', by: '孙丽', asked: ['王大勇'], daysAgo: 5 },
  { drainId: 'tz-21', status: 'Revoke', by: '赵军', asked: ['王大勇'], daysAgo: 8 },
] as const

/**
 * The status is read from the store at each call, so a decision shows at once. Holes are numbered
 * from 1 by their order in the site. Roadway 3 at mileage 120 gives the number YS-3-120.
 */
const recordOf = (site: Site, approvals: Approvals) => ({
  id: acceptanceId(site),
  workName: site.roadway.name,
  status: approvals.of(acceptanceId(site))?.status,
  addAcceptance: 1,
  surveyWaterPosition: `${site.mileage}米`,
  number: `YS-${site.roadway.id}-${site.mileage}`,
  surveyWaterDate: site.startTime,
  checkClassNumValue: '早班',
  drillMonitorName: '马长林',
  tfsMonitorName: '张建军',
  geologicalSection: '高志远',
  safeMonitorName: '刘海涛',
  drillingSituation: '各孔均钻至设计深度，孔内无水、无瓦斯异常。退钻后已按要求封孔，孔口无渗水。',
  drainId: site.drainId,
  acceptanceChecks: site.holes.map(({ azimuth, dip, reportdepth }, index) => ({
    holeNo: index + 1,
    holeAzimuth: azimuth,
    holeObliquity: dip,
    holeDiam: 75,
    holeDistance: reportdepth,
    casingDiam: 108,
    casingLength: 6,
  })),
})

export function acceptanceServices(accounts: Site[], approvals: Approvals): ServiceTable {
  // The list of those asked is copied because begun is read-only, while an approval takes an
  // ordinary array.
  for (const approval of begun)
    approvals.begin({ ...approval, id: acceptanceId(approval), kind: 'acceptance', asked: [...approval.asked] })
  const accountOf = (id: string) => accounts.find((site) => acceptanceId(site) === id)

  return {
    'GET /zizavizuv/api/manageAPP/getAcceptancePending': (call) => {
      const { query, user } = call
      // An approval whose site is not among the accounts is dropped here. The first entry of the
      // flow belongs to whoever started it, so its time is the time of initiation.
      const waiting = approvals.waitingFor(user, 'acceptance').flatMap(({ id, by, flow }) => {
        const site = accountOf(id)
        return site ? { id, by, site, begunAt: flow[0]?.[0]?.approvedTime } : []
      })
      // Despite its name, workName carries a roadway id; an empty one selects all.
      const found = waiting
        .filter(({ site }) => ['', String(site.roadway.id)].includes(query('workName')))
        .filter(({ site }) => isWithin(site.startTime, query('startTime'), query('endTime')))
        .map(({ id, by, site, begunAt }) => ({
          approveId: id,
          workName: site.roadway.name,
          surveyWaterMileage: site.mileage,
          surveyWaterDate: site.startTime,
          holeNumber: site.holes.map((_, index) => index + 1).join('、'),
          userName: by,
          initiationTime: begunAt,
        }))
      return pageOf(call, found)
    },
    'GET /zizavizuv/api/acceptanceapprove/:id': ({ param }) => {
      // Both the approval and the site must exist, so an exploration without an approval is
      // refused.
      const site = approvals.of(param('id')) && accountOf(param('id'))
      return site ? done(recordOf(site, approvals)) : refuse('没有找到该验收记录')
    },
    'PUT /zizavizuv/api/acceptanceapprove/approved': approvals.decide(true),
    'PUT /zizavizuv/api/acceptanceapprove/refused': approvals.decide(false),
  }
}
