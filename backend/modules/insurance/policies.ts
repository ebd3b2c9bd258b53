/*
 * Derives three years of policies from the condition of each mine, and claims from the accidents
 * that a paid policy covers. insuranceBooks builds both together, so each claim points at a policy
 * object of the same list, and later steps match the two by identity. The row functions give the
 * short form for lists; the detail functions spread that row and add to it, which keeps list and
 * detail in agreement.
 */
import { dayText } from '../../clock'
import { conditionOf } from '../../conditions'
import { employeesOf } from '../../underground'
import { type Mine, mines, type World } from '../../world'
import { type Accident, accidentsOf } from './accidents'
import { insurerOf } from './dangers'
import { insurers } from './orders'

const AMOUNTS = { each: 2_000_000, death: 800_000, medical: 100_000, rescue: 500_000 }

export interface Policy {
  insuranceId: string
  mine: Mine
  /**
   * Four digits as text, since it is matched against the start of an accident's day.
   */
  year: string
  status: string
  /**
   * Zero marks a mine that should be insured and isn't; claims, coverage and the policy number all
   * test for it.
   */
  premium: number
  /** The chief insurer first. */
  shares: { orgCode: string; orgName: string; percentage: number }[]
}
export interface Claim {
  paymentId: string
  claimCaseNo: string
  policy: Policy
  accident: Accident
  state: string
  /**
   * Either nothing or the whole loss, so settled and unsettled always add up to the accident's
   * loss.
   */
  settled: number
  unsettled: number
}

/** Every year has its policies. A mine that should be insured and isn't has an empty one. */
function policiesOf(today: string): Policy[] {
  const thisYear = today.slice(0, 4)
  return [0, 1, 2].flatMap((ago) =>
    mines.flatMap((mine, place) => {
      const year = String(Number(thisYear) - ago)
      const { insured } = conditionOf(mine).insurance
      const chief = insurerOf(mine)
      // Compares objects, not codes, so insurerOf has to hand back an element of insurers itself
      // for the two shares to go to different companies.
      const other = insurers.find((insurer) => insurer !== chief)
      // Returning an empty array makes flatMap drop the mine. An uninsured mine keeps its empty
      // policy for the present year only, because ago is 0 there; its earlier years are left out.
      if (insured === '不在参保范围' || !chief || !other || (ago && insured === '未投保')) return []
      // The premium grows with the mine's place in the list: the third mine has place 2 and pays
      // 120,000 + 31,000 = 151,000. The percentages must add up to 100, as the premium is divided
      // by them.
      return {
        insuranceId: `bd-${year}-${mine.code}`,
        mine,
        year,
        status: ago ? '已结束' : insured,
        premium: insured === '已投保' ? 120_000 + 15_500 * place : 0,
        shares: [
          { ...chief, percentage: 70 },
          { ...other, percentage: 30 },
        ],
      }
    }),
  )
}

/** A claim for every accident at a mine that was insured then; the latest ones are still being paid. */
function claimsOf(policies: Policy[], accidents: Accident[]): Claim[] {
  return accidents
    .flatMap((accident) => {
      // The premium test keeps empty policies from paying. An accident without a paid policy for
      // its mine and year is dropped here, before claims are numbered, so the payment ids run on
      // without gaps.
      const policy = policies.find(
        ({ mine, year, premium }) => premium && mine === accident.mine && accident.day.startsWith(year),
      )
      return policy ? [{ accident, policy }] : []
    })
    .map(({ accident, policy }, place) => {
      // Only the first two claims are open, so the accidents must come newest first for these to
      // be the latest.
      const state = ['未赔付', '赔付中'][place] ?? '赔付完成'
      const settled = state === '赔付完成' ? accident.loss : 0
      return {
        paymentId: `lp-${place + 1}`,
        claimCaseNo: `PA${accident.day.replaceAll('-', '')}${place + 1}`,
        policy,
        accident,
        state,
        settled,
        unsettled: accident.loss - settled,
      }
    })
}

/** Who is insured, and what was paid for it and for the accidents. */
export function insuranceBooks(world: World) {
  const today = dayText(world.now())
  const policies = policiesOf(today)
  const accidents = accidentsOf(world)
  return { today, policies, accidents, claims: claimsOf(policies, accidents) }
}

/**
 * An uninsured mine has no term, hence the null dates; ended policies keep theirs. The date
 * filters of the policy list read these same fields.
 */
export const policyRow = ({ insuranceId, mine, year, status }: Policy) => ({
  insuranceId,
  insuredOrgName: mine.name,
  insuranceStatus: status,
  insuranceTypeName: '煤矿安全生产责任保险',
  insuranceBeginDate: status === '未投保' ? null : `${year}-01-01 00:00:00`,
  insuranceEndDate: status === '未投保' ? null : `${year}-12-31 23:59:59`,
})

