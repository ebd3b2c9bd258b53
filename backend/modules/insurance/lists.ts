/*
 * Selects orders and turns them into pages, dashboard figures, monthly statistics and a report for
 * each insurer. The handlers narrow orders through selectOrders and dangers through selectDangers,
 * often laying fixed values over the request's own query. Figures are then derived from the
 * selected lists, so a changed filter alters lists and counts alike. Days are compared as text,
 * which works because they are written year first.
 */
import { daysBefore, dayText, monthOf } from '../../clock'
import { conditionOf } from '../../conditions'
import { type Call, pageOf, type ServiceTable } from '../../service'
import { mines, type World } from '../../world'
import { type Danger, insurerOf, MAJOR, selectDangers } from './dangers'
import { insurers, type Order, ratingOf, review } from './orders'
import { isIn } from './regions'

/** The orders that a request asks for, by whatever it is narrowed. */
export function selectOrders(orders: Order[], today: string, query: Call['query']) {
  /** The first day of the year that is asked for, or of the present month or week. */
  const since: Record<string, string> = {
    year: `${query('year') || today.slice(0, 4)}-01-01`,
    month: `${today.slice(0, 7)}-01`,
    week: daysBefore(today, (new Date(`${today}T00:00:00Z`).getUTCDay() + 6) % 7),
  }
  // Has to come before the filter, which may ask for a state that the review changes.
  review(orders)
  const is = (field: string, value: string) => !query(field) || query(field) === value
  // Region and mine id must fit the same mine, while the name may fit another mine of the order.
  // An unknown or empty dateMark starts from '', which every day passes; a given one also cuts off
  // days after today. The week starts on Monday: on a Wednesday (3 + 6) % 7 goes back 2 days, on a
  // Sunday 6.
  return orders.filter(
    (order) =>
      order.mines.some((mine) => isIn(mine, query) && is('mineId', mine.code)) &&
      (!query('condition') || order.mines.some(({ name }) => name.includes(query('condition')))) &&
      is('year', order.establishOrgTime.slice(0, 4)) &&
      is('serviceType', order.serviceTypeCode) &&
      is('serviceState', order.serviceState) &&
      is('insureOrgCode', order.insureOrgCode) &&
      (!query('notServicePlan') || !order.comments.length) &&
      order.establishOrgTime >= (since[query('dateMark')] ?? '') &&
      (!query('dateMark') || order.establishOrgTime <= today) &&
      order.establishOrgTime >= query('startServiceTime') &&
      (!query('endServiceTime') || order.establishOrgTime <= query('endServiceTime')),
  )
}

/**
 * Mines and experts leave under the names that the pages use. All other fields pass through, and
 * detailOf relies on that for photos, signature and comments.
 */
export const rowOf = ({ mines: served, experts, ...order }: Order) => ({
  ...order,
  servicePlanMines: served.map(({ shortName, code }) => ({ orgName: shortName, orgCode: code })),
  servicePlanThirds: experts,
})

