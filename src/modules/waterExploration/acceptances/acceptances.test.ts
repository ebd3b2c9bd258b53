import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeAll, expect, it } from 'vitest'
import { RouterView } from 'vue-router'
import { router } from '@/common/router/router'
import { keepScreens, signInForTest, startForTest } from '@/testing'
import AcceptanceList from './AcceptanceList.vue'

const KEY = 'acceptanceSearchParam'
/** Whole screens are slow to draw on a busy machine. */
const patience = { timeout: 10_000 }

beforeAll(async () => {
  await startForTest()
  keepScreens({ '/ts/acceptance': AcceptanceList })
  await signInForTest('王大勇')
})
enableAutoUnmount(afterEach)

async function openList(filter: string) {
  localStorage.setItem(KEY, filter)
  await router.push('/ts/acceptance')
  return mount(RouterView, { global: { plugins: [router] }, attachTo: document.body })
}

it.each([
  [
    'a face, whatever state was chosen',
    '{"workName":"3107","status":"Acceptance"}',
    ['已验收'],
    '共1条数据',
    '待审批1',
  ],
  ['a face where none waits', '{"workName":"3105","status":"NoAcceptance"}', ['未验收'], '暂无数据', '待审批'],
  ['nothing by broken text', '{"workName":"3105', ['未验收', '已验收'], '共2条数据', '待审批2'],
])('narrows what waits, and its number, to %s', async (_, filter, states, end, title) => {
  const list = await openList(filter)
  const shownStates = () => [...new Set(list.findAll('.vx-list-view strong').map((state) => state.text()))]
  await expect.poll(shownStates, patience).toEqual(states)
  const tab = list.findAll('.van-tab')[1]
  await tab?.trigger('click')
  await expect.poll(() => list.findAll('.van-tab__panel')[1]?.text(), patience).toContain(end)
  expect(tab?.text()).toBe(title)
})

it('keeps its filter on the way to a record, and loses it on the way home', async () => {
  await openList('{"workName":"3107"}')
  await router.push('/ts/checkAccpetDetail?id=ys-tz-5')
  expect(localStorage.getItem(KEY)).toContain('3107')
  await router.push('/ts/acceptance')
  await router.push('/ts/home')
  expect(localStorage.getItem(KEY)).toBeNull()

  // As after a run that ended in the list.
  await openList('{"workName":"3107"}')
  expect(localStorage.getItem(KEY)).toBeNull()
})
