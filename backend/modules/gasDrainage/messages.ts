/*
 * Serves the messages and warnings of each user, and remembers what he has read or removed. The
 * messages themselves are built once from the faces and never change; two sets of keys record what
 * users did with them. Every list and count goes through shown, which drops removed rows and adds
 * the read mark, so pages and counts agree. The marks last as long as the service table does.
 */
import { timeText } from '../../clock'
import { type Call, ok, pageOf, type ServiceTable } from '../../service'
import type { Person, World } from '../../world'
import { done } from './answers'
import type { Decisions } from './approvals'
import type { Face } from './faces'

const HOUR = 3_600_000

/** Where each kind of record is decided on. */
const approvals: [name: string, address: string][] = [
  ['钻孔设计', '/ts/drillMessage?id=1'],
  ['钻孔设计变更', '/ts/drillAlertMessage?id=1'],
  ['施工措施', '/ts/constrMessage?id=1'],
  ['施工措施变更', '/ts/constrAlertMessage?id=1'],
  ['作业计划', '/ts/taskPlanMessage?id=1'],
  ['作业计划变更', '/ts/taskPlanAlterMessage?id=1'],
  ['钻孔验收', '/ts/holeCheckMessage?id=1001'],
]

export function messageServices(world: World, faces: Face[], { isApprover }: Decisions): ServiceTable {
  const hoursAgo = (hours: number) => timeText(Number(world.now()) - hours * HOUR)
  const sender = { sendName: '赵军', deptName: '通风科' }

  // The prefix t, like the s of the requests, keeps ids apart from the plain numbers of the
  // warnings, since all share the same two sets.
  const notices = faces.map(({ id, name }, index) => ({
    id: `t${id}`,
    content: `${name}今日钻孔任务已下达，请查看`,
    title: '钻孔任务',
    ...sender,
    receiveTime: hoursAgo(10 + 3 * index),
    sendTime: hoursAgo(10 + 3 * index),
    // A notice may ask for nothing.
    mobileUrl: index ? `/drillTask/details?id=${id}` : '',
  }))
  // They name the first face because the records that wait belong to it.
  const requests = approvals.map(([name, mobileUrl], index) => ({
    id: `s${index + 1}`,
    content: `${faces[0]?.name}${name}等待您审批`,
    title: `${name}审批`,
    ...sender,
    receiveTime: hoursAgo(index + 1),
    sendTime: hoursAgo(index + 1),
    mobileUrl,
  }))
  // Requests are 1 to 7 hours old and notices 10 or more, so this order puts the newest first.
  // Requests stay listed after the decision.
  const messagesOf = (user: Person) => (isApprover(user) ? [...requests, ...notices] : notices)
  const warnings = faces.map(({ id, name }, index) => ({
    id: Number(id),
    content: `${name}计划探水时间已过，仍未探水`,
    receiveTime: hoursAgo(2 + 5 * index),
    startTime: hoursAgo(3 + 5 * index),
  }))

  /** What each person has read and removed, by the keys below. */
  const [read, removed] = [new Set<string>(), new Set<string>()]
  // The user's id is part of the key, so one person's reading leaves a message unread for the
  // others. As text, the number 1 and a '1' from the address give the same key.
  const keyOf = ({ user }: Call, id: string | number) => `${user.id} ${id}`
  // Copies each row, so the shared messages never carry one user's mark.
  const shown = <Row extends { id: string | number }>(call: Call, rows: Row[]) =>
    rows
      .filter(({ id }) => !removed.has(keyOf(call, id)))
      .map((row) => ({ ...row, readMc: read.has(keyOf(call, row.id)) ? '1' : '0' }))
  const unread = (rows: { readMc: string }[]) => rows.filter(({ readMc }) => readMc === '0').length
  // Makes the handler that adds the id found by idIn to one of the sets. Marking twice changes
  // nothing, and an id is not checked against the messages.
  const mark = (marked: Set<string>, idIn: (call: Call) => string) => (call: Call) => {
    marked.add(keyOf(call, idIn(call)))
    return done()
  }

  // An empty readMc lets all messages through, while '0' or '1' must match. The count of messages
  // is sent as text, that of warnings as a number.
  return {
    'GET /admin/normalMessage/page': (call) =>
      ok(
        pageOf(
          call,
          shown(call, messagesOf(call.user)).filter(({ readMc }) => ['', readMc].includes(call.query('readMc'))),
        ),
      ),
    'GET /admin/normalMessage/count': (call) => ok(String(unread(shown(call, messagesOf(call.user))))),
    'PUT /admin/normalMessage/read': mark(read, ({ query }) => query('id')),
    'DELETE /admin/normalMessage/:id': mark(removed, ({ param }) => param('id')),

    'GET /admin/warnMessage/queryPage': (call) => {
      const needHandle = call.query('needHandle')
      const rows = shown(call, warnings)
      // The sense is reversed here: needHandle '1' keeps rows with readMc '0', and '0' keeps those
      // already handled. An empty value keeps all.
      return ok(pageOf(call, needHandle ? rows.filter(({ readMc }) => readMc !== needHandle) : rows))
    },
    'GET /admin/warnMessage/count': (call) => ok(unread(shown(call, warnings))),
    'GET /admin/messageWarn/handle': mark(read, ({ query }) => query('id')),
    'DELETE /admin/warnMessage/:id': mark(removed, ({ param }) => param('id')),
  }
}
