/*
 * Checks the rules of a draft without a screen: what is missing, which types are offered and when
 * an alarm ended.
 */
import { expect, it, vi } from 'vitest'
import { emptyDraft, endOf, faultIn, offeredTypes, wordsOf } from './draft'

/**
 * Exactly the longest text that passes. One more 字 is refused, while spaces around it are trimmed
 * before counting.
 */
const long = '字'.repeat(150)

it.each([
  [{}, '请选择类型'],
  [{ type: '1', reason: ' ' }, '请输入报警原因'],
  [{ type: '1', reason: `${long}字` }, '报警原因不可以超过150字'],
  [{ type: '1', reason: ` ${long} ` }, '请输入处置措施'],
  [{ type: '3' }, '请输入情况说明'],
  [{ type: '6' }, ''],
  [{ type: '9' }, ''],
])('%o: %s', (draft, fault) => {
  expect(faultIn({ ...emptyDraft, ...draft }, '处置措施')).toBe(fault)
})

it('offers what the dictionary names, but no supplement', () => {
  // Numbers and text are mixed because codes are compared as strings; 4 drops out.
  const entries = [1, 4, '5'].map((dictCode) => ({ dictCode, dictName: `类型${dictCode}` }))
  expect(offeredTypes(entries).map(({ name }) => name)).toEqual(['类型1', '类型5'])
  expect(wordsOf('5')).toEqual([])
})

it.each([
  ['now', '08:30', '', '2026-03-04 09:00:12'],
  ['as early as it can have ended by what is known of it', '09:10', '', '2026-03-04 09:10:00'],
  ['when a draft says', '08:30', '2026-03-04 08:30', '2026-03-04 08:30'],
  ['now, where it has gone on since a draft was written', '08:30', '2026-03-04 08:29:59', '2026-03-04 09:00:12'],
])('an alarm that goes on ends %s', (_, earliest, end, expected) => {
  // Fixes the present at 09:00:12. An earliest end of 09:10 lies after it and wins. Drafts are
  // compared by the minute, so 08:30 stays, but 08:29:59 counts as 08:29 and gives way.
  vi.setSystemTime('2026-03-04T09:00:12')
  const from = new Date(`2026-03-04T${earliest}:00`)
  expect(endOf({ ...emptyDraft, end }, from)).toBe(expected)
  vi.useRealTimers()
})
