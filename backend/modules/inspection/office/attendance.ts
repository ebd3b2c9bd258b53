/*
 * Tells who worked, who was on leave and who hasn't signed in, for a day or a month, by group,
 * organisation or person. Sign-ins and leaves come from the office. For the statistics they are
 * merged into a set of categories per inspector, which feeds both the totals and the lists of
 * names, so the two agree. The overviews of sign-ins skip that step and match members with the
 * day's sign-ins directly. Nothing is stored or changed here.
 */
import { daysOf, dayText } from '../../../clock'
import { type Call, ok, type Samples, type ServiceTable } from '../../../service'
import type { Group, Inspector } from './groups'
import type { Leave } from './leaves'
import type { Office } from './office'
import { lastDayOut, type SignIn } from './signIns'

/**
 * Work shares one range of numbers with the leave types, which take 1 to 4, so it must stay
 * different from them.
 */
const NORMAL = 5
/**
 * The keys become fields of the answer, and the numbers are what the lists of persons accept as
 * type.
 */
const counters = { normal: NORMAL, personalAffairs: 1, sickLeave: 2, goOut: 3, interior: 4 }

/** Who is where, by day and by month. */
export function services({ groupsOf, groups, signIns, leaves, world }: Office): ServiceTable {
  /**
   * What each did on some days, every kind once. Leave comes before work: who is away for a part of a day doesn't count
   * twice.
   */
  function categoriesOn(days: string[]) {
    // Keyed by the inspector object itself, so the groups, sign-ins and leaves must hold the same
    // objects; a copy with an equal id wouldn't be found.
    const all = new Map<Inspector, Set<number>>()
    for (const day of days) {
      const away = leaves.on(day).map(({ inspector, leaveType }) => [inspector, Number(leaveType)] as const)
      const atWork = signIns.on(day).map(({ inspector }) => [inspector, NORMAL] as const)
      // A Map keeps the last value given for a key, so the order of the spreads decides: who
      // signed in and has leave of type 2 on the same day gets 2 alone. Swapping them would let
      // work win.
      for (const [inspector, type] of new Map([...atWork, ...away])) {
        // Days add up in the set: work on two days and sick leave on a third give 5 and 2.
        all.set(inspector, (all.get(inspector) ?? new Set()).add(type))
      }
    }
    return all
  }
  // A month ends at today, so leave granted for later days isn't counted yet. Comparing the texts
  // works because year, month and day have fixed widths.
  const daysAsked = (time: string, isMonth: boolean) =>
    isMonth ? daysOf(time.slice(0, 7)).filter((day) => day <= world.today()) : [time]

  const membersOf = (list: Group[]) => list.flatMap((group) => group.members.map((inspector) => ({ inspector, group })))
  // Makes the handler for a month or for a day. Who has no category in that time is left out, and
  // an empty name or type doesn't narrow the list.
  const personsIn =
    (isMonth: boolean) =>
    ({ user, query }: Call) => {
      const categories = categoriesOn(daysAsked(query('time'), isMonth))
      const found = membersOf(groupsOf(user)).filter(({ inspector }) => {
        const own = categories.get(inspector)
        return inspector.name.includes(query('name')) && own && (!query('type') || own.has(Number(query('type'))))
      })
      return ok(
        found.map(({ inspector, group }) => ({ userId: inspector.id, userName: inspector.name, deptName: group.name })),
      )
    }

  const signInOf = ({ inspector, time, locationName }: SignIn) => ({
    userName: inspector.name,
    createTime: time,
    clockInTime: time,
    locationName,
  })
  // Reads the day's sign-ins once for all the groups it is then applied to. A member without any
  // keeps an empty list, by which countSigned knows the unsigned.
  function membersOn(day: string) {
    const all = signIns.on(day)
    return ({ members, name }: Group) => ({
      deptName: name,
      userClockInfo: members.map((member) => ({
        userName: member.name,
        userClockIns: all.filter(({ inspector }) => inspector === member).map(signInOf),
      })),
    })
  }
  // Counts persons, not sign-ins: members with 2, 0 and 1 sign-ins give 3 in all, 2 signed and 1
  // unsigned.
  function countSigned(departments: ReturnType<ReturnType<typeof membersOn>>[]) {
    const persons = departments.flatMap(({ userClockInfo }) => userClockInfo)
    const signed = persons.filter(({ userClockIns }) => userClockIns.length).length
    return { all: persons.length, signed, unsigned: persons.length - signed }
  }

  return {
    'GET /vx-slen-c/slenClockIn/getteamSlenClockInfo': ({ user, query }) =>
      ok(
        groupsOf(user)
          .map(membersOn(query('date')))
          .flatMap(({ userClockInfo }) => userClockInfo),
      ),
    'GET /vx-slen-c/slenClockIn/getTeamSlenClockInfoForJuZhang': ({ query }) => {
      const departmentOf = membersOn(query('date'))
      // Goes through all groups, whoever asks. The Set leaves each organisation once, in the order
      // of its first group.
      const organisations = [...new Set(groups.map(({ organisation }) => organisation))].map((organisation) => {
        const deptUserDtos = groups.filter((group) => group.organisation === organisation).map(departmentOf)
        const { signed, unsigned } = countSigned(deptUserDtos)
        return { orgName: organisation.name, hasClockInNum: signed, noClockInNum: unsigned, deptUserDtos }
      })
      const { all, signed, unsigned } = countSigned(organisations.flatMap(({ deptUserDtos }) => deptUserDtos))
      return ok({ totalClockIn: all, hasClockIn: signed, noClockIn: unsigned, clockInOrgDeptUsers: organisations })
    },

    'GET /vx-slen-c/slenLeave/slenLeaveCalculate': ({ user, query }) => {
      const members = membersOf(groupsOf(user))
      // Type "2" asks for a month; with anything else the time is taken as a single day.
      const categories = categoriesOn(daysAsked(query('time'), query('type') === '2'))
      // Over a month a person can fall under several counters, so they may add up to more than
      // allCount: somebody who worked and was ill on another day counts in normal and in
      // sickLeave.
      const count = (type: number) => members.filter(({ inspector }) => categories.get(inspector)?.has(type)).length
      const counts = Object.entries(counters).map(([counter, type]) => [counter, count(type)])
      return ok({ allCount: members.length, ...Object.fromEntries(counts) })
    },
    'GET /vx-slen-c/slenLeave/slenLeaveMonth': personsIn(true),
    'GET /vx-slen-c/slenLeave/slenLeaveDay': personsIn(false),
    'GET /vx-slen-c/slenLeave/slenLeavePerson': ({ query }) => {
      // One screen asks for "2026-3-01".
      const [year = '', number = ''] = query('time').split('-')
      // Padding turns "2026-3-01" into "2026-03", which can match the start of a stored time; the
      // day is dropped.
      const month = `${year}-${number.padStart(2, '0')}`
      const isOwn = ({ inspector }: SignIn | Leave) => inspector.id === query('userId')
      // Leave is listed under the month it starts in: from 30 March to 2 April it shows in March
      // alone.
      return ok({
        slenClockInList: signIns
          .in(month)
          .filter(isOwn)
          .map(({ time, locationName }) => ({ clockInDate: time.slice(0, 10), clockInTime: time, locationName })),
        slenLeaveList: leaves
          .granted()
          .filter((leave) => isOwn(leave) && leave.startTime.startsWith(month))
          .map(({ startTime, leaveType }) => ({ startTime, leaveType })),
      })
    },
  }
}

/**
 * Worked out once as the module loads, so all the samples point at the same day.
 */
const lastDay = lastDayOut(dayText(Date.now()))
/**
 * The month goes into its sample without the leading zero, "03" as "3".
 */
const [year = '', month = ''] = lastDay.split('-')

export const samples: Samples = {
  '/slenc/signIn/statistics': { query: { type: 'tongji', date: lastDay } },
  '/slenc/attence/statisticMonthInfo': { query: { type: '5', date: lastDay } },
  '/slenc/attence/attenceMonthItem': { query: { id: 'u3', year, month: String(Number(month)), name: '何志强' } },
  '/slenc/attence/attenceList': { query: { date: lastDay } },
}
