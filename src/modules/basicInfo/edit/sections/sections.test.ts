/*
 * Calls the hooks of the section tables directly, without mounting a form. The case table covers
 * the checks, where an empty text means no problem; the tests below it cover the hooks that change
 * the record they are given.
 */
import { expect, it } from 'vitest'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import type { MBI_SECTIONS } from '../routes'
import { sections } from './sections'

type Id = (typeof MBI_SECTIONS)[number]['id']

// In the shaft cases '1.4' and '1.5' round to 1 and 2, and 3 is more than 2. A shaft count of 0 is
// a real limit, while null means not counted yet and lets 9 pass.
it.each<[Id, 'before' | 'after', MineRecord, string]>([
  [
    'MineInfoBasic',
    'before',
    { csUniformSocialCreditCode: '91A-1' },
    '统一社会信用代码只能输入数字和字母（长度100以内）',
  ],
  [
    'MineInfoBasic',
    'before',
    { csUniformSocialCreditCode: 'a'.repeat(101) },
    '统一社会信用代码只能输入数字和字母（长度100以内）',
  ],
  ['MineInfoBasic', 'before', {}, ''],
  [
    'MineWellSummary',
    'after',
    { csBuildTime: '2020-05-01 00:00:00', csProductDate: '2020-04-30' },
    '投产时间不得早于建设时间',
  ],
  ['MineWellSummary', 'after', { csBuildTime: '2020-05-01 00:00:00', csProductDate: '2020-05-01' }, ''],
  ['WellFieldInfo', 'before', { csInwellNum: '2', csReturnwellNum: 1, csShaftNum: '2' }, '超出井筒数,请重新输入'],
  ['WellFieldInfo', 'before', { csInwellNum: '1', csReturnwellNum: 1, csShaftNum: 2 }, ''],
  ['WellFieldInfo', 'before', { csInwellNum: '1.4', csReturnwellNum: '1.5', csShaftNum: 2 }, '超出井筒数,请重新输入'],
  ['WellFieldInfo', 'before', { csInwellNum: 1, csShaftNum: 0 }, '超出井筒数,请重新输入'],
  ['WellFieldInfo', 'before', { csInwellNum: 9, csShaftNum: null }, ''],
])('%s, %s the fields: %j → "%s"', (id, when, record, problem) => {
  // If a table loses its hook, the call gives undefined, which fails even the cases that expect
  // ''.
  expect(sections[id][when]?.(record)).toBe(problem)
})

it('asks for both costs anew when one of them is too long', () => {
  // The first cost has 16 digits, one more than allowed.
  const record = { csSafetyCost: 1234567890123456, csSafetyCostPerton: '15' }
  expect(sections.MineWellSummary.after?.(record)).toBe('不得超过15个字符')
  expect(record).toEqual({ csSafetyCost: '', csSafetyCostPerton: '' })
})

it('adds up the faces, each count rounded by itself', () => {
  const record = {
    csCoalMineFull: '2',
    csCoalMineNormal: 0.5,
    csCoalMineBlast: '',
    csCoalMineFill: 4,
    csDriveMineComp: 1,
  }
  // 2 + 1 + 0 makes 3, with the 4 fill faces left out; the missing heading counts add 0.
  sections.MiningSetup.follow?.(record)
  expect(record).toMatchObject({ csCoalMineTotal: 3, csDriveMineTotal: 1 })

  // The only count is null, so the stored total must survive.
  const uncounted = { csCoalMineTotal: 4, csCoalMineFull: null }
  sections.MiningSetup.follow?.(uncounted)
  expect(uncounted.csCoalMineTotal).toBe(4)
})
