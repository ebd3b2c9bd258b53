/*
 * Four GET routes answer with totals that are worked out anew on each request from the office's
 * visits and stays. Two of them share yearOf, which counts from 1 January to today for a set of
 * mines, while the map only marks with 1 or 0 whether a mine has something open today. The
 * operation report counts by group instead, between the two dates of the query.
 */
import { daysBefore } from '../../../clock'
import { type Call, minesIn, ok, type ServiceTable } from '../../../service'
import { type Mine, mineOf } from '../../../world'
import { mapRecordOf } from '../../home/center'
import type { Office } from './office'
import { countProblems, type Problem, type Visit } from './visits'

/** A record of each visit, an order where something was found, and an opinion once the inspectors came back. */
const orderOf = ({ found }: Visit) => Number(found.length > 0)
/**
 * One reviewed problem is enough, and several still make a single opinion.
 */
const opinionOn = ({ found }: Visit) => Number(found.some(({ reviewed }) => reviewed))
const sum = (visits: Visit[], count: (visit: Visit) => number) =>
  visits.reduce((total, visit) => total + count(visit), 0)

/** What the overviews of the region, of a mine and of the groups tell of the same inspections. */
export function services(office: Office): ServiceTable {
  const { world, groups } = office

  function yearOf(mines: Mine[]) {
    const today = world.today()
    // Mines are compared by identity, so they have to be the world's own objects and not copies.
    const visits = office.visits(`${today.slice(0, 4)}-01-01`, today).filter(({ mine }) => mines.includes(mine))
    const problems = visits.flatMap(({ found }) => found)
    const { findAccidentNum, confirmAccidentNum, waitConfirmAccidentNum, unDealAccidentNum } = countProblems(problems)
    // A visit that found nothing counts 1; one with three problems, of which one was reviewed,
    // counts 1 + 1 + 1 = 3.
    const writsOf = (visit: Visit) => 1 + orderOf(visit) + opinionOn(visit)
    // Oldest first: index 0 is six days ago, index 6 is today.
    const week = Array.from({ length: 7 }, (_, index) => daysBefore(today, 6 - index))
    // The caller picks the date that places a problem: accepted ones fall on the day of their
    // review, the others on the day they were found. A problem without that date falls on no day.
    const course = (isCounted: (problem: Problem) => boolean, timeOf: (problem: Problem) => string | undefined) =>
      week.map((day) => ({
        countDate: `${day} 00:00:00`,
        accidentNum: problems.filter((problem) => isCounted(problem) && timeOf(problem)?.startsWith(day)).length,
      }))
    return {
      accidentTotalNum: findAccidentNum,
      accidentYetNum: confirmAccidentNum,
      accidentSecNum: waitConfirmAccidentNum,
      accidentNoneNum: unDealAccidentNum,
      bookYetNum: sum(visits, writsOf),
      bookHandlingNum: sum(visits, opinionOn),
      bookCommitNum: sum(
        visits.filter(({ confirmed }) => confirmed),
        writsOf,
      ),
      monthYetCount: course(
        ({ state }) => state === 'accepted',
        ({ reviewed }) => reviewed,
      ),
      monthSecCount: course(
        ({ state }) => state === 'waiting',
        ({ time }) => time,
      ),
      monthNoneCount: course(
        ({ state }) => state === 'open' || state === 'refused',
        ({ time }) => time,
      ),
    }
  }

  return {
    'GET /vx-slen-c/GisMonitorIndex/getGisSlenData': (call: Call) =>
      ok({
        listMap: minesIn(call).map((mine) => ({
          ...mapRecordOf(mine),
          status: Number(office.openAt(mine.code, world.today()).length > 0),
        })),
      }),
    'GET /vx-slen-c/slenHandlingDecision/getYearSlenCount': (call: Call) => ok(yearOf(minesIn(call))),
    'GET /vx-slen-c/slenHandlingDecision/getMineHomeCount': ({ query }) => {
      const mine = mineOf(query('mineCode'))
      return ok(mine && yearOf([mine]))
    },
    'GET /vx-slen-c/slenHandlingDecision/getOperationReport': ({ query }) => {
      const [from, to] = [query('beginDate'), query('endDate')]
      const [visits, stays] = [office.visits(from, to), office.stays(from, to)]
      return ok(
        groups.map((group) => {
          const isOwn = (entry: { group: object }) => entry.group === group
          const own = stays.filter(isOwn)
          // These may have been found before the first day asked for. A problem found on 28 May
          // and reviewed on 7 June counts for June as reviewed, but not as found.
          const reviewed = own.flatMap((stay) => stay.reviewed)
          const { findAccidentNum, normalAccidentNum, seriousAccidentNum } = countProblems(
            own.flatMap(({ found }) => found),
          )
          // A stay can hold both new findings and reviews, so one day may count in onsiteNum and
          // in reexamineNum. The Set counts a mine once, however often the group was there.
          return {
            orgName: group.name,
            orgId: group.id,
            onsiteNum: visits.filter(isOwn).length,
            reexamineNum: own.filter((stay) => stay.reviewed.length).length,
            findAccidentNum,
            reexamineAccidentNum: reviewed.length,
            checkMineNum: new Set(own.map(({ mine }) => mine)).size,
            confirmAccidentNum: reviewed.filter(({ state }) => state === 'accepted').length,
            normalAccidentNum,
            seriousAccidentNum,
          }
        }),
      )
    },
  }
}
