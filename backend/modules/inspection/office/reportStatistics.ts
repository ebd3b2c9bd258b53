import { dayText } from '../../../clock'
import { type Call, ok, page, type Samples, type ServiceTable } from '../../../service'
import { mines, type World } from '../../../world'
import {
  BLASTING,
  CONFIRMED,
  DIGGING,
  ELECTRICITY,
  EMPLOYMENT,
  type Item,
  reportNames,
  UNDERGROUND,
} from '../specialReports/items'
import { isReported, isToWrite, type Road, shownStatus } from '../specialReports/road'
import { countiesOf, type Organisation } from './groups'
import type { Office } from './office'

/** How far a mine has come with its reports on one day. */
interface MineDay {
  county: Organisation
  code: string
  name: string
  /** Whether it has ever been asked for a report. */
  registered: boolean
  items: Item[]
}

const kinds = Object.keys(reportNames)
const isConfirmed = ({ status }: Item) => status === CONFIRMED
const isFinished = ({ items }: MineDay) => items.filter(isReported).length === kinds.length
const isAllConfirmed = ({ items }: MineDay) => items.filter(isConfirmed).length === kinds.length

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

function minesOn(day: string, world: World, reports: Road): MineDay[] {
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

const kindCounters = {
  well: UNDERGROUND,
  excavate: DIGGING,
  explosive: BLASTING,
  employing: EMPLOYMENT,
  electricity: ELECTRICITY,
}

/** What a list can be narrowed down to. */
const filters: Record<string, (mine: MineDay) => boolean> = {
  1: isAllConfirmed,
  2: (mine) => mine.items.some(isConfirmed) && !isAllConfirmed(mine),
  3: (mine) => !mine.items.some(isConfirmed),
  4: (mine) => mine.items.some(isReported),
  5: (mine) => !mine.items.some(isReported),
}

/** How far the mines' special reports have come. */
export function services({ world, reports }: Office): ServiceTable {
  const byCounty = <Row>(day: string, write: (own: MineDay[]) => Row) => {
    const all = minesOn(day, world, reports)
    return countiesOf(world).map((county) => ({
      orgId: county.id,
      orgName: county.name,
      ...write(all.filter((mine) => mine.county.id === county.id)),
    }))
  }

  return {
    'GET /vx-slen-c/slenSpecialPushItem/getStatistotics': ({ query }) =>
      ok(
        byCounty(query('date'), (own) => {
          const reported = own.flatMap(({ items }) => items.filter(isReported))
          const counters = Object.entries(kindCounters).map(([counter, kind]) => [
            counter,
            reported.filter(({ code }) => code === kind).length,
          ])
          return {
            mineNum: own.filter(({ registered }) => registered).length,
            reportNum: own.filter(isFinished).length,
            affirmNum: own.filter(isAllConfirmed).length,
            ...Object.fromEntries(counters),
          }
        }),
      ),
    'GET /vx-slen-c/slenItemMineRelation/getMineNumBySupervise': () =>
      ok(byCounty(world.today(), (own) => ({ mineNum: own.length }))),

    'GET /vx-slen-c/slenSpecialPushItem/getPushPages': (call: Call) => {
      const isWanted = filters[call.query('status')] ?? (() => true)
      const wanted = minesOn(call.query('time'), world, reports).filter(
        (mine) =>
          mine.county.id === call.query('orgId') && isFinished(mine) === (call.query('type') === '1') && isWanted(mine),
      )
      return page(
        call,
        wanted.map(({ code, name, items }) => ({
          mineName: name,
          mineCode: code,
          reportDate: call.query('time'),
          reportNum: String(items.filter(isReported).length),
          affirmNum: String(items.filter(isConfirmed).length),
        })),
      )
    },
    'GET /vx-slen-c/slenSpecialPushItem/getStatistoticsDetails': ({ query }) => {
      const day = dayText(Date.parse(query('time')))
      const mine = minesOn(day, world, reports).find(({ code }) => code === query('mineCode'))
      return ok(
        mine?.items.map((item) => ({
          id: item.id,
          pushItmeCode: item.code,
          pushItmeName: reportNames[item.code],
          mineName: mine.name,
          reportDate: item.period,
          status: shownStatus(item),
          type: Number(isConfirmed(item)),
        })) ?? [],
      )
    },
  }
}

export const samples: Samples = {
  '/slenc/specialReportStatistics/list': { query: { id: '9001', name: '青石县' } },
  '/slenc/specialReportStatistics/detail': { query: { id: '53910102' } },
}
