/*
 * Keeps applications for leave in memory and moves them through approval. A member's application
 * needs his group's leader and then the team leader; a group leader's own goes straight to the
 * team leader. The status tells whose turn it is, while the decisions list records the verdicts in
 * order, and stepsOf relies on that order to show the way. Only leave with the final approval
 * counts as absence elsewhere.
 */
import { daysBefore } from '../../../clock'
import { numbering, ok, refuse } from '../../../service'
import { type Person, people, type World } from '../../../world'
import type { Group, Inspector } from './groups'

/**
 * The first two values name who has to decide next; the other two are final, and mayDecide lets
 * nobody act on them.
 */
const FOR_LEADER = 1
const FOR_TEAM_LEADER = 2
const AGREED = 999
const REFUSED = 0

export interface Application {
  /** 1 personal, 2 ill, 3 going out, 4 work in the office. */
  leaveType: number
  startTime: string
  endTime: string
  durationTime?: number
  cause: string
  /** The pictures, as JSON text. */
  files?: string
}

/**
 * The length of decisions grows by one with each verdict, so its index is also the number of the
 * approval stage.
 */
export interface Leave extends Application {
  id: string
  inspector: Inspector
  group: Group
  createTime: string
  status: number
  decisions: { by: string; agrees: boolean; time: string }[]
}

/** Leave goes from the inspector to the leader of his group, and from there to the head of all groups. */
export function createLeaves(world: World, groups: Group[]) {
  const nextId = numbering(900)
  const day = world.today()
  const teamLeader = people.find(({ role = '' }) => role.includes('DUIZHANG'))

  function begin(group: Group, inspector: Inspector, application: Application, createTime: string): Leave {
    // A group leader skips the first stage, so he never approves his own leave.
    const status = inspector.leads ? FOR_TEAM_LEADER : FOR_LEADER
    return { id: nextId(), inspector, group, createTime, status, decisions: [], ...application }
  }
  function decide(leave: Leave, by: string, agrees: boolean, time: string) {
    leave.decisions.push({ by, agrees, time })
    // Agreement moves one stage on, from 1 to 2 and from 2 to 999. A refusal ends the way at
    // either stage.
    const passedOn = leave.status === FOR_LEADER ? FOR_TEAM_LEADER : AGREED
    leave.status = agrees ? passedOn : REFUSED
  }

  function sample(place: number, leaveType: number, cause: string, daysAgo: number, verdicts: boolean[]) {
    const [group] = groups
    const inspector = group?.members[place]
    // An empty list, so that spreading it below adds nothing when the group has no such member.
    if (!group || !inspector) return []
    const from = daysBefore(day, daysAgo)
    const times = { startTime: `${from} 08:00:00`, endTime: `${from} 18:00:00` }
    // Written the day before the leave, but never later than yesterday. With daysAgo 3 that is
    // four days ago; with -2, leave in two days, it is yesterday.
    const written = daysBefore(day, Math.max(daysAgo, 0) + 1)
    const leave = begin(group, inspector, { leaveType, cause, ...times, durationTime: 10 }, `${written} 16:20:00`)
    for (const agrees of verdicts) {
      // Looked up anew for every verdict, because the decision before it has moved the status on.
      const leader = leave.status === FOR_LEADER ? group.members.find(({ leads }) => leads) : teamLeader
      decide(leave, leader?.name ?? '', agrees, `${written} 17:05:00`)
    }
    return [leave]
  }
  let leaves = [
    ...sample(2, 1, '孩子家长会', -1, []),
    ...sample(1, 3, '到市局汇报工作', -2, [true]),
    ...sample(0, 4, '整理季度执法台账', -1, []),
    ...sample(4, 2, '感冒发烧，需就医', 0, [true, true]),
    ...sample(1, 1, '家中有事', 3, [true, true]),
    ...sample(2, 3, '参加安全培训', 5, [false]),
  ]

  // The first stage is bound to the leader of the applicant's own group, the second to the role
  // alone, whatever the group.
  const mayDecide = ({ id, role = '' }: Person, { status, group }: Leave) =>
    status === FOR_LEADER
      ? group.members.some((member) => member.leads && member.id === id)
      : status === FOR_TEAM_LEADER && role.includes('DUIZHANG')

  const granted = () => leaves.filter(({ status }) => status === AGREED)

  return {
    // A function and not the list itself, because apply replaces the list with a new one.
    all: () => leaves,
    of: (person: Person) => leaves.filter(({ inspector }) => inspector.id === person.id),
    waitingFor: (person: Person) => leaves.filter((leave) => mayDecide(person, leave)),
    // Goes by name, as that is what a decision records.
    decidedBy: ({ name }: Person) => leaves.filter(({ decisions }) => decisions.some(({ by }) => by === name)),
    granted,
    /** Granted leave that touches a day. */
    on: (wanted: string) =>
      granted().filter(({ startTime, endTime }) => startTime.slice(0, 10) <= wanted && wanted <= endTime.slice(0, 10)),

    apply(person: Person, application: Application) {
      const group = groups.find(({ members }) => members.some(({ id }) => id === person.id))
      const inspector = group?.members.find(({ id }) => id === person.id)
      if (!group || !inspector) return refuse('您不在五人小组中')
      // Written as a negation so that missing times are refused too: a comparison with undefined
      // is false. Equal times are refused as well.
      if (!(application.startTime < application.endTime)) return refuse('请假结束时间应晚于开始时间')
      // The newest application comes first, in the order the lists are shown.
      leaves = [begin(group, inspector, application, world.time()), ...leaves]
      return ok()
    },
    decide(person: Person, id: string, agrees: boolean) {
      const leave = leaves.find((other) => other.id === id)
      // One refusal covers both an unknown id and somebody else's turn. As a decision changes the
      // status, a second attempt by the same group leader ends here.
      if (!leave || !mayDecide(person, leave)) return refuse('该申请不在您的审批中')
      decide(leave, person.name, agrees, world.time())
      return ok()
    },

    /** The way of an application, with who still has to decide; nothing for an id that isn't one. */
    stepsOf(id: string) {
      const leave = leaves.find((other) => other.id === id)
      if (!leave) return undefined
      // Must match the start chosen in begin: for a leader, decisions[0] is the team leader's
      // verdict, for others that of the group leader.
      const stages = leave.inspector.leads ? ['队长审批'] : ['组长审批', '队长审批']
      return [
        {
          linkName: '提交申请',
          relevantPersonName: leave.inspector.name,
          approvalResult: '已提交',
          updateDate: leave.createTime,
        },
        ...stages.map((linkName, place) => {
          // A stage not yet decided, or never reached after a refusal, has no decision, and its
          // person, result and date stay undefined.
          const decision = leave.decisions[place]
          return {
            linkName,
            relevantPersonName: decision?.by,
            approvalResult: decision && (decision.agrees ? '同意' : '不同意'),
            updateDate: decision?.time,
          }
        }),
      ]
    },
  }
}
export type Leaves = ReturnType<typeof createLeaves>
