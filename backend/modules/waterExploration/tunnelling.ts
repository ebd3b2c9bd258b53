/*
 * Serves reports of how far each face was driven in a shift, along with their approvals. The
 * reports are made once, newest first, and an approval is begun for each under the report's id.
 * The status isn't part of a report: `shown` adds it from `approvals` for each answer, so
 * decisions appear without touching the reports.
 */
import { daysBefore } from '../../clock'
import type { ServiceTable } from '../../service'
import type { World } from '../../world'
import { done, isWithin, pageOf, refuse } from './answers'
import type { Approvals } from './approvals'
import type { Site } from './plan'

const COUNT = 25
/**
 * So many of the newest reports start out waiting for a decision.
 */
const WAITING = 2
const shifts = ['早班', '中班', '夜班']

/** How far the faces of the explorations were driven, shift by shift. */
export function tunnellingServices(world: World, accounts: Site[], approvals: Approvals): ServiceTable {
  // The map keeps one entry per roadway id, in the order in which the accounts first name it.
  // Going by name would merge different roadways that share one.
  const faces = [...new Map(accounts.map(({ roadway }) => [roadway.id, roadway])).values()]
  /** Its approval begins the day after. */
  const daysSince = (index: number) => 2 + Math.floor(index / 3)
  // Three reports a day, the latest shift first. Index 4 is `jj-21`, three days ago in the middle
  // shift: 2.4 metres in the shift, 4.8 for the day so far, reported at 14:40.
  const reports = Array.from({ length: COUNT }, (_, index) => {
    // Faces take turns, which needs at least one account.
    const face = faces[index % faces.length] as Site['roadway']
    const day = daysBefore(world.today(), daysSince(index))
    const shift = 2 - (index % 3)
    const dutyFootage = 2.4 + (index % 4) / 5
    return {
      id: `jj-${COUNT - index}`,
      tunnelId: String(face.id),
      workName: face.name,
      workDate: day,
      workClassNumValue: shifts[shift],
      dutyFootage: dutyFootage.toFixed(1),
      accumulativeTotal: Number((dutyFootage * (shift + 1)).toFixed(1)),
      accumulatedFootage: 820 - 3 * index,
      reportUserName: '马德胜',
      reportTime: `${day} ${String(6 + 8 * shift).padStart(2, '0')}:40:00`,
    }
  })
  // The status goes by index: two wait, 5 is revoked, 6 refused and the rest approved. One day
  // less than the work day puts the approval on the day after, so work done two days ago was
  // handed in yesterday.
  for (const [index, { id }] of reports.entries()) {
    const status = index < WAITING ? 'Approving' : index === 5 ? 'Revoke' : index === 6 ? 'Refused' : 'Approved'
    const daysAgo = daysSince(index) - 1
    approvals.begin({ id, kind: 'tunnelling', status, by: '赵军', asked: ['李秀英', '王大勇'], daysAgo })
  }
  // Makes a copy, so the status of this moment doesn't stick to the report.
  const shown = (report: (typeof reports)[number]) => ({ ...report, status: approvals.of(report.id)?.status })

  return {
    'GET /zizavizuv/api/excavationReport': (call) => {
      const { query } = call
      // An empty `tunnelId` keeps all tunnels. The reports hold it as text, as the query does.
      const found = reports
        .filter(({ workDate }) => isWithin(workDate, query('startDate'), query('endDate')))
        .filter(({ tunnelId }) => ['', tunnelId].includes(query('tunnelId')))
      return pageOf(call, found.map(shown))
    },
    'GET /zizavizuv/api/manageAPP/getExcavationPending': ({ user }) => {
      const waiting = approvals.waitingFor(user, 'tunnelling').map(({ id }) => id)
      return done(reports.filter(({ id }) => waiting.includes(id)).map(shown))
    },
    'GET /zizavizuv/api/excavationReport/:id': ({ param }) => {
      const report = reports.find(({ id }) => id === param('id'))
      return report ? done(shown(report)) : refuse('没有找到该掘进汇报')
    },
    'PUT /zizavizuv/api/excavationReport/approved': approvals.decide(true),
    'PUT /zizavizuv/api/excavationReport/refused': approvals.decide(false),
    'GET /zizavizuv/api/tunneldesign/getTunnelsAll': () =>
      done(faces.map(({ id, name }) => ({ key: id, value: name }))),
  }
}
