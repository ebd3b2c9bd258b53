/*
 * Mounts the module's home against test services and follows the counts from their answers to the
 * badges of the icon grid. Services and sign-in are set up once for both tests, while each test
 * mounts a home of its own.
 */
import { mount } from '@vue/test-utils'
import { beforeAll, expect, it } from 'vitest'
import { router } from '@/common/router/router'
import IconGrid from '@/components/IconGrid.vue'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import ExplorationHome from './ExplorationHome.vue'

let services: Services

beforeAll(async () => {
  services = await startForTest()
  await signInForTest('王大勇')
})

/** `badge` reads the count at an entry. */
function openHome() {
  // Badges are read from the props of the grid, not from its rendered text.
  const home = mount(ExplorationHome, { global: { plugins: [router], stubs: { LatestVideo: true } } })
  const cells = () => (home.getComponent(IconGrid).props() as { cells: { text: string; badge?: number }[] }).cells
  return { home, badge: (text: string) => cells().find((cell) => cell.text === text)?.badge }
}

it('counts what waits for the user behind each entry, and both kinds of messages as one', async () => {
  const { badge } = openHome()
  // The counts arrive after mounting, hence the polling.
  await expect.poll(() => [badge('消息中心'), badge('探水验收'), badge('掘进汇报')]).toEqual([29, 2, 2])
  expect(localStorage.getItem('KEY_USERID')).toMatch(/^ts-/)
})

it('keeps what it knows when one of its services refuses, and asks that one again', async () => {
  const refusing = answer(services, '/normalMessage/count', { statusCode: 500, message: '系统维护中', data: null })
  const { badge, home } = openHome()
  await expect.poll(() => document.body.textContent).toContain('系统维护中')
  // The refused service accounts for 24 of the 29 messages; the 5 of the other kind must stay
  // visible.
  await expect.poll(() => badge('消息中心')).toBe(5)
  // The service has to answer again before the click, or the retry would be refused too.
  refusing.mockRestore()
  await home.get('[role=alert]').trigger('click')
  await expect.poll(() => badge('消息中心')).toBe(29)
  expect(home.find('[role=alert]').exists()).toBe(false)
})
