import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeAll, expect, it } from 'vitest'
import { router } from '@/common/router/router'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import TunnelingReport from './TunnelingReport.vue'
import { want } from './wanted'

let services: Services
beforeAll(async () => {
  services = await startForTest()
  keepScreens()
  await signInForTest('王大勇')
})
enableAutoUnmount(afterEach)

async function openFrom(path: string) {
  await router.push(path)
  await router.push('/ts/tunnelingReport')
  const list = mount(TunnelingReport, { global: { plugins: [router] }, attachTo: document.body })
  return { list, cards: () => list.findAll('article').filter((card) => card.isVisible()).length }
}

it('shows all reports where nobody says what waits for the user, and asks for that again', async () => {
  const refusal = answer(services, '/getExcavationPending', { statusCode: 500, message: '系统维护中', data: null })
  const { list, cards } = await openFrom('/ts/home')
  await expect.poll(() => [cards(), list.text().includes('系统维护中')]).toEqual([10, true])
  refusal.mockRestore()
  await list.get('.vx-no-result button').trigger('click')
  await expect.poll(cards).toBe(12)
})

it('keeps a search until the home is seen again, and never brings it back after that', async () => {
  want({ tunnelingStartTime: '2000-01-01', tunnelingEndTime: '2000-01-02' })
  const searched = await openFrom('/ts/tunnelingSearch')
  await expect.poll(() => searched.list.text()).toContain('暂无数据')
  expect(searched.cards()).toBe(0)
  for (const path of ['/ts/home', '/ts/tunnelingReportDetails']) {
    const { cards } = await openFrom(path)
    await expect.poll(cards).toBe(12)
  }
})
