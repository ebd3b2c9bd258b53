import { daysBefore } from '../../../clock'
import { type Mine, mines, type World } from '../../../world'
import type { Inspections, Past } from '../records'
import type { Group } from './groups'
import { mineOf } from './signIns'

/** A danger that a group found at a mine. */
export interface Problem {
  group: Group
  mine: Mine
  serious: boolean
  /** When it was found. */
  time: string
  /** The number of the writ that names it. */
  code: string
  content: string
  state: 'open' | 'waiting' | 'refused' | 'accepted'
  /** When inspectors came back for it, and what they said. */
  reviewed?: string
  opinion?: string
}

/** One group at one mine on one day. */
export interface Visit {
  day: string
  group: Group
  mine: Mine
  /** The number of its writ. */
  code: string
  /** The mine has read the writs. */
  confirmed: boolean
  found: Problem[]
}

/** All that a group did at a mine on one day: what it found there, and what it came back for. */
export interface Stay extends Pick<Visit, 'day' | 'group' | 'mine' | 'found'> {
  reviewed: Problem[]
}

/** After so many days a group comes back; a little earlier the mine has put things right. */
const RETURN = 10
const PUT_RIGHT = 6

/** For so long the groups have been going out. */
const YEARS = 3

const contents = [
  '回风巷瓦斯传感器悬挂位置不符合规定',
  '3 号开关失爆',
  '采煤工作面安全出口高度不足',
  '局部通风机未实现风电闭锁',
  '掘进工作面综合防尘设施损坏',
  '矿领导带班下井记录不全',
]

/** How serious they are, and how far they have come. */
export function countProblems(problems: Problem[]) {
  const count = (isCounted: (problem: Problem) => boolean) => problems.filter(isCounted).length
  return {
    seriousAccidentNum: count(({ serious }) => serious),
    normalAccidentNum: count(({ serious }) => !serious),
    findAccidentNum: problems.length,
    confirmAccidentNum: count(({ state }) => state === 'accepted'),
    waitConfirmAccidentNum: count(({ state }) => state === 'waiting'),
    unDealAccidentNum: count(({ state }) => state === 'open' || state === 'refused'),
  }
}

const within = (moment: string | undefined, from: string, to: string) =>
  moment !== undefined && moment.slice(0, 10) >= from && moment.slice(0, 10) <= to

