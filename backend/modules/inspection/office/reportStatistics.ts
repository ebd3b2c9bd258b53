/*
 * Each route has minesOn work out the state of all mines for one day, then condenses it into
 * figures by county, a page of mines or the reports of a single mine. Nothing is kept between
 * requests, so a report that changes its status shows in the next answer. Finished means that
 * every kind is reported, and the lists and the county figures share that test.
 */
import { dayText } from '../../../clock'
import { type Call, ok, page, type Samples, type ServiceTable } from '../../../service'
import { BLASTING, DIGGING, ELECTRICITY, EMPLOYMENT, reportNames, UNDERGROUND } from '../specialReports/items'
import { isReported, shownStatus } from '../specialReports/road'
import { countiesOf } from './groups'
import { isAllConfirmed, isConfirmed, isFinished, type MineDay, minesOn } from './mineDays'
import type { Office } from './office'

/**
 * The keys become fields of the answer, and the values are compared with the code of a report.
 */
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
  // Also true of a mine without any reports. Filters 1, 2 and 3 don't overlap and together cover
  // every mine; 4 and 5 do the same for reported.
  3: (mine) => !mine.items.some(isConfirmed),
  4: (mine) => mine.items.some(isReported),
  5: (mine) => !mine.items.some(isReported),
}

/** How far the mines' special reports have come. */
export function services({ world, reports }: Office): ServiceTable {
  const byCounty = <Row>(day: string, write: (own: MineDay[]) => Row) => {
    // Worked out once and then divided, not once per county. A county without mines still gets its
    // row, with zeros.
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
          // A mine has at most one report of each kind here, so a counter tells how many mines
          // reported that kind.
          const reported = own.flatMap(({ items }) => items.filter(isReported))
          const counters = Object.entries(kindCounters).map(([counter, kind]) => [
            counter,
            reported.filter(({ code }) => code === kind).length,
          ])
          // mineNum leaves out mines that were never asked for a report, whereas
          // getMineNumBySupervise counts every mine.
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
      // An unknown status, such as 0, doesn't narrow the list.
      const isWanted = filters[call.query('status')] ?? (() => true)
      // Any type other than '1' means the unfinished mines.
      const wanted = minesOn(call.query('time'), world, reports).filter(
        (mine) =>
          mine.county.id === call.query('orgId') && isFinished(mine) === (call.query('type') === '1') && isWanted(mine),
      )
      // Paging comes after filtering, so that it works on all wanted mines.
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
      // A full timestamp may come in here, so it is cut to its day; the other routes use the day
      // as it is sent.
      const day = dayText(Date.parse(query('time')))
      const mine = minesOn(day, world, reports).find(({ code }) => code === query('mineCode'))
      // An unknown mine gives an empty list, not a refusal.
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
