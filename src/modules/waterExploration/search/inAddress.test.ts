/*
 * Checks how long the words of a search narrow a list, walking the same way through two lists with
 * the real router.
 */
import { beforeAll, expect, it } from 'vitest'
import { backOr } from '@/common/router/backOr'
import { router } from '@/common/router/router'
import { keepScreens, signInForTest, startForTest } from '@/testing'
import { handWords, wordsOf } from './inAddress'

beforeAll(async () => {
  await startForTest()
  keepScreens()
  await signInForTest('王大勇')
})

it.each([
  ['/ts/acceptance', '/ts/acceptanceSearch', '/ts/checkAccpetDetail'],
  ['/ts/tunnelingReport', '/ts/tunnelingSearch', '/ts/tunnelingReportDetails'],
] as const)('narrows %s for who comes from its search, or back from a record, alone', async (list, form, record) => {
  await router.push(list)
  expect(wordsOf(list)).toEqual({})
  await router.push(form)
  handWords(list)({ tunnelId: '3107', startDate: '' })
  await backOr(list)
  // The first reading gives the words as handed, with the empty date; the next one reads the
  // address, where empty words are left out.
  expect(wordsOf(list)).toMatchObject({ tunnelId: '3107' })
  await router.push(`${record}?id=1`)
  await backOr(list)
  expect(wordsOf(list)).toEqual({ tunnelId: '3107' })
  // A list opened by `push` has a bare address, even straight after a record.
  for (const place of [record, '/ts/normal', '/ts/home']) {
    await router.push(place)
    await router.push(list)
    expect(wordsOf(list)).toEqual({})
  }
})
