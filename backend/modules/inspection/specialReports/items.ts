import { daysBefore, monthsBefore } from '../../../clock'
import { conditionOf } from '../../../conditions'
import { numbering } from '../../../service'
import { type Mine, mines, type Person, people, type World } from '../../../world'
import { usualReports } from './usualReports'

/** What an authority can ask a mine to report on. */
export const reportNames: Record<string, string> = {
  1: '采掘情况',
  2: '火工品领销',
  3: '用工情况',
  4: '用电情况',
  5: '井下人员情况',
}
export const DIGGING = '1'
export const BLASTING = '2'
export const EMPLOYMENT = '3'
export const ELECTRICITY = '4'
export const UNDERGROUND = '5'
export const isMonthly = (code: string) => [EMPLOYMENT, ELECTRICITY].includes(code)

export const SAVED = 0
export const OPEN = 1
export const SUBMITTED = 2
export const REFUSED = 3
export const CONFIRMED = 999

/** Who reported and who verified it, with the times. */
export const unsigned = {
  createName: null as string | null,
  createTime: null as string | null,
  confirmName: null as string | null,
  confirmTime: null as string | null,
}

/** One report for one day or month of a mine: asked for, written, or both. */
export interface Item {
  id: string
  code: string
  mine: Mine
  period: string
  status: number
  /** The authority asked for it or has seen it, unlike what a mine only saved for itself. */
  known: boolean
  signature: typeof unsigned
  /** What the mine wrote; nothing where it has not answered. */
  report?: () => object
}

/** Who writes and takes back what a mine tells the authority. */
export const mayReport = ({ duty }: Person) => /矿长|调度员/.test(duty)

/** How far the newest reports of each kind have come; older ones are all confirmed. */
const course = [OPEN, SUBMITTED, REFUSED]
const OLDER = 9

/** What mines have filed on the day on which a server starts, by kind. The others are late. */
const filedToday: Record<string, Record<string, number>> = {
  53910102: { 1: CONFIRMED, 2: SUBMITTED, 3: CONFIRMED, 4: SUBMITTED, 5: CONFIRMED },
  53910201: { 1: SUBMITTED, 2: SUBMITTED, 3: CONFIRMED, 5: SUBMITTED },
  53910202: { 1: SUBMITTED, 2: SUBMITTED, 3: SUBMITTED, 4: SUBMITTED, 5: SUBMITTED },
  53910301: { 1: CONFIRMED, 2: CONFIRMED, 3: CONFIRMED, 4: CONFIRMED, 5: CONFIRMED },
}

/** What stands when a server starts: the newest first. */
export function sampleItems(world: World): Item[] {
  const nextId = numbering(700)
  const today = world.today()

  function sample(mine: Mine, code: string, status: number, place: number): Item {
    const monthly = isMonthly(code)
    // The people of a day are reported on the next.
    const delay = code === UNDERGROUND ? 1 : 0
    const period = monthly ? monthsBefore(today.slice(0, 7), place + 1) : daysBefore(today, place + 1 + delay)
    const reported = monthly ? daysBefore(`${monthsBefore(period, -1)}-01`, 1) : daysBefore(period, -delay)
    const reporter = people.filter((person) => person.org === mine.code && mayReport(person)).pop()
    const isVerified = status === REFUSED || status === CONFIRMED
    const isReported = isVerified || status === SUBMITTED
    return {
      id: nextId(),
      code,
      mine,
      period,
      status,
      known: status !== SAVED,
      signature: {
        ...unsigned,
        ...(isReported && { createName: reporter?.name, createTime: `${reported} 17:42:00` }),
        ...(isVerified && { confirmName: '何志强', confirmTime: `${reported} 19:05:00` }),
      },
      // A month that is open was reported and taken back, a day was only asked for.
      report: status === OPEN && !monthly ? undefined : () => usualReports[code]?.(world, mine, period) ?? {},
    }
  }

  /** The first mine has some of every status; the next ones have come further. */
  function statusesOf(mine: Mine, code: string) {
    if (world.large) return Array<number>(20).fill(SUBMITTED)
    const usual = [...course.slice(mines.indexOf(mine) % course.length), ...Array<number>(OLDER).fill(CONFIRMED)]
    return code === BLASTING ? [SAVED, ...usual] : usual
  }
  const before = mines
    .filter((mine) => conditionOf(mine).producing)
    .flatMap((mine) =>
      Object.keys(reportNames).flatMap((code) =>
        statusesOf(mine, code).map((status, place) => sample(mine, code, status, place)),
      ),
    )
  const now = world.time()
  const newest = mines.flatMap((mine) =>
    Object.entries(filedToday[mine.code] ?? {}).map(([code, status]) => {
      const item = sample(mine, code, status, -1)
      const { signature } = item
      return { ...item, signature: { ...signature, createTime: now, confirmTime: signature.confirmTime && now } }
    }),
  )
  return [...newest, ...before].sort((one, other) => other.period.localeCompare(one.period))
}
