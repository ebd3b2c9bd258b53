/*
 * Keeps every approval in one Map and moves it through its flow. The other modules call begin to
 * enter a record, waitingFor to list what a user must decide, and decide to obtain a handler for
 * agreeing or refusing. flowOf lays out the entries when a record begins; decide then changes the
 * entries and the record's status in place, so lists and flows read afterwards agree. The store
 * lives in memory within createApprovals.
 */
import { timeText } from '../../clock'
import type { Call, ServiceTable } from '../../service'
import { type Person, people, type World } from '../../world'
import { done, refuse } from './answers'

type Status = 'NoApproved' | 'Approving' | 'Approved' | 'Refused' | 'Revoke' | 'AlterDesign' | 'Uploaded'

interface Entry {
  userId: string
  userName: string
  approvalOrder: number
  displayOrder: number
  approvedStatus: Status
  approvedTime: string
  approvalReason: string
}

export interface Begun {
  /** The id of the record that is to be approved. */
  id: string
  /**
   * Separates the waiting lists of the modules. A designChange is also exempt from the password
   * that decide asks for.
   */
  kind: 'design' | 'designChange' | 'plan' | 'acceptance' | 'transfer' | 'notice' | 'tunnelling'
  status: Status
  by: string
  /** The people who are asked one after another. If the record waits, the last of them has still to decide. */
  asked: string[]
  daysAgo: number
  /** Which design a change belongs to. */
  designId?: string
}
/**
 * The outer list of the flow holds the steps in order, the inner one the entries of a step. flowOf
 * puts a single entry in each.
 */
export interface Approval extends Begun {
  flow: Entry[][]
}

/** The service knows its users by numbers of its own. */
export const userIdOf = ({ id }: Person) => `ts-${id}`

/** Who has to type a password of his own to decide. */
const approvalPasswords = new Map([['王大勇', 'Tanshui2026']])
/**
 * An empty result means that the person decides without a password.
 */
export const approvalPasswordOf = (name: string) => approvalPasswords.get(name) ?? ''

const DAY = 86_400_000
const waits = ({ approvedStatus }: Entry) => ['Approving', 'AlterDesign'].includes(approvedStatus)

function flowOf({ status, by, asked, daysAgo }: Begun, now: number): Entry[][] {
  const names = [by, ...asked]
  const last = names.length - 1
  // Derives each step from the record's status. With two people asked, Approving gives Approved,
  // Approved, Approving; Revoke gives Revoke, NoApproved, NoApproved; Uploaded marks all as
  // Approved.
  function statusAt(place: number): Status {
    if (status === 'Revoke') return place ? 'NoApproved' : 'Revoke'
    if (status === 'NoApproved') return 'NoApproved'
    return place === last && status !== 'Uploaded' ? status : 'Approved'
  }
  return names.map((name, place) => {
    const person = people.find((other) => other.name === name)
    const approvedStatus = statusAt(place)
    // Undecided entries carry no time. The others are set an hour apart from the start: daysAgo 2
    // at place 1 lies 47 hours back.
    const isOpen = ['NoApproved', 'Approving', 'AlterDesign'].includes(approvedStatus)
    return [
      {
        userId: person ? userIdOf(person) : '',
        userName: name,
        approvalOrder: place,
        displayOrder: place,
        approvedStatus,
        approvedTime: isOpen ? '' : timeText(now - daysAgo * DAY + place * 3_600_000),
        approvalReason: approvedStatus === 'Refused' ? '钻孔布置不能覆盖巷道左帮，请补充' : '',
      },
    ]
  })
}

/** Who has to decide on what: the one list behind records, their flows, and all counts. */
export function createApprovals(world: World) {
  const approvals = new Map<string, Approval>()
  // Both the record and the user's entry must be waiting, so a settled record is open to nobody.
  // waitingFor and decide share this test, and so a user can decide exactly what he is shown.
  const openEntry = ({ status, flow }: Approval, user: Person) =>
    ['Approving', 'AlterDesign'].includes(status)
      ? flow.flat().find((entry) => waits(entry) && entry.userId === userIdOf(user))
      : undefined

  return {
    begin(begun: Begun) {
      // Beginning an id again replaces the earlier approval together with its flow.
      approvals.set(begun.id, { ...begun, flow: flowOf(begun, Number(world.now())) })
    },
    of: (id: string) => approvals.get(id),
    waitingFor: (user: Person, kind: Begun['kind']) =>
      [...approvals.values()].filter((approval) => approval.kind === kind && openEntry(approval, user)),

    /** The last one who agrees decides; any refusal does. */
    decide: (agrees: boolean) => (call: Call) => {
      const { id = '', reason = '', password } = call.body
      const approval = approvals.get(String(id))
      const entry = approval && openEntry(approval, call.user)
      if (!approval || !entry) return refuse('该记录不在您的审批中')
      // Checked before anything changes, so a wrong password leaves entry and record as they were.
      const own = approvalPasswordOf(call.user.name)
      if (own && approval.kind !== 'designChange' && password !== own) return refuse('密码错误')
      Object.assign(entry, {
        approvedStatus: agrees ? 'Approved' : 'Refused',
        approvedTime: world.time(),
        approvalReason: reason,
      })
      // Looked up after the entry is updated. If a NoApproved entry remains, it becomes the open
      // one and the record keeps waiting. In a waiting record laid out by flowOf the open entry is
      // the last, so agreeing settles it at once.
      const next = approval.flow.flat().find(({ approvedStatus }) => approvedStatus === 'NoApproved')
      if (!agrees) approval.status = 'Refused'
      else if (next) next.approvedStatus = 'Approving'
      else approval.status = 'Approved'
      return done()
    },
  }
}
export type Approvals = ReturnType<typeof createApprovals>

/**
 * The first route returns only the entries still waiting, the next two the whole flow by step; an
 * unknown id gives an empty list.
 */
export const approvalServices = (approvals: Approvals): ServiceTable => ({
  'GET /cpds-approving/api/approving/approving/:id': ({ param }) =>
    done((approvals.of(param('id'))?.flow ?? []).flat().filter(waits)),
  'GET /cpds-approving/api/approving/:id': ({ param }) => done(approvals.of(param('id'))?.flow ?? []),
  'GET /zizavizuv/api/workflow/getByDataId': ({ query }) => done(approvals.of(query('dataId'))?.flow ?? []),
  'PUT /cpds-approving/api/approving/approved': approvals.decide(true),
  'PUT /cpds-approving/api/approving/refused': approvals.decide(false),
  'GET /cpds-approving/api/userConfig/pass/:userId': ({ param }) => {
    // Tells only whether the user needs a password, not what it is. An unknown user gives false.
    const person = people.find((other) => userIdOf(other) === param('userId'))
    return done(Boolean(person && approvalPasswordOf(person.name)))
  },
})
