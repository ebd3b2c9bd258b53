/*
 * Sets out as plain data what is shown of a policy, of its limits and of an insurer. An inner
 * array is one group; linesOf in records/lines takes such a group with a record and returns pairs
 * of label and text in the same order. Field names are checked against Policy or Company by the
 * Line type, so a misspelt one does not compile.
 */
import { dayPart } from '@/common/utils/textOf'
import type { Company, Policy } from '../api'
import { amountOrZero, figure, inUnit, type Line } from '../records/lines'

/**
 * A share of 100 / 3 reads 33.33%. A missing one stays empty instead of leaving a bare sign.
 */
export const percent = inUnit('%')
/**
 * As the third entry of a line it replaces 0 as well as empty text: an insuredNumber of 0 reads
 * 未知.
 */
const UNKNOWN = '未知'

/** A policy, group by group. Its co-insurers follow the broker. */
export const policyGroups: Line<Policy>[][] = [
  [
    ['保单号', 'insuranceCode'],
    ['险类名称', 'insuranceType'],
    ['险种名称', 'insuranceTypeName'],
    ['投保状态', 'insuranceStatus'],
  ],
  [
    ['投保人', 'insurePeople', UNKNOWN],
    ['被保险人', 'insuredOrgName'],
    ['被保险人所在地', 'insuredOrgAddress'],
    ['首席承保人', 'insurerOrgName'],
    ['承保比例', 'percentage', undefined, percent],
    ['共保标志', 'commonInsureSign', UNKNOWN],
  ],
  [
    figure('签单保费(元)', 'premium', amountOrZero),
    figure('实收保费(元)', 'actualPremium'),
    ['批单号', 'batchNumber', UNKNOWN],
    ['业务员', 'salesman', UNKNOWN],
    ['签单日期', 'signDate', UNKNOWN, dayPart],
  ],
  [
    ['核定产能(万吨)', 'provedOutput', UNKNOWN],
    ['投保人数', 'insuredNumber', UNKNOWN],
  ],
  [
    ['起保日期', 'insuranceBeginDate', '', dayPart],
    ['终保日期', 'insuranceEndDate', '', dayPart],
  ],
  [
    ['投保单', 'ContractPath', '暂无'],
    ['保单', 'InsurancePolicy', '暂无'],
    ['付款凭证', 'PaymentVoucher', '暂无'],
  ],
]
/**
 * Lines made by figure carry no unset text, so a count of 0 still reads 0, while a missing one
 * reads --.
 */
export const limitGroups: Line<Policy>[][] = [
  [figure('理赔次数(次)', 'paymentCount'), figure('出险次数(次)', 'shiguCount')],
  [
    figure('每次事故赔偿限额(元)', 'moneyForEachAccident'),
    figure('每人死亡赔偿限额(元)', 'moneyForEachPersonDead'),
    figure('每人伤残赔偿限额(元)', 'moneyForEachPersonHurt'),
    figure('每人医疗赔偿限额(元)', 'moneyForEachPersonMedical'),
    figure('每次事故搜救费用赔偿限额(元)', 'moneyRescueEachAccident'),
    figure('每人抢险救援费用限额(元)', 'moneyRescueEachPerson'),
    figure('第三者每次伤亡赔偿限额(元)', 'moneyEachThirdPersonHurt'),
    figure('第三者每次事故赔偿限额(元)', 'moneyEachThirdAccident'),
  ],
]

/** What is known of an insurer, below his picture. */
export const companyGroups: Line<Company>[][] = [
  [
    ['企业名称', 'insureCompanyName', ''],
    ['企业类型', 'insureCompanyType', ''],
    ['统一社会信用代码', 'socialCreditCode', ''],
  ],
  [
    ['累计承保年限', 'insuredYears', ''],
    ['累计承保煤矿数', 'insuredMines', ''],
    ['当下承保煤矿数', 'curInsuredMines', ''],
    ['累计服务煤矿数', 'serMines'],
    ['今年服务煤矿数', 'curYearSerMines'],
  ],
  [['联系电话', 'phoneNumber', '无']],
]
