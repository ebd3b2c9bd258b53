/*
 * Mounts the report list against started test services and counts the cards that are visible, once
 * while one service refuses and once for a search without results. The route is pushed before
 * mounting, so the list finds its search words there.
 */
import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeAll, expect, it } from 'vitest'
import { router } from '@/common/router/router'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import TunnelingReport from './TunnelingReport.vue'

let services: Services
beforeAll(async () => {
  services = await startForTest()
  keepScreens()
  await signInForTest('王大勇')
})
enableAutoUnmount(afterEach)

async function open(words = '') {
  await router.push(`/ts/tunnelingReport${words}`)
  const list = mount(TunnelingReport, { global: { plugins: [router] }, attachTo: document.body })
  return { list, cards: () => list.findAll('article').filter((card) => card.isVisible()).length }
}

it('shows all reports where nobody says what waits for the user, and asks for that again', async () => {
  const refusal = answer(services, '/getExcavationPending', { statusCode: 500, message: '系统维护中', data: null })
  const { list, cards } = await open()
  await expect.poll(() => [cards(), list.text().includes('系统维护中')]).toEqual([10, true])
  // Lifted before the click, so that the repeated request gets the real answer and the count rises
  // from 10 to 12.
  refusal.mockRestore()
  await list.get('.vx-no-result button').trigger('click')
  await expect.poll(cards).toBe(12)
})

it('shows nothing beside what was searched for', async () => {
  const { list, cards } = await open('?startDate=2000-01-01&endDate=2000-01-02')
  // The text is awaited first, since there are no cards before an answer either.
  await expect.poll(() => list.text()).toContain('暂无数据')
  expect(cards()).toBe(0)
})
