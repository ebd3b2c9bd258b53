/*
 * Checks that attendance figures agree wherever they are shown and belong to the day on display.
 * The first test files a sign-in and a leave as one person, lets two leaders agree on pages of
 * their own, and then compares the statistics, the calendar and the daily report. The other two
 * step back a day and expect the figures, names and cards to follow.
 */
import type { Page } from '@playwright/test'
import { daysBefore, dayText } from '../../../backend/clock'
import { refuse } from '../../../backend/service'
import { expect, phoneOf, test } from '../../app'
import { button, pickMine, pickTime, signInAs } from '../steps'

test.use({ edition: 'center' })

const REASON = '参加市局会议'
const row = (page: Page, text: string) => page.locator('.vx-list-view').filter({ hasText: text })
const figure = (page: Page, label: string) => page.locator('.figure-row > div').filter({ hasText: label })

test('a sign-in and a leave are the same in all statistics and in the daily report', async ({
  page,
  signIn,
  browser,
  app,
}) => {
  test.slow()
  await signIn(phoneOf('何志强'))
  await page.goto('./#/slenc/signIn/Add?lng=102.71&lat=25.62&locationName=石湾村卫生所')
  await pickMine(page, /宏远煤矿/, '检查煤矿')
  await button(page, '提交').click()
  await expect(page.getByRole('button', { name: /已签到1次/ })).toBeVisible()

  await page.goto('./#/slenc/attence/statistic')
  // Kept as the measure for later: the granted leave must lower this number by exactly one, say
  // from 12 to 11. It has to be read before the leave is filed.
  const atWork = Number(await figure(page, '正常检查').locator('dd').textContent())
  expect(atWork).toBeGreaterThan(0)
  await page.getByText('出勤明细').click()
  await expect(row(page, '何志强')).toContainText('石湾村卫生所')
  await expect(page.locator('.van-tabbar')).toHaveCount(0)

  await page.goto('./#/slenc/attence/Application')
  await button(page, '外出申请').click()
  await pickTime(page, '开始时间', 0)
  await pickTime(page, '结束时间', 1)
  await page.getByPlaceholder('请输入事由').fill(REASON)
  await button(page, '提交').click()
  await expect(page.getByText('申请记录')).toBeVisible()
  // The order counts, because the application goes to the second leader after the first has
  // agreed. Waiting until it leaves the desk makes sure that the decision has arrived before the
  // next leader looks.
  for (const leader of ['林晓梅', '彭立新']) {
    const desk = await signInAs(browser, app.url, leader)
    await desk.goto('./#/slenc/approve/index')
    await row(desk, REASON).click()
    await button(desk, '同意').click()
    await expect(row(desk, REASON)).toBeHidden()
  }

  await page.goto('./#/slenc/attence/statistic')
  await expect(figure(page, '正常检查')).toContainText(String(atWork - 1))
  await figure(page, '外出申请').click()
  await page.getByText('何志强').click()
  // The s flag lets the dot cross line breaks, so the leave and the sign-in may stand on separate
  // lines of the same day, the leave first.
  await expect(page.locator('.van-calendar__selected-day')).toContainText(/外出.*签到/s)
  await expect(page.getByText('石湾村卫生所')).toBeVisible()

  await page.goto('./#/slenc/daily/normalDaily')
  await expect(figure(page, '外出')).toContainText('1')
  await button(page, '更多').click()
  await expect(row(page, '何志强')).toContainText('石湾村卫生所')
})

test('the figures of one day never stand under another', async ({ page, signIn }) => {
  await signIn(phoneOf('彭立新'))
  await page.goto('./#/slenc/attence/statistic')
  await expect(page.getByText(/^\d+%$/)).toBeVisible()
  await page.route('**/slenLeaveCalculate?*', (route) => route.fulfill({ json: refuse('系统维护中') }))
  await button(page, '前一天').click()
  await expect(page.locator('.vx-no-result')).toContainText('系统维护中')
  // The day has changed but its answer was a refusal, so the numbers of the day before the step
  // must be gone and not stand beside the new date.
  await expect(figure(page, '正常检查')).toBeHidden()
  await page.unroute('**/slenLeaveCalculate?*')
  await button(page, '重试').click()
  await expect(page.getByText(/^\d+%$/)).toBeVisible()
  await expect(button(page, '后一天')).toBeEnabled()

  await figure(page, '正常检查').click()
  // The list opened from a figure takes over the chosen day, one before today, and doesn't fall
  // back to today.
  await expect(page.getByRole('heading', { name: daysBefore(dayText(Date.now()), 1) })).toBeVisible()
  const persons = page.locator('.van-cell--clickable')
  // The first line of the cell's title is the name. Searching for it must leave one person, which
  // also needs the name to be unique in the list.
  const [name = ''] = (await persons.first().locator('.van-cell__title').innerText()).split('\n')
  await page.getByPlaceholder('请输入').fill(name)
  await expect(persons).toHaveCount(1)
  await page.getByPlaceholder('请输入').fill('查无此人')
  await expect(page.getByText('暂无数据')).toBeVisible()
})

test('a head looks through the organisations, one day after the other', async ({ page, signIn }) => {
  await signIn(phoneOf('周建国'))
  await page.goto('./#/slenc/signIn/statistics')
  const county = page.locator('.folding-panels > section').filter({ hasText: '青石县' })
  await county.click()
  await button(page, '前一天').click()
  await county.locator('.content button').first().click()
  const card = page.locator('.van-popup .vx-list-view')
  await expect(card).toContainText('今日已签到1次')
  // The label speaks of today even when the day before is chosen, so the date is what proves which
  // day the card shows.
  await expect(card).toContainText(daysBefore(dayText(Date.now()), 1))
})
