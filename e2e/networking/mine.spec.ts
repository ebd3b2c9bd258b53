/*
 * Checks the page on which a mine sees the state of its systems, their curves and the list of
 * interruptions. The tests shape the answers for curves and list: overlapping pages, lost calls
 * and a chosen range of days. Requests are recorded as well, since the screen alone does not show
 * which page, system or days were asked for.
 */
import type { Page } from '@playwright/test'
import { expect, queriesOf, test } from '../app'
import { button } from '../inspection/steps'
import { scrollTo } from '../lists'

const curves = (page: Page) => page.locator('.charts-base canvas')

test('a mine sees how its systems send, and each of their interruptions once', async ({ page, signIn }) => {
  const record = (number: number) => ({ systemSourceName: '安全监控', statusTime: `第${number}次`, statusName: '中断' })
  await page.route('**/getAppOrgTransportTableInfo?*', (route) => {
    const current = Number(new URL(route.request().url()).searchParams.get('current'))
    // While somebody reads, a new one moves the others on: the next page begins with the last of the former.
    const records = Array.from({ length: current < 3 ? 10 : 5 }, (_, row) => record(10 * current - 10 + row - current))
    return route.fulfill({ json: { code: 0, data: { records, total: '25' } } })
  })
  const pages = queriesOf(page, 'TableInfo')
  await signIn()
  await page.goto('./#/infoUpload/index')
  await expect(page.locator('.system-states')).toContainText(/安全监控正常.*工业视频正常/)
  await expect(curves(page)).toHaveCount(2)
  const rows = page.locator('.vx-title-view dl')
  await expect(rows).toHaveCount(10)
  await expect(page.locator('.vx-title-view strong')).toHaveText('25')
  await scrollTo(page.getByText('没有更多了'))
  // Page 1 brings the numbers -1 to 8, page 2 brings 8 to 17 and page 3 brings 17 to 21. Of these
  // 25 records 8 and 17 come twice, which leaves 23 rows.
  await expect(rows).toHaveCount(23)
  expect(pages.map(({ current }) => current)).toEqual(['1', '1', '2', '3'])
})

test('what is lost leaves no other system under its name', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/infoUpload/index')
  await expect(curves(page)).toHaveCount(2)
  // Cut off only after both curves have arrived, so there is something old that could wrongly
  // remain under the newly chosen system.
  await page.route('**/getAppOrgTransport*', (route) => route.abort())
  await button(page, '人员定位').click()
  await expect(page.getByText('加载失败，点击重试')).toBeVisible()
  await expect(page.locator('.charts-base, .vx-title-view dl')).toHaveCount(0)
  await page.unroute('**/getAppOrgTransport*')
  // Curve and list are loaded again separately: the button brings back the curve, the message
  // further down the list.
  await button(page, '重试').click()
  await expect(curves(page)).toHaveCount(1)
  await page.getByText('加载失败，点击重试').click()
  await expect(page.locator('.vx-title-view dl').first()).toContainText('人员定位')
})

test('a search fixes the days, and another system keeps them', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/infoUpload/index')
  await page.getByLabel('查询').click()
  // Recording begins after the dialog is open and before it is confirmed, so the first entry is
  // the search and the second the change of system.
  const lines = queriesOf(page, 'LineInfo')
  await button(page, '确定').click()
  await expect(curves(page)).toHaveCount(2)
  await expect(page.locator('[aria-pressed=true], .date-choice')).toHaveCount(0)
  await button(page, '工业视频').click()
  await expect.poll(() => lines.map(({ systemSourceCode }) => systemSourceCode)).toEqual([undefined, 'MKTXJSXT'])
  // The empty default keeps this from throwing if nothing was recorded.
  const [{ startDate, endDate, orgCode } = {}] = lines
  expect(lines[1]).toMatchObject({ startDate, endDate, orgCode })
  await expect(page.getByText(`${startDate} 至 ${endDate}`)).toBeVisible()
  // The first way back ends the search and stays on the page with the systems.
  await page.getByLabel('返回').click()
  await expect(page.getByText('监测系统')).toBeVisible()
})
