/*
 * Serves the lists, details and statistics of policies, claims and accidents. The books are built
 * once when the table is made, and every handler reads the same arrays, which is why policies and
 * mines can be compared as objects. List requests are narrowed by filters, turned into rows and
 * then paged; detail requests look up one id and refuse when it isn't found. The statistics set
 * the present year beside the year that is asked for.
 */
import { conditionOf } from '../../conditions'
import { type Call, ok, pageOf, refuse, type ServiceTable } from '../../service'
import { type Mine, mines, type Person, type World } from '../../world'
import { accidentDetail } from './accidents'
import { insurers, type Order } from './orders'
import { type Claim, claimDetail, claimRow, insuranceBooks, type Policy, policyDetail, policyRow } from './policies'
import { isIn } from './regions'

type Query = Call['query']

const sum = <Row>(rows: Row[], amount: (row: Row) => number) => rows.reduce((total, row) => total + amount(row), 0)
/**
 * Rounds to two decimals of ten thousand: 151,000 becomes 1510 and then 15.1.
 */
const inTenThousands = (amount: number) => Math.round(amount / 100) / 100
/**
 * The set compares mine objects, so a mine with policies in several years counts once.
 */
const countMines = (rows: { mine: Mine }[]) => new Set(rows.map(({ mine }) => mine)).size

/** People of a mine see only the policies and claims of their own mine. */
const concerns = ({ org }: Person, mine: Mine) => mine.code === org || !mines.some(({ code }) => code === org)

/**
 * Dates are compared as text, which works because year, month and day come in that order with
 * leading zeros. The end is compared with the first ten characters only, so that a time such as
 * 23:59:59 still falls within the last day. A null date fails once a start is given.
 */
const isBetween = (query: Query, day: string | null, from: string, to: string) =>
  (!query(from) || (day ?? '') >= query(from)) && (!query(to) || (day ?? '').slice(0, 10) <= query(to))
/**
 * A field left empty lets everything through, because each text includes the empty one.
 */
const names = (query: Query, field: string, text = '') => text.includes(query(field))

function policiesFor({ query, user }: Call, policies: Policy[]) {
  return policies.filter((policy) => {
    // The filter reads the row that the list will show, so what is searched and what is displayed
    // can't drift apart.
    const { insuranceBeginDate, insuranceEndDate, insuredOrgName } = policyRow(policy)
    return (
      concerns(user, policy.mine) &&
      isIn(policy.mine, query) &&
      names(query, 'insuredOrgName', insuredOrgName) &&
      names(query, 'insurerOrgName', policy.shares[0]?.orgName) &&
      names(query, 'insuranceCode', `PZAX${policy.year}${policy.mine.code}`) &&
      (!query('insuranceStatus') || query('insuranceStatus') === policy.status) &&
      isBetween(query, insuranceBeginDate, 'insuranceBeginDates', 'insuranceBeginDatee') &&
      isBetween(query, insuranceEndDate, 'insuranceEndDates', 'insuranceEndDatee')
    )
  })
}

/**
 * The claim period and the accident period both test the accident's day, since claimRow dates a
 * claim on that same day.
 */
const claimsFor = ({ query, user }: Call, claims: Claim[]) =>
  claims.filter(
    ({ policy, accident }) =>
      concerns(user, policy.mine) &&
      isIn(policy.mine, query) &&
      names(query, 'insuedName', policy.mine.name) &&
      names(query, 'insuerName', policy.shares[0]?.orgName) &&
      names(query, 'insureCode', `PZAX${policy.year}${policy.mine.code}`) &&
      isBetween(query, accident.day, 'claimDateStart', 'claimDateEnd') &&
      isBetween(query, accident.day, 'accidentDateStart', 'accidentDateEnd'),
  )

