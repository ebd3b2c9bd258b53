/*
 * Puts the leaves behind web addresses: it checks that an application is complete, picks the list
 * a person may see and flattens records for the client. Who may decide, and what a decision leads
 * to, is settled in leaves.
 */
import { ok, page, refuse, type Samples, type ServiceTable } from '../../../service'
import type { Application, Leave } from './leaves'
import type { Office } from './office'

/**
 * Takes out the inspector, group and decisions objects and puts just the two names in their place.
 */
const recordOf = ({ inspector, group, decisions, ...leave }: Leave) => ({
  ...leave,
  userName: inspector.name,
  deptName: group.name,
})

/** Applications for leave, and their approval. */
export const services = ({ leaves }: Office): ServiceTable => ({
  'POST /vx-slen-c/slenLeave/addSlenLeave': ({ user, body }) => {
    const { leaveType, cause, startTime, endTime } = body
    if (!leaveType || !cause || !startTime || !endTime) return refuse('请假信息不完整')
    return leaves.apply(user, body as unknown as Application)
  },
  // All of them: this page is never turned.
  'GET /vx-slen-c/slenLeave/slenLeavePage': ({ user, query }) => {
    // An empty filter matches everything, since every text includes the empty one.
    const own = leaves
      .of(user)
      .filter(
        ({ leaveType, cause }) => String(leaveType).includes(query('leaveType')) && cause.includes(query('cause')),
      )
    return ok({ records: own.map(recordOf), total: own.length })
  },
  'GET /vx-slen-c/slenLeave/getLeavepproveAPage': (call) => {
    // Type 1 lists what waits for this person's decision; another type lists what he has already
    // decided.
    const wanted = call.query('type') === '1' ? leaves.waitingFor(call.user) : leaves.decidedBy(call.user)
    return page(call, wanted.map(recordOf))
  },
  'GET /vx-slen-c/slenLeave/submiteLeave': ({ user, query }) =>
    leaves.decide(user, query('relevanceId'), query('type') === 'true'),
  'GET /vx-slen-c/slenLeave/:id': ({ param }) => {
    const leave = leaves.all().find(({ id }) => id === param('id'))
    return leave ? ok(recordOf(leave)) : refuse('没有找到该申请')
  },
})

export const samples: Samples = {
  '/slenc/attence/applicationDetail': { query: { type: '1' } },
  '/slenc/approve/detail': { query: { id: '901', type: '1', name: 'true' } },
}
