/*
 * Lays out a claim as groups of lines, each a tuple of a label, a field or function, and
 * optionally a fallback text and a formatter. Small helpers fix the last two for each kind of
 * field, so that a group reads as a plain table. Only the first group varies with the claim, as
 * the broker's line may drop out.
 */
import { dayPart, textOf } from '@/common/utils/textOf'
import type { Claim } from '../api'
import { figure, type Line } from '../records/lines'

type Field = keyof Claim

/** The service sends this date for a step that has not been taken yet. */
const NEVER = '0001-01-01'

/**
 * Gives an empty fallback on purpose; a tuple that ends after the field leaves the choice to
 * whoever reads the lines.
 */
const text = (label: string, field: Field): Line<Claim> => [label, field, '']
const day = (label: string, field: Field): Line<Claim> => [label, field, '无', dayPart]
/**
 * The placeholder date is a value, so the fallback alone would not catch it. It is compared after
 * the time has been cut off, and a match reads "无" like a missing date. The plain day above makes
 * no such check.
 */
const step = (label: string, field: Field): Line<Claim> => [
  label,
  field,
  '无',
  (time) => (dayPart(time) === NEVER ? '无' : dayPart(time)),
]
/**
 * Object keys are strings, so a code of 10 finds "是" whether it came as number or text.
 */
const flags: Record<string, string | undefined> = { 10: '是', 20: '否' }
/**
 * Any code but 10 and 20, also 0, 1 or a missing one, reads "未知". The function settles that
 * itself, so the line needs no fallback.
 */
const flag = (label: string, field: Field): Line<Claim> => [label, (claim) => flags[textOf(claim[field])] ?? '未知']

/** Who was insured with whom. A policy that has no broker has no line for him. */
const partners = ({ insuranceBrokerageCompany }: Claim): Line<Claim>[] => [
  text('首席承保人', 'insurerOrgName'),
  ['被保险人', 'insuredOrgName', '未知'],
  ...(insuranceBrokerageCompany === null ? [] : [text('保险经纪人', 'insuranceBrokerageCompany')]),
  ['原保险单号', 'insuranceCode'],
]

/** The claim group by group. The accident stands at the end of the last. */
export const groupsBeforeAccident = (claim: Claim): Line<Claim>[][] => [
  partners(claim),
  [
    ['赔案号', 'claimCaseNo', '未知'],
    text('投保人', 'insurePeople'),
    text('险种名称', 'insuranceTypeName'),
    text('出险地点', 'dangerSpot'),
    text('出险原因', 'dangerReason'),
  ],
  [
    figure('已决赔款(元)', 'settledAmount'),
    figure('未决赔款(元)', 'unsettledAmount'),
    text('险类名称', 'insuranceType'),
  ],
  [
    day('报案日期', 'claimsDate'),
    day('出险日期', 'accidentDate'),
    step('查勘日期', 'surveyDate'),
    step('立案日期', 'filingDate'),
    step('核损日期', 'authorizedLossDate'),
    step('理算日期', 'adjustmentDate'),
    step('核赔日期', 'nuclearCompensationDate'),
    step('结案日期', 'closeCaseDate'),
  ],
  [
    figure('初次估损金额(元)', 'initialLossAmount'),
    figure('立案金额(元)', 'filingAmount'),
    figure('已决赔款(不含费用)(元)', 'outstandingIndemnity'),
    figure('已决查勘费(元)', 'finalizedSurveyFee'),
    figure('已决公估费(元)', 'estimatedFeesDetermined'),
    figure('已决律师费(元)', 'finalizedLawyerFee'),
    figure('已决检验费(元)', 'finalInspectionFee'),
    figure('已决诉讼费(元)', 'settledLitigationFee'),
    figure('已决其他费用(元)', 'otherExpensesDecided'),
  ],
  [
    flag('是否预付', 'isAdvancePayment'),
    figure('预付金额(元)', 'advanceAmount'),
    figure('预付次数(元)', 'advanceTimes'),
    text('查勘人', 'surveyPerson'),
    figure('已报案天数', 'daysReported'),
    text('结案周期', 'closingPeriod'),
    flag('共保标志', 'commonInsureSignCode'),
    flag('是否零结', 'isZeroJunction'),
    flag('拒绝索赔', 'isClaimsRejectedCode'),
    flag('是否注销', 'isCancellationCode'),
    flag('是否重开', 'isReopenCode'),
    flag('追偿标志', 'recoverySignCode'),
    flag('诉讼标志', 'litigationSignCode'),
  ],
]
/**
 * One array shared by all claims, unlike the groups, which are built anew at each call: don't
 * change it in place.
 */
export const ratings: Line<Claim>[] = [
  text('服务态度(分)', 'serviceAttitudeScore'),
  text('服务质量(分)', 'serviceQualityScore'),
  text('理赔速度(分)', 'claimSpeedScore'),
  text('服务评论(分)', 'commentContent'),
]
