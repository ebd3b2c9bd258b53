/*
 * Looks at the region's reports as a leader does: day by day, over a span of dates, and by month.
 * The tests change a date, a tab or a network answer and then check that the figures shown belong
 * to the current choice. Two of them also record the requests that go out, to prove that a wrong
 * span asks for nothing and that one block's month reloads no other block.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { dayText } from '../../../backend/clock'
import { expect, openTab, test } from '../../app'
import { button } from '../steps'

test.use({ edition: 'center' })

/**
 * Taken once when the tests load and shared by them. The text starts with year and month, so
 * slices of 4 and 7 characters give 2026 and 2026-03 for a day in March 2026.
 */
const today = dayText(Date.now())
const YEAR = Number(today.slice(0, 4))

/** Sets the year of a day or a month that stands between arrows or by itself. */
async function chooseYear(page: Page, place: number, year: number) {
  await page.locator('.date-choice').nth(place).click()
  await page.locator('.van-picker-column').first().getByText(String(year), { exact: true }).click()
  await button(page, '确认').click()
  // Waiting for the year on the button makes sure that the picker's choice has been taken over
  // before the caller goes on.
  await expect(page.locator('.date-choice').nth(place)).toContainText(String(year))
}

test('a leader follows a group from its region into its day, and no figure outlives the day it belongs to', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.goto('./#/slenc/daily/leaderDaily')
  const figures = page.locator('.figure-row')
  await expect(figures).toContainText('今日到矿检查五人小组')
  await page.route('**/getDayReportforJuzhang*', (route) => route.abort())
  await button(page, '前一天').click()
  await expect(page.locator('.vx-no-result')).toContainText('获取日报详情失败')
  // The figures of the day before the step must not stay under the error, where they would pass
  // for those of the new day.
  await expect(figures).toHaveCount(0)
  await page.unroute('**/getDayReportforJuzhang*')
  await button(page, '重试').click()
  await expect(figures).toBeVisible()

  // Read from the page and compared later as it stands, so that both the group's report and the
  // way back must keep this very day.
  const yesterday = (await page.locator('.date-choice').textContent()) ?? ''
  expect(yesterday).not.toContain(today)
  // Of two groups of a county one at least goes out on any day.
  await page.getByText('云台县', { exact: true }).click()
  const group = page.locator('.folding-panels .content .van-cell--clickable').filter({ hasText: '云台县' }).first()
  await group.click()
  await expect(page.getByText('考勤情况')).toBeVisible()
  await expect(page.locator('.date-choice')).toHaveText(yesterday)
  await button(page, '返回').click()
  await expect(page.locator('.date-choice')).toHaveText(yesterday)
})

test('a leader compares the groups of a year, looks into one, and takes the table along', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/slenc/daily/leaderDaily')
  await openTab(page, '统计')
  // Only the start moves back, so the span runs from a day of last year up to today, as the name
  // of the saved table shows.
  await chooseYear(page, 0, YEAR - 1)
  const checked = page.locator('.folding-panels .content .check-figures').first()
  const counts = await checked.innerText()

  await checked.getByRole('button').click()
  await expect(page.getByRole('heading', { name: '安全监察科' })).toBeVisible()
  const found = page.locator('.opens').filter({ hasText: '发现问题' }).first()
  const count = await found.locator('dd').innerText()
  await found.click()
  await expect(page.getByText(`共${count}个问题`)).toBeVisible()
  await button(page, '返回').click()
  await button(page, '返回').click()
  // innerText breaks lines between the parts, while toHaveText compares the text content, in which
  // they follow each other directly. Taking out the white space makes the two comparable.
  await expect(checked).toHaveText(counts.replace(/\s/g, ''))

  const start = (await page.locator('.date-choice').first().innerText()).trim()
  // The wait for the download is set up together with the tap, as a quick download could otherwise
  // be over before anyone listens.
  const [table] = await Promise.all([page.waitForEvent('download'), button(page, '导出表格').click()])
  expect(table.suggestedFilename()).toBe(`五人小组检查情况统计${start}_${today}.xlsx`)
  // Reading the workbook as plain text finds the name only as long as it is stored there
  // uncompressed.
  expect(readFileSync(await table.path(), 'utf8')).toContain('安全监察科')

  const asked: string[] = []
  page.on('request', (request) => asked.push(request.url()))
  // The end now lies a year before the start: if this year is 2026, the start is in 2025 and the
  // end in 2024. The page must say so and send no request.
  await chooseYear(page, 1, YEAR - 2)
  await expect(checked).toBeHidden()
  await expect(page.getByText('结束时间早于开始时间')).toBeVisible()
  expect(asked.filter((url) => url.includes('getCheckInfoforJuzhang'))).toEqual([])

  await openTab(page, '日报')
  await openTab(page, '统计')
  // Leaving the tab drops the chosen span, so both dates are back at today.
  for (const place of [0, 1]) await expect(page.locator('.date-choice').nth(place)).toContainText(today)
})

test('each block of the statistics has a month and a failure of its own', async ({ page, signIn }) => {
  await signIn()
  await page.route('**/addSpecReportBase*', (route) => route.abort())
  await page.goto('./#/slenc/slencStatistics/index')
  const block = (title: string) => page.locator('.vx-title-view').filter({ hasText: title })
  await expect(block('矿长考核计分')).toContainText('获取隐患情况失败')
  // Only one service is cut off, so this block must fill although the one above it has failed.
  await expect(block('执法文书')).toContainText('本周现场复查')
  await page.unroute('**/addSpecReportBase*')
  await button(page, '重试').click()
  await expect(block('矿长考核计分')).toContainText('记分矿长数')

  const asked: string[] = []
  // Listening starts after the retry has filled its block, so that its request isn't counted
  // below.
  page.on('request', (request) => asked.push(request.url()))
  await chooseYear(page, 0, YEAR - 1)
  await expect(block('隐患统计')).toContainText('重大隐患')
  await expect(block('矿长考核计分')).toContainText(today.slice(0, 7))
  // The whole list is compared, so a single request from any other block fails the test. In March
  // 2026 the one expected asks for month=2025-03.
  expect(asked.map((url) => url.split('/').pop())).toEqual([`zhtjAccdentData?month=${YEAR - 1}-${today.slice(5, 7)}`])
})
