import type { Person, World } from '../../../world'
import type { Inspections } from '../records'
import type { Road } from '../specialReports/road'
import { type Group, groupsOf } from './groups'
import { createLeaves } from './leaves'
import { finishedToday } from './mineDays'
import { createSignIns } from './signIns'
import { createVisits } from './visits'

/** All that the office of the inspectors counts. */
export function createOffice(world: World, inspections: Inspections, reports: Road) {
  const groups = groupsOf(world)
  const leaves = createLeaves(world, groups)
  const signIns = createSignIns(world, groups, leaves)
  const visits = createVisits(world, groups, inspections)

  /** The groups that were at a mine on a day. */
  function arrived(day: string) {
    const signed = signIns.on(day).filter(({ mineCode }) => mineCode)
    return new Set([...signed, ...visits.stays(day, day)].map(({ group }) => group))
  }

  /** What the home counts of today. */
  function counts(person: Person) {
    const today = signIns.on(world.today())
    const signed = new Set(today.map(({ inspector }) => inspector)).size
    const everybody = groups.flatMap(({ members }) => members).length
    return [
      { busiType: 'P_BTN_ATTEND_APPROVE', num: leaves.waitingFor(person).length },
      { busiType: 'P_BTN_SIGN_OR_NOT', num: signed, noneNum: everybody - signed },
      { busiType: 'P_BTN_ARRIVE_MINE_GROUP', num: arrived(world.today()).size },
      { busiType: 'P_BTN_SPECIAL_REPORT_MINE', num: finishedToday(world, reports) },
    ]
  }

  return {
    world,
    groups,
    leaves,
    signIns,
    counts,
    /** On how many days of this month somebody has signed in. */
    daysSigned({ id }: Person) {
      const own = signIns.in(world.today().slice(0, 7)).filter(({ inspector }) => inspector.id === id)
      return new Set(own.map(({ time }) => time.slice(0, 10))).size
    },
    arrived,
    ...visits,
    /** The mines' special reports. */
    reports,
    /** Whom a person counts: his own group, or all of them for those above the groups. */
    groupsOf(person: Person): Group[] {
      const own = groups.filter(({ members }) => members.some(({ id }) => id === person.id))
      return own.length ? own : groups
    },
  }
}
export type Office = ReturnType<typeof createOffice>
