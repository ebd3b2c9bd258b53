/*
 * Enters the abnormality list through the real router with a search filter already stored, and
 * looks at what the list asks the server for. The screen it is entered from decides whether that
 * filter counts, and the size of the faked total decides how many pages are fetched.
 */
import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { RouterView } from 'vue-router'
import { router } from '@/common/router/router'
import { keepScreens, signInForTest, startForTest } from '@/testing'
import { tanshuiApi } from '../api'
import AbnormalityList from './AbnormalityList.vue'

/**
 * Has to equal the key in filter.ts, since the test writes to the storage directly.
 */
const KEY = 'abnormalSearchParam'
const filter = { tunnelId: '', startDate: '', endDate: '', abNormals: ['0'] }

beforeAll(async () => {
  await startForTest()
  keepScreens({ '/ts/abnormal': AbnormalityList })
  await signInForTest()
})
beforeEach(() => localStorage.setItem(KEY, JSON.stringify(filter)))
enableAutoUnmount(afterEach)

/** Enters the list from another screen, and answers what it asks for. */
async function askedFrom(path: string, totalCount: number) {
  const ask = vi.spyOn(tanshuiApi, 'postDrainaccountGetByAbNormal').mockImplementation(({ currentPage }) => {
    // Of 25 rows the pages hold 10, 10 and 5; of 20 they hold 10, 10 and none.
    const list = Array.from({ length: Math.min(10, totalCount - 10 * (currentPage - 1)) }, (_, id) => ({ id }))
    return Promise.resolve({ data: { statusCode: 200, data: { totalCount, list } } }) as never
  })
  // Going elsewhere first gives the list a screen it was entered from, and makes the second push a
  // real entry even when the last case ended there.
  await router.push(path)
  await router.push('/ts/abnormal')
  const list = mount(RouterView, { global: { plugins: [router] }, attachTo: document.body })
  // The closing text appears after the last page, so the calls are complete when they are read.
  await expect.poll(() => list.text()).toContain('没有更多了')
  return ask.mock.calls.map(([{ currentPage, objParams }]) => [currentPage, objParams])
}

it.each([
  ['/ts/abnormalSearch', filter],
  ['/ts/home', {}],
])('entered from %s, narrows by %j, and forgets it', async (path, objParams) => {
  expect(await askedFrom(path, 0)).toEqual([[1, objParams]])
  expect(localStorage.getItem(KEY)).toBeNull()
})

it.each([20, 25])('ends %i rows with a page that is not full', async (count) => {
  // With 20 rows the second page is still full, so only the empty third one ends the list.
  expect((await askedFrom('/ts/home', count)).map(([page]) => page)).toEqual([1, 2, 3])
})
