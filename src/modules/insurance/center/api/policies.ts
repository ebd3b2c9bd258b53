/*
 * Fetches policies, insurers, claims and operating totals from the service, and types what comes
 * back. A list call takes a query and answers a page of rows; the id of a row then leads to the
 * detail, whose type is the row plus optional fields. Nothing is checked, converted or caught
 * here, so a null body or a failed call is left to the caller.
 */
import { type Bare, path } from '@/common/request/service'
import type { BarePage } from '@/modules/insurance/shared/answers'
import { type Figure, type Id, type Query, type Text, zov } from './calls'

export interface PolicyRow {
  /**
   * The one field that a row must carry. The texts below it may be missing, so whoever shows them
   * needs a fallback.
   */
  insuranceId: Id
  insuredOrgName?: Text
  insuranceStatus?: Text
  insuranceTypeName?: Text
  insuranceBeginDate?: Text
  insuranceEndDate?: Text
}

/** An insurer who bears a part of a policy. */
export interface CoInsurer {
  insureOrgName?: Text
  percentage?: Figure
  insureCompanyCode?: Figure
  insureOrgId?: Figure
  insureBroComId?: Figure
  majorCode?: Figure
}
/**
 * The names are keys of the answer and keep its spelling, capitals as in "ContractPath" included.
 * A key respelt here would still compile, but would read as undefined.
 */
type PolicyField =
  | 'insuranceCode'
  | 'insuranceType'
  | 'insurePeople'
  | 'insuredOrgAddress'
  | 'insurerOrgName'
  | 'percentage'
  | 'commonInsureSign'
  | 'premium'
  | 'actualPremium'
  | 'batchNumber'
  | 'salesman'
  | 'signDate'
  | 'provedOutput'
  | 'insuredNumber'
  | 'ContractPath'
  | 'InsurancePolicy'
  | 'PaymentVoucher'
  | 'InsuranceBrokerageCompany'
  | 'paymentCount'
  | 'shiguCount'
  | 'moneyForEachAccident'
  | 'moneyForEachPersonDead'
  | 'moneyForEachPersonHurt'
  | 'moneyForEachPersonMedical'
  | 'moneyRescueEachAccident'
  | 'moneyRescueEachPerson'
  | 'moneyEachThirdPersonHurt'
  | 'moneyEachThirdAccident'
/**
 * All that is added to the row is optional, so a plain row passes as a policy too: the compiler
 * can't tell whether the detail has been loaded.
 */
export type Policy = PolicyRow & Partial<Record<PolicyField, Figure>> & { underwritingOrgs?: CoInsurer[] | null }

/**
 * None of these fields is a code by which the company was asked for, so a caller who needs the
 * codes again must keep them.
 */
export type Company = Partial<
  Record<
    | 'insureCompanyPhotoPath'
    | 'insureCompanyName'
    | 'insureCompanyType'
    | 'socialCreditCode'
    | 'insuredYears'
    | 'insuredMines'
    | 'curInsuredMines'
    | 'serMines'
    | 'curYearSerMines'
    | 'phoneNumber',
    Figure
  >
>

export interface ClaimRow {
  paymentId: Id
  insuredOrgName?: Text
  claimsState?: Text
  insuranceTypeName?: Text
  claimsDate?: Text
  accidentDate?: Text
}
type ClaimField =
  | 'insurerOrgName'
  | 'insuranceBrokerageCompany'
  | 'insuranceCode'
  | 'claimCaseNo'
  | 'insurePeople'
  | 'dangerSpot'
  | 'dangerReason'
  | 'settledAmount'
  | 'unsettledAmount'
  | 'insuranceType'
  | 'surveyDate'
  | 'filingDate'
  | 'authorizedLossDate'
  | 'adjustmentDate'
  | 'nuclearCompensationDate'
  | 'closeCaseDate'
  | 'initialLossAmount'
  | 'filingAmount'
  | 'outstandingIndemnity'
  | 'finalizedSurveyFee'
  | 'estimatedFeesDetermined'
  | 'finalizedLawyerFee'
  | 'finalInspectionFee'
  | 'settledLitigationFee'
  | 'otherExpensesDecided'
  | 'isAdvancePayment'
  | 'advanceAmount'
  | 'advanceTimes'
  | 'surveyPerson'
  | 'daysReported'
  | 'closingPeriod'
  | 'commonInsureSignCode'
  | 'isZeroJunction'
  | 'isClaimsRejectedCode'
  | 'isCancellationCode'
  | 'isReopenCode'
  | 'recoverySignCode'
  | 'litigationSignCode'
  | 'shiguMsg'
  | 'serviceAttitudeScore'
  | 'serviceQualityScore'
  | 'claimSpeedScore'
  | 'commentContent'
/**
 * The lines of a claim take their field names from the keys of this type: a field removed here
 * stops the line that shows it from compiling.
 */
export type Claim = ClaimRow & Partial<Record<ClaimField, Figure>>

/**
 * A name for the year can't be built by adding "Y": "insuranceCoverage" goes with
 * "insureCoverageY", and "shouldCountY" has no partner.
 */
type Total =
  | 'insureMineCount'
  | 'notInsureMineCount'
  | 'noRenewalInsureMineCount'
  | 'insuranceCoverage'
  | 'premiumCount'
  | 'shouldCountY'
  | 'insureMineCountY'
  | 'notInsureMineCountY'
  | 'insureCoverageY'
  | 'premiumCountY'
  | 'mineCount'
  | 'totalAmount'
  | 'totalSettledAmount'
  | 'totalUnSettledAmount'
/** Of the policies and of the claims, now and in one year (the totals ending in "Y"). */
export type InsureStatistics = Partial<Record<Total, Figure>> &
  Partial<Record<'insuranceStatistics' | 'insureStatisticsY' | 'mineCountList', Figure[] | null>> & {
    yearMonthList?: Text[] | null
    rootPremiumList?: { name?: Text; value?: Figure }[] | null
  }

export const zovInsureApi = {
  getInsureList: (query: Query) =>
    zov.get<Bare<BarePage<PolicyRow> | null>>(path`/zarov-app/insInsuranceInfo/insuranceList`, query),
  getInsureDetail: (id: Id) =>
    zov.get<Bare<Policy | null>>(path`/zarov-app/insInsuranceInfo/getInsuranceByMineId`, { id }),
  // All three are required strings, while a co-insurer holds "insureBroComId" and "majorCode" as
  // optional figures: the caller converts them and settles what a missing one becomes.
  getInsureCompanyInfo: (query: Record<'insureOrgCode' | 'insureBroComId' | 'majorCode', string>) =>
    zov.get<Bare<Company | null>>(path`/zarov-app/insureCompanyInfo/insureOrgDetail`, query),
  getClaimsList: (query: Query) =>
    zov.get<Bare<BarePage<ClaimRow> | null>>(path`/zarov-app/claimPay/claimPayList`, query),
  // The parameter's name is also the key of the query, in lower case unlike "paymentId" in the
  // row. Renaming it would change the request.
  getClaimsDetail: (paymentid: Id) =>
    zov.get<Bare<Claim | null>>(path`/zarov-app/claimPay/claimPayDetail`, { paymentid }),
  // Typed without the "Bare" that the other answers here have, so it can't be unwrapped by the
  // same code.
  getInsureStatics: (query: Query) =>
    zov.get<InsureStatistics | null>(path`/zarov-app/operationalData/getOperational`, query),
}
