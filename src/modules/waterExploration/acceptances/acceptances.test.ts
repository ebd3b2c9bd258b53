/*
 * Opens the acceptance list with search words in its address and compares the two tabs. The first
 * tab follows the whole search, while what waits for approval is narrowed by the face but not by
 * the state.
 */
import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeAll, expect, it } from 'vitest'
import { RouterView } from 'vue-router'
import { router } from '@/common/router/router'
import { keepScreens, signInForTest, startForTest } from '@/testing'
import AcceptanceList from './AcceptanceList.vue'

/** Whole screens are slow to draw on a busy machine. */
const patience = { timeout: 10_000 }

beforeAll(async () => {
  await startForTest()
  keepScreens({ '/ts/acceptance': AcceptanceList })
  await signInForTest('王大勇')
})
enableAutoUnmount(afterEach)

async function openList(words: string) {
  await router.push(`/ts/acceptance${words}`)
  return mount(RouterView, { global: { plugins: [router] }, attachTo: document.body })
}

// The first case chooses accepted forms only, yet one form of that face still waits. Where none
// waits, the title carries no number at all, not a 0.
it.each([
  ['a face, whatever state was chosen', '?workName=3107&status=Acceptance', ['已验收'], '共1条数据', '待审批1'],
  ['a face where none waits', '?workName=3105&status=NoAcceptance', ['未验收'], '暂无数据', '待审批'],
  ['nothing without a search', '', ['未验收', '已验收'], '共2条数据', '待审批2'],
])('narrows what waits, and its number, to %s', async (_, words, states, end, title) => {
  const list = await openList(words)
  // Many rows may share a state, so each state is kept once, in order of appearance.
  const shownStates = () => [...new Set(list.findAll('.vx-list-view strong').map((state) => state.text()))]
  await expect.poll(shownStates, patience).toEqual(states)
  const tab = list.findAll('.van-tab')[1]
  await tab?.trigger('click')
  await expect.poll(() => list.findAll('.van-tab__panel')[1]?.text(), patience).toContain(end)
  expect(tab?.text()).toBe(title)
})
