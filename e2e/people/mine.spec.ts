/*
 * Covers people underground as a single mine sees them: the counts, the lists behind them, the
 * search and the trend curve. Requests are dropped on purpose and then let through again, to show
 * that each view reports the loss and recovers by a retry or a new tap. Where a request itself is
 * checked, listening starts before the step that sends it.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../app'
import { button } from '../inspection/steps'

/**
 * Confirms a picker without turning it, which takes the option it opens with. Other pickers may
 * remain hidden in the page, so the visible confirm button is the one pressed.
 */
const choose = async (page: Page, field: string) => {
  await page.getByText(field, { exact: true }).click()
  await button(page, '确认').filter({ visible: true }).click()
}

test('the mine knows one number of people underground, and each of them', async ({ page, signIn }) => {
  await signIn()
  // With one use the rule drops the first request and then expires, so the retry below gets a real
  // answer.
  await page.route('**/getPsTRealMine', (route) => route.abort(), { times: 1 })
  await page.getByText('井下人数').click()
  await button(page, '重试').click()
  const counts = page.locator('.figure-row > div')
  await expect(counts.filter({ hasText: '井下人数' }).locator('dd')).toHaveText('64')
  await expect(page.locator('.charts-base canvas')).toBeVisible()

  await counts.filter({ hasText: '井下领导' }).click()
  await expect(page.getByRole('heading', { name: '井下领导人数' })).toContainText('2')
  await page.locator('.facts').first().click()
  await expect(page.getByText('异常出井')).toBeVisible()
  await page.getByText('人员轨迹').click()
  await page.getByText('区域名称').last().scrollIntoViewIfNeeded()
  await expect(page.getByText('没有更多了')).toBeVisible()
  // The exact number catches a page of the track that was lost as well as one that was added
  // twice.
  await expect(page.getByText('区域名称')).toHaveCount(12)
})

test('people are searched by place, and descents by a time of 30 days at most', async ({ page, signIn }) => {
  await signIn()
  await page.route('**/getAreaAndStationList', (route) => route.abort())
  await page.goto('./#/people/searchView')
  await expect(page.getByText('加载失败')).toBeVisible()
  // Stations belong to an area. Without one the field answers with a hint and opens no empty
  // picker.
  await page.getByText('分站', { exact: true }).click()
  await expect(page.getByText('请先选择区域')).toBeVisible()
  await page.unroute('**/getAreaAndStationList')
  await page.getByText('区域位置').click()
  await expect(page.getByText('井底车场').filter({ visible: true })).toBeVisible()
  await button(page, '确认').filter({ visible: true }).click()
  await choose(page, '分站')
  await button(page, '领导').click()
  const asked = page.waitForRequest('**/getPsRealResult?*')
  await button(page, '确定').click()
  const { searchParams } = new URL((await asked).url())
  // The whole query is compared, so a surplus parameter fails as much as a missing one. Q1 and F1
  // come from the two pickers that were confirmed as they opened.
  expect(Object.fromEntries(searchParams)).toEqual({
    psDuty: '1',
    alarmType: '',
    isAlarmSearch: '1',
    type: '0',
    areaCode: 'Q1',
    stationCode: 'F1',
    current: '1',
  })
  await expect(page.getByText('陈永福 - 1010001')).toBeVisible()

  await page.goBack()
  await page.getByRole('tab', { name: '历史人员报警' }).click()
  // Just the start is moved. The end stays where it was, which makes the range longer than 30
  // days.
  await page.getByText('开始日期').click()
  // January of last year is too long ago on every day, but may lie beyond what its wheel shows.
  for (const wheel of [0, 1])
    await page.locator('.van-picker-column').nth(wheel).locator('li').first().dispatchEvent('click')
  await button(page, '确认').click()
  await button(page, '确定').click()
  await expect(page.getByText('最多只能选择30天范围')).toBeVisible()
})

test('a curve that is lost leaves no other time under its name, and is asked for once', async ({ page, signIn }) => {
  await signIn()
  const asked: string[] = []
  // Listening begins before the page is opened, so a doubled first request would show up as a
  // second entry.
  page.on('request', (request) => request.url().includes('TimeRange') && asked.push(request.url()))
  // From 2 January to 1 February at the same hour is exactly 30 days.
  await page.goto('./#/people/PeopleTrend?startTime=2026-01-02 08:00&endTime=2026-02-01 08:00')
  await expect(page.locator('.charts-base canvas')).toBeVisible()
  expect(asked.map((url) => new URL(url).searchParams.get('startTime'))).toEqual(['2026-01-02 08:00'])
  await page.route('**/getPsRealMineListByTimeRange?*', (route) => route.abort())
  await page.getByLabel('更早').click()
  await expect(page.getByText('加载失败').last()).toBeVisible()
  // The old curve has to go, or it would stand under the times of the step that failed.
  await expect(page.locator('.charts-base')).toHaveCount(0)
  await page.unroute('**/getPsRealMineListByTimeRange?*')
  await button(page, '重试').click()
  await expect(page.locator('.charts-base canvas')).toBeVisible()
})