/** What all groups have inspected and found: the records on this server, and for other days and groups what is usual. */
export function createVisits(world: World, groups: Group[], inspections: Inspections) {
  const begun = world.today()
  const founded = daysBefore(begun, YEARS * 365)
  const [own] = groups

  function usual(day: string): Visit[] {
    const date = Date.parse(day) / 86_400_000
    const age = Date.parse(begun) / 86_400_000 - date
    const outcome: Pick<Problem, 'state' | 'reviewed' | 'opinion'> =
      age >= RETURN
        ? { state: 'accepted', reviewed: `${daysBefore(day, -RETURN)} 11:00:00`, opinion: '已按要求整改，同意销号' }
        : { state: age >= PUT_RIGHT ? 'waiting' : 'open' }
    const number = `（安川）应急责改〔${day.slice(0, 4)}〕${day.slice(5).replace('-', '')}`

    return groups.flatMap((group, place) => {
      const mine = mineOf(group, groups, day)
      const seed = date + place
      // A county's group stays at a mine for some days, and inspects it on one of them.
      const isDue = group === own ? day !== begun : seed % 3 === 0
      if (!mine || !isDue) return []
      const code = `${number}${place + 1}号`
      const found = Array.from(
        { length: seed % 4 },
        (_, index): Problem => ({
          group,
          mine,
          serious: (seed + index) % 9 === 0,
          time: `${day} 10:${15 + 9 * index}:00`,
          code,
          content: contents[(seed + index) % contents.length] ?? '',
          ...outcome,
        }),
      )
      return { day, group, mine, code, confirmed: true, found }
    })
  }

  /** From the records that inspectors write in the app. */
  const recorded = (): Visit[] =>
    inspections.findings().flatMap(({ mineCode, startDate, planPersonList, code, isConfirmed, dangers, opinion }) => {
      const mine = mines.find((other) => other.code === mineCode)
      const group = groups.find(({ members }) =>
        planPersonList.some(({ userId }) => members.some(({ id }) => id === userId)),
      )
      if (!mine || !group) return []
      const found = dangers.map(
        ({ hiddenTrouble, accidentContent, state, reexamineTime, remark }): Problem => ({
          group,
          mine,
          serious: hiddenTrouble === '1',
          time: startDate,
          code,
          content: accidentContent,
          state: state as Problem['state'],
          reviewed: reexamineTime,
          opinion: reexamineTime && String(opinion ?? remark ?? ''),
        }),
      )
      return [{ day: startDate.slice(0, 10), group, mine, code, confirmed: isConfirmed, found }]
    })

  const known = new Map<string, Visit[]>()
  /** Kept, since a year of hundreds of groups is asked for several times in a row. */
  function usualOn(day: string) {
    const visits = known.get(day) ?? usual(day)
    known.set(day, visits)
    return visits
  }

  function earlier(from: string, to: string) {
    const days: string[] = []
    const start = from > founded ? from : founded
    for (let day = to < begun ? to : begun; day >= start; day = daysBefore(day, 1)) days.push(day)
    return days.flatMap(usualOn)
  }
  /** Every visit of some days, the latest first. */
  const visits = (from: string, to: string) => [
    ...recorded().filter(({ day }) => within(day, from, to)),
    ...earlier(from, to),
  ]
  const problemsOf = (found: Visit[]) => found.flatMap((visit) => visit.found)
  /** After so many days every problem is solved. Older visits needn't be searched. */
  const LONGEST = 60

  return {
    visits,
    found: (from: string, to: string) => problemsOf(visits(from, to)),
    reviewed: (from: string, to: string) =>
      problemsOf(visits(daysBefore(from, LONGEST), to)).filter(({ reviewed }) => within(reviewed, from, to)),
    stays(from: string, to: string) {
      const all = new Map<string, Stay>()
      function stayOf(day: string, { group, mine }: Pick<Problem, 'group' | 'mine'>) {
        const key = `${day} ${group.id} ${mine.code}`
        const stay = all.get(key) ?? { day, group, mine, found: [], reviewed: [] }
        all.set(key, stay)
        return stay
      }
      for (const visit of visits(daysBefore(from, LONGEST), to)) {
        if (visit.day >= from) stayOf(visit.day, visit).found.push(...visit.found)
        for (const problem of visit.found) {
          const back = problem.reviewed?.slice(0, 10) ?? ''
          if (back >= from && back <= to) stayOf(back, problem).reviewed.push(problem)
        }
      }
      return [...all.values()]
    },
    /** What a group did on these days or came back for, without what is on record. */
    past: (groupId: string, from: string, to: string): Past[] =>
      earlier(from && daysBefore(from, LONGEST), to)
        .filter(({ group }) => group.id === groupId)
        .map(({ day, group, mine, code, found }) => ({
          id: `${day}-${groupId}`,
          groupId,
          mine,
          day,
          members: group.members,
          code,
          found: found.map(({ content, serious }) => ({
            accidentContent: content,
            hiddenTrouble: serious ? '1' : '0',
          })),
          reviewed: found[0]?.reviewed,
          opinion: found[0]?.opinion,
        })),
    /** What a mine had still to put right at the end of a day. */
    openAt: (mineCode: string, day: string) =>
      problemsOf(visits(daysBefore(day, LONGEST), day)).filter(
        ({ mine, state, reviewed = '' }) =>
          mine.code === mineCode && !(state === 'accepted' && reviewed.slice(0, 10) <= day),
      ),
  }
}
export type Visits = ReturnType<typeof createVisits>
