import { mines, type World } from '../../../world'
import { CONFIRMED, type Item, reportNames } from '../specialReports/items'
import { isReported, isToWrite, type Road } from '../specialReports/road'
import { countiesOf, type Organisation } from './groups'

/** How far a mine has come with its reports on one day. */
export interface MineDay {
  county: Organisation
  code: string
  name: string
  /** Whether it has ever been asked for a report. */
  registered: boolean
  items: Item[]
}

const kinds = Object.keys(reportNames)
export const isConfirmed = ({ status }: Item) => status === CONFIRMED
export const isFinished = ({ items }: MineDay) => items.filter(isReported).length === kinds.length
export const isAllConfirmed = ({ items }: MineDay) => items.filter(isConfirmed).length === kinds.length

/** A mine's reports of a day: of each kind the one that it filed last on that day, or else the newest that it owes. */
function itemsOn(day: string, own: Item[]) {
  const filedAt = ({ signature }: Item) => signature.createTime ?? ''
  const filed = own
    .filter((item) => filedAt(item).startsWith(day))
    .sort((one, other) => filedAt(other).localeCompare(filedAt(one)))
  const owed = own.filter((item) => isToWrite(item) && item.period <= day)
  return kinds.flatMap((kind) => [...filed, ...owed].find(({ code }) => code === kind) ?? [])
}

/** The mines of a large authority's other counties report like the known ones. */
function minesOf(county: Organisation, index: number) {
  const own = mines.filter(({ area }) => area === county.id)
  if (own.length) return own.map((mine) => ({ like: mine, code: mine.code, name: mine.name }))
  return Array.from({ length: 2 + (index % 11) }, (_, place) => ({
    like: mines[(index + place) % mines.length],
    code: `${county.id}-${place + 1}`,
    name: `${county.name}${place + 1}号煤矿`,
  }))
}

export function minesOn(day: string, world: World, reports: Road): MineDay[] {
  const known = new Map(
    mines.map((mine) => {
      const own = reports.all().filter((item) => item.known && item.mine === mine)
      return [mine, { registered: own.length > 0, items: itemsOn(day, own) }]
    }),
  )
  return countiesOf(world).flatMap((county, index) =>
    minesOf(county, index).flatMap(({ like, code, name }) => {
      const reported = like && known.get(like)
      return reported ? { county, code, name, ...reported } : []
    }),
  )
}

/** How many mines have finished reporting today. */
export const finishedToday = (world: World, reports: Road) =>
  minesOn(world.today(), world, reports).filter(isFinished).length
