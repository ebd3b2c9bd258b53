/*
 * Tests the county summary and the progress texts: first the merging and adding alone, then
 * loading against a test backend whose answers are made to fail, then the wording for counts and
 * states.
 */
import { beforeAll, expect, it } from 'vitest'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../../backend/services'
import { progress, steps } from './progress'
import { loadCounties, totalOf, withSupervised } from './summary'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  await signInForTest('周建国')
})

it('counts supervised mines where a county has some, and adds up nothing that is missing', () => {
  const counties = withSupervised(
    [
      { orgId: 1, mineNum: 5, reportNum: '2' },
      { orgId: '2', mineNum: '4', reportNum: null },
      { orgId: '3', mineNum: 3, reportNum: 1 },
    ],
    [
      { orgId: '1', mineNum: 0 },
      { orgId: 2, mineNum: null },
    ],
  )
  // A supervised count of 0 replaces the 5, because only null or undefined falls back. County 2
  // has null and county 3 has no entry, so both keep their own number, and the total is 0 + 4 + 3.
  expect(counties.map(({ mineNum }) => mineNum)).toEqual([0, '4', 3])
  expect(totalOf(counties, 'mineNum')).toBe('7')
  expect(totalOf(counties, 'reportNum')).toBeUndefined()
})

it.each([
  ['getStatistotics', { code: 1, msg: '统计未完成' }, 200, /^统计未完成/],
  ['getMineNumBySupervise', { code: 1, msg: '没有权限' }, 200, /没有权限$/],
  ['getMineNumBySupervise', {}, 502, /^获取数据失败$/],
])('shows no county without the answer of %s (%j)', async (path, body, status, reason) => {
  answer(services, path, body, status)
  // A refusal is reported in the service's own words, the 502 in the general text.
  await expect(loadCounties()).rejects.toThrow(reason)
})

it('says how far a mine and a report are', () => {
  const texts = (counts: [unknown, unknown]) => [
    progress('汇报', counts[0] as string).text,
    progress('确认', counts[1] as string).text,
  ]
  expect(texts(['3', 0])).toEqual(['已汇报：3/5', '未确认'])
  expect(texts([5, '2'])).toEqual(['已汇报', '已确认：2/5'])
  expect(texts(['0', null])).toEqual(['未汇报', '--'])

  const read = (status: unknown) => steps(status as string, false).map(({ text }) => text)
  expect(read('2')).toEqual(['已汇报', '未确认'])
  expect(read(999)).toEqual(['已汇报', '已确认'])
  // 3 is neither the submitted nor the confirmed state, so both steps read as not done.
  expect(read(3)).toEqual(['未汇报', '未确认'])
  expect(read(null)).toEqual(['--'])
})
