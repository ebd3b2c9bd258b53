import { expect, it } from 'vitest'
import { emptyDraft, faultIn, offeredTypes, wordsOf } from './draft'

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
  const entries = [1, 4, '5'].map((dictCode) => ({ dictCode, dictName: `类型${dictCode}` }))
  expect(offeredTypes(entries).map(({ name }) => name)).toEqual(['类型1', '类型5'])
  expect(wordsOf('5')).toEqual([])
})