/** Lists and figures of orders and dangers; all counts are those of the lists behind them. */
export function listServices(orders: Order[], dangers: Danger[], world: World): ServiceTable {
  // A function, not a value, so that the day moves on while the server runs.
  const today = () => dayText(world.now())
  // Values in more win over the query, even empty ones, since ?? falls back just for missing
  // names.
  const select = (query: Call['query'], more: Record<string, string> = {}) =>
    selectOrders(orders, today(), (name) => more[name] ?? query(name))
  const minesOf = (found: Order[]) => new Set(found.flatMap((order) => order.mines)).size
  // Counted by id and not by object, because add makes new expert objects for each order.
  const expertsOf = (found: Order[]) =>
    new Set(found.flatMap((order) => order.experts.map(({ thirdCode }) => thirdCode))).size

  // The page list may sort in place: selectOrders returns a new array, so the shared orders keep
  // their sequence.
  return {
    'GET /zarov-app/servicePlan/servicePlanPage': (call) =>
      pageOf(
        call,
        select(call.query)
          .sort((one, other) => other.establishOrgTime.localeCompare(one.establishOrgTime))
          .map(rowOf),
      ),

    'GET /zarov-app/insureCompanyInfo/statisInsureSerInfo': ({ query }) => {
      // Mines outside the scope of insurance are left out of the total too, so they don't lower
      // the coverage: 3 insured of 4 gives 75%.
      const own = mines.filter((mine) => isIn(mine, query) && conditionOf(mine).insurance.insured !== '不在参保范围')
      const insured = own.filter((mine) => conditionOf(mine).insurance.insured === '已投保').length
      // The year is fixed to the present one and means the year of discovery, so a danger found
      // last year and resolved this year isn't counted.
      const found = selectDangers(dangers, (name) => (name === 'year' ? today().slice(0, 4) : query(name)))
      const resolved = found.filter((danger) => danger.resolved).length
      return {
        mineNum: own.length,
        insuredMineCount: String(insured),
        coverage: own.length ? `${Math.round((100 * insured) / own.length)}%` : '0%',
        yearSerNum: select(query, { dateMark: 'year' }).length,
        monthSerNum: select(query, { dateMark: 'month' }).length,
        weekSerNum: select(query, { dateMark: 'week' }).length,
        riskCountTotal: found.length,
        riskCountResolve: String(resolved),
        riskCountNotResolve: found.length - resolved,
      }
    },

    'GET /zarov-app/servicePlanStatistics/getServicePlanStatistics': ({ query }) => {
      const year = select(query, { dateMark: 'year' })
      // The present year, when asked for, stops at the present month; any other request, also one
      // without a year, gets twelve rows.
      const months = Array.from(
        { length: query('year') === today().slice(0, 4) ? monthOf(world.now()) : 12 },
        (_, index) => String(index + 1).padStart(2, '0'),
      )
      const monthly = months.map((month) =>
        year.filter(({ establishOrgTime }) => establishOrgTime.slice(5, 7) === month),
      )
      // The query's year still applies, so a request for an earlier year finds nothing in the
      // present month.
      const [month, week] = [select(query, { dateMark: 'month' }), select(query, { dateMark: 'week' })]
      // A month without a rating shows 0, while a year without one has null as its average.
      return {
        yearMonthList: months.map((name) => `${Number(name)}月`),
        serviceCountMonthLis: monthly.map((found) => found.length),
        mineCountMonthLis: monthly.map(minesOf),
        expertCountMonthLis: monthly.map(expertsOf),
        averageMonthList: monthly.map((found) => ratingOf(found) ?? 0),
        serviceTotalCount: year.length,
        serviceThisMonth: month.length,
        serviceThisWeek: String(week.length),
        mineTotalCount: minesOf(year),
        mineThisMonth: minesOf(month),
        mineThisWeek: minesOf(week),
        expertTotalCount: expertsOf(year),
        expertThisMonth: expertsOf(month),
        expertThisWeek: expertsOf(week),
        avgScore: ratingOf(year)?.toFixed(1) ?? null,
      }
    },

    'GET /zarov-app/runReport/report': ({ query }) =>
      insurers.map((insurer) => {
        const { orgCode, orgName } = insurer
        // A month or year ends with its last day.
        const period = { startServiceTime: query('start'), endServiceTime: `${query('end')}~`, insureOrgCode: orgCode }
        // The "~" put after the end sorts behind digits and hyphens, so 2026-03-31 is still below
        // "2026-03~".
        const found = select(query, period)
        // Takes the asked values first, then fields of the query whose names end in List, and
        // leaves the rest empty, so that other filters of the request don't narrow the report.
        // Insurers are compared as objects, which holds because insurerOf picks from the same
        // list.
        const risks = (asked: Record<string, string>) =>
          selectDangers(dangers, (name) => asked[name] ?? (name.endsWith('List') ? query(name) : ''))
            .filter(({ mine }) => insurerOf(mine) === insurer)
            .map(({ diagnoseId }) => diagnoseId)
        // The end goes without "~" here because selectDangers adds it itself.
        const ofPeriod = { diagnoseDateStart: query('start'), diagnoseDateEnd: query('end') }
        const newRisks = risks(ofPeriod)
        const newMajRisks = risks({ ...ofPeriod, riskGrade: MAJOR })
        // Goes by the day of resolving, not of discovery: a danger found in February and resolved
        // in March is new in February's report and resolved in March's.
        const canRisks = risks({ code: '1', sTime: query('start'), eTime: query('end') })
        // The ids go along with the counts and can be sent back to narrow a list: infs for the
        // experts, uuids for the dangers.
        return {
          orgName,
          orgCode,
          serCount: found.length,
          infCount: expertsOf(found),
          infs: [...new Set(found.flatMap(({ experts }) => experts.map(({ thirdCode }) => thirdCode)))],
          mineCount: minesOf(found),
          newCount: newRisks.length,
          newRisks,
          newMajCount: newMajRisks.length,
          newMajRisks,
          canCount: canRisks.length,
          canRisks,
        }
      }),
  }
}
