/*
 * Checks how fields of a record turn into the text beside a label, mostly by running the groups of
 * policies and claims through linesOf. The tables name a label, the few fields that matter and the
 * expected text. The last test covers helpers for accidents and experts that read irregular
 * answers directly.
 */
import { expect, it } from 'vitest'
import { workOf } from '../accidents/lines'
import type { Claim, Policy } from '../api'
import { groupsBeforeAccident } from '../claims/lines'
import { portraitOf, scoreOf, spanOf } from '../experts/lines'
import { limitGroups, policyGroups } from '../policies/lines'
import { linesOf } from './lines'

/**
 * Takes the first line with that label from all groups. The result is undefined where no line has
 * it, which tells a line that was left out from one whose text is empty.
 */
const lineOf = (groups: [string, string][][], label: string) => groups.flat().find(([title]) => title === label)?.[1]

// The signed premium goes through amountOrZero: 1200 gains two decimals, '0' stays as it is, and
// '12,000' is no number to figureOf and so stays as sent. The actual premium uses the default of
// figure and reads 1200.
it.each<[string, Partial<Policy>, string]>([
  ['签单保费(元)', { premium: 1200 }, '1200.00'],
  ['签单保费(元)', { premium: '0' }, '0'],
  ['签单保费(元)', {}, '--'],
  ['签单保费(元)', { premium: '12,000' }, '12,000'],
  ['实收保费(元)', { actualPremium: 1200 }, '1200'],
  ['承保比例', { percentage: 70 }, '70%'],
  ['承保比例', { percentage: 100 / 3 }, '33.33%'],
  ['承保比例', {}, ''],
  ['签单日期', { signDate: '2026-01-02 08:00:00' }, '2026-01-02'],
  ['签单日期', { signDate: null }, '未知'],
  ['理赔次数(次)', { paymentCount: null }, '--'],
  ['理赔次数(次)', { paymentCount: 0 }, '0'],
  ['核定产能(万吨)', {}, '未知'],
])('a policy tells of its %s, with %o', (label, policy, text) => {
  const content = { insuranceId: 1, ...policy }
  expect(
    lineOf(
      [...policyGroups, ...limitGroups].map((lines) => linesOf(lines, content)),
      label,
    ),
  ).toBe(text)
})

// A broker of null removes the whole line, while one left out keeps it with empty text. A filing
// date in the year 0001 counts as none.
it.each<[string, Partial<Claim>, string | undefined]>([
  ['是否预付', { isAdvancePayment: '10' }, '是'],
  ['是否预付', { isAdvancePayment: 20 }, '否'],
  ['是否预付', {}, '未知'],
  ['立案日期', { filingDate: '0001-01-01 00:00:00' }, '无'],
  ['立案日期', { filingDate: '0001-01-01 00:00:00.0' }, '无'],
  ['报案日期', { claimsDate: '2020-05-06 07:08:09' }, '2020-05-06'],
  ['未决赔款(元)', { unsettledAmount: 0 }, '0'],
  ['未决赔款(元)', {}, '--'],
  ['保险经纪人', { insuranceBrokerageCompany: null }, undefined],
  ['保险经纪人', {}, ''],
])('a claim tells of its %s, with %o', (label, claim, text) => {
  // The groups are themselves built from the claim, so the same content goes in twice.
  const content = { paymentId: 1, ...claim }
  expect(
    lineOf(
      groupsBeforeAccident(content).map((lines) => linesOf(lines, content)),
      label,
    ),
  ).toBe(text)
})

// The null and the empty list are passed over, and the one entry there is comes back.
it('reads what the services write in ways of their own', () => {
  expect(
    workOf({ todayDatas: null, tenDaysBeforeDatas: [], thirtyDaysAfterDatas: [{ ps_class_code: '早班' }] }),
  ).toEqual({
    ps_class_code: '早班',
  })
  expect(portraitOf({ photosList: ['uuid,http://files.test/1.png,x'] })).toBe('http://files.test/1.png')
  expect([scoreOf({ expertServiceScore: '87.456' }), scoreOf({ expertServiceScore: null })]).toEqual(['87.46', '--'])
  // An end in the year 9999 reads 至今, not as a date.
  expect(spanOf({ workDateStart: '2015-07-01 00:00:00.0', workDateEnd: '9999-12-31 23:59:59.0' })).toBe(
    '2015-07-01 - 至今',
  )
})
