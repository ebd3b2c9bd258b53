/*
 * Walks through the monitoring of machines from a mine's home down to the history of one measured
 * value. The tests record requests by their address and replace single answers with failing ones,
 * to see what stays on the screen and what is sent again. Two of them start directly at a fan
 * through its address. Routes and recorders are set before the step whose requests they are meant
 * to catch.
 */
import type { Page } from '@playwright/test'
import { expect, queriesOf, test } from '../app'
import { scrollTo } from '../lists'

const values = (page: Page) => page.locator('button.row-cells')

/**
 * The screen takes its whole item from the address, so this object stands in for the tap on a
 * card.
 */
const fan = { ID: '53910101211', ThemeID: '5391010121', Name: '1号主通风机', Flags: ['F1'], RealStatus: 1 }
const openFan = (page: Page) =>
  page.goto(`./#/keyEquipment/RealTimeMonitoring?data=${encodeURIComponent(JSON.stringify({ dataItem: fan }))}`)

test('a mine goes from its home to what a fan measures, and to how that went', async ({ page, signIn }) => {
  await signIn()
  await page.getByText('重大设备').click()
  await page.getByRole('button', { name: '通风机监控系统' }).click()
  const card = page.getByRole('button', { name: '1号主通风机' })
  await expect(card).toContainText(/监测点个数：\s*45\s*运行状态：\s*运行/)
  await card.click()
  await expect(page.getByRole('img', { name: '运行' })).toBeVisible()
  // Recording starts before the tap, so the single alarm request expected below belongs to the
  // screen that the tap opens.
  const alarms = queriesOf(page, 'get_alarm')
  await values(page).first().click()
  await expect(page.locator('.charts-base canvas')).toBeVisible()
  // Both tabs load at once, and both outlive a reload.
  await expect.poll(() => alarms.length).toBe(1)
  await page.reload()
  await page.getByRole('tab', { name: '历史报警' }).click()
  await expect(
    page
      .locator('.row-cells')
      .filter({ hasText: /\d\d-\d\d/ })
      .first(),
  ).toBeVisible()
})

test('the address says whose machines are meant, down to the history', async ({ page, signIn }) => {
  await signIn()
  // One recorder for each of the five kinds of call on the way down; they start before the address
  // with the UserID is opened.
  const calls = ['/theme', '/device/', '/tag', 'get_real', 'get_alarm'].map((call) => queriesOf(page, call))
  await page.goto('./#/keyEquipment/KeyEquipmentBusinessSystem?UserID=53910102')
  await page.getByRole('button', { name: '通风机监控系统' }).click()
  await page.getByRole('button', { name: '1号主通风机' }).click()
  await values(page).first().click()
  await expect(page.locator('.charts-base canvas')).toBeVisible()
  // Looks at the first request of each kind. A call that was not sent yet gives undefined, so the
  // poll waits until all five have gone out.
  await expect.poll(() => calls.map(([first]) => first?.UserID)).toEqual(Array(5).fill('53910102'))
})

test('live values follow each other, stay through a lost poll, and keep their place', async ({ page, signIn }) => {
  // The clock has to be in place before the app starts its timers, otherwise fastForward would not
  // move them.
  await page.clock.install()
  await signIn()
  const pages = queriesOf(page, '/tag')
  await openFan(page)
  await expect(values(page)).toHaveCount(20)
  await scrollTo(page.getByText('没有更多了'))
  await expect(values(page)).toHaveCount(45)

  // Only the device calls fail from here on. The 45 rows that are already there must outlive the
  // failure, with a message beside them.
  await page.route('**/device/**', (route) => route.fulfill({ status: 503 }))
  await page.clock.fastForward(30_000)
  await expect(page.getByText('加载失败，点击重试')).toBeVisible()
  await expect(page.getByText('数据未能更新')).toBeVisible()
  await expect(values(page)).toHaveCount(45)

  await page.unroute('**/device/**')
  // Read as innerText because the comparison below uses innerText too; textContent could differ in
  // white space and pass without a new value.
  const before = await values(page).last().innerText()
  await page.clock.fastForward(30_000)
  await expect(values(page).last()).not.toHaveText(before, { useInnerText: true })
  await expect(values(page)).toHaveCount(45)
  // Scrolling asks for three pages of 20, which hold the 45 rows. Each of the two steps of 30
  // seconds then adds one request for 3 × 20 = 60 rows, so that the whole list is renewed at once
  // and not page by page.
  expect(pages.map(({ page: number, per }) => `${number}/${per}`)).toEqual(['1/20', '2/20', '3/20', '1/60', '1/60'])

  await page.getByLabel('返回').click()
  await expect(values(page)).toHaveCount(0)
  // 90 seconds are three times the step that brought a request before, so a timer left running
  // after the way back would show up as a sixth entry.
  await page.clock.fastForward(90_000)
  expect(pages).toHaveLength(5)
})

test('a search that fails leaves no curve under its times', async ({ page, signIn }) => {
  await signIn()
  await openFan(page)
  await values(page).first().click()
  const chart = page.locator('.charts-base')
  await expect(chart).toBeVisible()
  // This service's own "200" is another code than 200.
  await page.route('**/get_real?*', (route) => route.fulfill({ json: { code: '200', data: [] } }))
  await page.getByRole('button', { name: '搜索' }).click()
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await expect(chart).toHaveCount(0)
  await page.unroute('**/get_real?*')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(chart).toBeVisible()
})

test('a login that the service refuses ends no session, and without one nothing is sent', async ({ page, signIn }) => {
  const calls = queriesOf(page, '/theme')
  await page.route('**/settings.json', async (route) => {
    const answer = await route.fetch()
    // The value depends on whether a theme call has gone out: the first load gets one, the reload
    // after the refused call the other. So the same route serves both halves of the test.
    await route.fulfill({ json: { ...(await answer.json()), keyEquipmentCredentials: calls.length ? '' : 'd3Jvbmc=' } })
  })
  await signIn()
  await page.goto('./#/keyEquipment/KeyEquipmentBusinessSystem')
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  expect(calls).toHaveLength(1)
  await page.reload()
  await expect(page.locator('.vx-no-result')).toContainText('设备监测服务未配置')
  // The count is still that of the first half, so the reload has sent no theme call.
  expect(calls).toHaveLength(1)
})