/** Policies, claims and the accidents for which they are paid; all totals are those of the lists. */
export function policyServices(world: World, orders: Order[]): ServiceTable {
  const { policies, claims, accidents, today } = insuranceBooks(world)

  /** Of a year, or of the present moment. */
  function insured(own: Policy[], year: string) {
    const ofYear = own.filter((policy) => policy.year === year)
    const paid = ofYear.filter(({ premium }) => premium)
    // The list holds paid and empty policies of the year, so the difference between the two counts
    // is the mines still to be insured. With 7 of 9 mines paid, 777.8 rounds to 778 and the
    // coverage is 77.8 percent; without mines it is 0 instead of NaN.
    const [count, all] = [countMines(paid), countMines(ofYear)]
    return {
      paid,
      count,
      open: all - count,
      all,
      coverage: all ? Math.round((1000 * count) / all) / 10 : 0,
      premium: inTenThousands(sum(paid, ({ premium }) => premium)),
    }
  }

  function statistics({ query }: Call) {
    const own = policies.filter(({ mine }) => isIn(mine, query))
    const now = insured(own, today.slice(0, 4))
    const then = insured(own, query('year'))
    // Mines outside the scheme have no policy at all, so they have to be counted from the mines
    // themselves.
    const outside = mines.filter(
      (mine) => isIn(mine, query) && conditionOf(mine).insurance.insured === '不在参保范围',
    ).length
    // Claims follow the region through their policy, which is found by identity in the list
    // filtered above.
    const paidFor = claims.filter(
      ({ policy, accident }) => own.includes(policy) && accident.day.startsWith(query('year')),
    )
    // Each entry is a prefix such as the year followed by -03, which the monthly accident counts
    // match against the start of a day.
    const months = Array.from({ length: 12 }, (_, index) => `${query('year')}-${String(index + 1).padStart(2, '0')}`)
    // Each insurer's premium is its percentage of every paid policy: 70 percent of 151,000 is
    // 105,700.
    return {
      insureMineCount: now.count,
      notInsureMineCount: now.open,
      noRenewalInsureMineCount: 0,
      insuranceCoverage: now.coverage,
      premiumCount: now.premium,
      insuranceStatistics: [now.count, now.open, 0, outside],
      shouldCountY: then.all,
      insureMineCountY: then.count,
      notInsureMineCountY: String(then.open),
      insureCoverageY: then.coverage,
      premiumCountY: then.premium,
      insureStatisticsY: [then.count, then.open, outside],
      rootPremiumList: insurers.map(({ orgCode, orgName }) => ({
        name: orgName,
        value: sum(
          then.paid,
          ({ premium, shares }) =>
            (premium * (shares.find((share) => share.orgCode === orgCode)?.percentage ?? 0)) / 100,
        ),
      })),
      mineCount: countMines(paidFor.map(({ policy }) => policy)),
      totalAmount: sum(paidFor, ({ settled, unsettled }) => settled + unsettled),
      totalSettledAmount: String(sum(paidFor, ({ settled }) => settled)),
      totalUnSettledAmount: sum(paidFor, ({ unsettled }) => unsettled),
      yearMonthList: months.map((month) => `${Number(month.slice(5))}月`),
      mineCountList: months.map((month) => paidFor.filter(({ accident }) => accident.day.startsWith(month)).length),
    }
  }

  // Undefined for an accident without a claim, as when the mine had no paid policy that year.
  const stateOf = (uuid: string) => claims.find(({ accident }) => accident.uuid === uuid)?.state
  return {
    'GET /zarov-app/insInsuranceInfo/insuranceList': (call) => pageOf(call, policiesFor(call, policies).map(policyRow)),
    'GET /zarov-app/insInsuranceInfo/getInsuranceByMineId': ({ query }) => {
      // Despite the route's name, the id is that of a policy, made of year and mine code, and not
      // that of a mine.
      const policy = policies.find(({ insuranceId }) => insuranceId === query('id'))
      return policy ? policyDetail(policy, claims) : refuse('找不到该保单')
    },
    'GET /zarov-app/insureCompanyInfo/insureOrgDetail': ({ query }) => {
      const insurer = insurers.find(({ orgCode }) => orgCode === query('insureOrgCode'))
      if (!insurer) return refuse('找不到该保险公司')
      // A share of any size counts, not only that of the chief insurer; empty policies don't.
      const own = policies.filter(({ shares, premium }) =>
        premium ? shares.some(({ orgCode }) => orgCode === insurer.orgCode) : false,
      )
      const served = orders.filter(
        ({ insureOrgCode, serviceState }) => insureOrgCode === insurer.orgCode && serviceState === '服务完成',
      )
      // Orders at the same mine count once, as the set holds the mine objects.
      const minesOf = (found: Order[]) => new Set(found.flatMap((order) => order.mines))
      // Only policies of the present year can have the status 已投保, so that filter also picks the
      // current mines.
      return {
        insureCompanyPhotoPath: null,
        insureCompanyName: insurer.orgName,
        insureCompanyType: '财产保险公司',
        socialCreditCode: '91530900MA6K0000XX',
        insuredYears: new Set(own.map(({ year }) => year)).size,
        insuredMines: countMines(own),
        curInsuredMines: countMines(own.filter(({ status }) => status === '已投保')),
        serMines: minesOf(served).size,
        curYearSerMines: minesOf(
          served.filter(({ establishOrgTime }) => establishOrgTime.startsWith(today.slice(0, 4))),
        ).size,
        phoneNumber: '0871-6500119',
      }
    },
    'GET /zarov-app/operationalData/getOperational': (call) => ok(statistics(call)),

    'GET /zarov-app/claimPay/claimPayList': (call) => pageOf(call, claimsFor(call, claims).map(claimRow)),
    'GET /zarov-app/claimPay/claimPayDetail': ({ query }) => {
      // The parameter is written in lower case, unlike the paymentId field in the rows.
      const claim = claims.find(({ paymentId }) => paymentId === query('paymentid'))
      return claim ? claimDetail(claim, today) : refuse('找不到该理赔')
    },

    'GET /zarov-app/dcmShigu/list': (call) =>
      pageOf(
        call,
        accidents
          .filter(
            ({ mine, day }) =>
              isIn(mine, call.query) &&
              names(call.query, 'mineName', mine.name) &&
              isBetween(call.query, day, 'sTime', 'eTime'),
          )
          .map(({ uuid, time, mine, reason }) => ({
            uuid,
            fashengDate: time,
            shiguMineName: mine.shortName,
            accReason: reason,
          })),
      ),
    'GET /zarov-app/dcmShigu/detail': ({ query }) => {
      const accident = accidents.find(({ uuid }) => uuid === query('uuid'))
      return accident ? ok(accidentDetail(accident, stateOf(accident.uuid))) : refuse('找不到该事故')
    },
    'GET /zarov-app/dcmShigu/shiguInfo': ({ query }) => {
      // The case number ends in the claim's position, so two accidents on one day still have
      // different numbers.
      const claim = claims.find(({ claimCaseNo }) => claimCaseNo === query('claimsCode'))
      return claim ? ok(accidentDetail(claim.accident, claim.state)) : refuse('找不到该事故')
    },
  }
}
