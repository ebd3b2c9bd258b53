import { daysBefore, daysOf, timeText } from '../../../clock'
import type { Mine, Person, World } from '../../../world'
import type { Group, Inspector } from './groups'
import type { Leaves } from './leaves'

export interface SignIn {
  inspector: Inspector
  group: Group
  /** "2026-03-04 08:12:00" */
  time: string
  locationName: string
  mineCode?: string
  mineName?: string
  underground: boolean
  /** What the inspector carries and where he goes, underground. */
  positioningCard?: string
  wellRoute?: string
}

const dayNumber = (day: string) => Math.floor(Date.parse(day) / 86_400_000)

/**
 * Where a group goes on a usual day, if it goes out at all. After ten days it comes back to the same mine, to see whether
 * what it found has been put right.
 */
export function mineOf(group: Group, groups: Group[], day: string): Mine | undefined {
  const turn = dayNumber(day) + groups.indexOf(group)
  return turn % 5 ? group.mines[turn % group.mines.length] : undefined
}

/** The last day before this one on which the first group went out. */
export const lastDayOut = (today: string) => daysBefore(today, dayNumber(today) % 5 === 1 ? 2 : 1)

/** Who signed in where: what is sent to this server, and before that what is usual. */
export function createSignIns(world: World, groups: Group[], leaves: Leaves) {
  const begun = world.today()
  const sent: SignIn[] = []

  function usual(group: Group, inspector: Inspector, place: number, day: string): SignIn[] {
    const mine = mineOf(group, groups, day)
    // Today, inspectors with an account sign in themselves. On earlier days one in seven is missing.
    const isMissing = day === begun ? inspector.id.startsWith('u') : (dayNumber(day) + 3 * place) % 7 === 0
    if (!mine || isMissing || leaves.on(day).some((leave) => leave.inspector === inspector)) return []
    const underground = place % 2 === 0
    const time = `${day} 08:${String(10 + 7 * place).padStart(2, '0')}:00`
    return [
      {
        inspector,
        group,
        // Before eight in the morning this time would still be to come.
        time: time < world.time() ? time : timeText(Date.parse(`${day}T00:00:00+08:00`)),
        locationName: mine.address,
        mineCode: mine.code,
        mineName: mine.name,
        underground,
        ...(underground && {
          positioningCard: `61${inspector.phone.slice(-4)}`,
          wellRoute: '副井—运输大巷—采煤工作面',
        }),
      },
    ]
  }

  /** The latest of an inspector first. */
  const on = (day: string, of = groups): SignIn[] => [
    ...sent.filter(({ time, group }) => time.startsWith(day) && of.includes(group)),
    ...(day > begun ? [] : of.flatMap((group) => group.members.flatMap((one, place) => usual(group, one, place, day)))),
  ]
  return {
    on,
    /** Day by day, up to today. */
    in: (month: string) =>
      daysOf(month)
        .filter((day) => day <= world.today())
        .flatMap((day) => on(day)),
    /** Whether it could be stored: only who is in a group signs in. */
    add(person: Person, signIn: Omit<SignIn, 'inspector' | 'group' | 'time'>) {
      const group = groups.find(({ members }) => members.some(({ id }) => id === person.id))
      const inspector = group?.members.find(({ id }) => id === person.id)
      if (group && inspector) sent.unshift({ ...signIn, inspector, group, time: world.time() })
      return Boolean(group)
    },
  }
}
export type SignIns = ReturnType<typeof createSignIns>