export function policyDetail(policy: Policy, claims: Claim[]) {
  const { mine, premium, shares, year } = policy
  const [chief, ...others] = shares
  // Works only with claims from the same insuranceBooks call, since a policy built by another call
  // would be a different object.
  const own = claims.filter((claim) => claim.policy === policy)
  return {
    ...policyRow(policy),
    insuranceCode: premium ? `PZAX${year}${mine.code}` : null,
    insuranceType: '责任保险',
    insurePeople: mine.name,
    insuredOrgAddress: mine.address,
    insurerOrgName: chief?.orgName,
    percentage: chief?.percentage,
    commonInsureSign: '是',
    premium,
    actualPremium: String(premium),
    batchNumber: null,
    salesman: '孟庆林',
    signDate: `${Number(year) - 1}-12-20 09:00:00`,
    provedOutput: 45,
    insuredNumber: String(employeesOf(mine)),
    ContractPath: '投保单.pdf',
    InsurancePolicy: '保险单.pdf',
    PaymentVoucher: null,
    InsuranceBrokerageCompany: '云岭保险经纪有限公司',
    underwritingOrgs: others.map(({ orgCode, orgName, percentage }) => ({
      insureOrgName: orgName,
      percentage,
      insureCompanyCode: orgCode,
      insureBroComId: '1',
      majorCode: 'M1',
    })),
    paymentCount: own.length,
    shiguCount: own.length,
    moneyForEachAccident: AMOUNTS.each,
    moneyForEachPersonDead: AMOUNTS.death,
    moneyForEachPersonHurt: AMOUNTS.death,
    moneyForEachPersonMedical: AMOUNTS.medical,
    moneyRescueEachAccident: AMOUNTS.rescue,
    moneyRescueEachPerson: 0,
    moneyEachThirdPersonHurt: AMOUNTS.medical,
    moneyEachThirdAccident: AMOUNTS.rescue,
  }
}

export const claimRow = ({ paymentId, policy, state, accident }: Claim) => ({
  paymentId,
  insuredOrgName: policy.mine.name,
  claimsState: state,
  insuranceTypeName: policyRow(policy).insuranceTypeName,
  claimsDate: `${accident.day} 14:00:00`,
  accidentDate: accident.time,
})

/**
 * Stands in for the date of a step that a claim hasn't reached.
 */
const UNSET = '0001-01-01 00:00:00'
export function claimDetail(claim: Claim, today: string) {
  const { policy, accident, settled, unsettled, claimCaseNo, state } = claim
  const isDone = state === '赔付完成'
  // The later steps get a time on the accident's day once everything is paid. Before that they all
  // get UNSET, even when payment has begun.
  const on = (time: string) => (isDone ? `${accident.day} ${time}` : UNSET)
  // The policy number needs no null case, as claimsOf matches only policies with a premium. The
  // days reported are the difference of two midnights divided by the milliseconds of a day, so an
  // accident twelve days back gives 12.
  return {
    ...claimRow(claim),
    insurerOrgName: policy.shares[0]?.orgName,
    insuranceBrokerageCompany: '云岭保险经纪有限公司',
    insuranceCode: `PZAX${policy.year}${policy.mine.code}`,
    claimCaseNo,
    insurePeople: policy.mine.name,
    dangerSpot: accident.mine.address,
    dangerReason: accident.reason,
    settledAmount: settled,
    unsettledAmount: String(unsettled),
    insuranceType: '责任保险',
    surveyDate: `${accident.day} 17:30:00`,
    filingDate: on('18:00:00'),
    authorizedLossDate: on('18:00:00'),
    adjustmentDate: on('19:00:00'),
    nuclearCompensationDate: on('20:00:00'),
    closeCaseDate: on('21:00:00'),
    initialLossAmount: accident.loss,
    filingAmount: accident.loss,
    outstandingIndemnity: settled,
    finalizedSurveyFee: isDone ? 3000 : 0,
    isAdvancePayment: '20',
    advanceAmount: 0,
    surveyPerson: '孟庆林',
    daysReported: Math.round((Date.parse(today) - Date.parse(accident.day)) / 86_400_000),
    closingPeriod: isDone ? '30天' : null,
    commonInsureSignCode: '10',
    isZeroJunction: '20',
    isClaimsRejectedCode: '20',
    isCancellationCode: '20',
    isReopenCode: null,
    recoverySignCode: '20',
    litigationSignCode: '20',
    shiguMsg: `${accident.mine.shortName}${accident.day}${accident.type}`,
    serviceAttitudeScore: 5,
    serviceQualityScore: '5',
    claimSpeedScore: 4,
    commentContent: '理赔人员到矿及时',
  }
}
