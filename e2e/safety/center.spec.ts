/*
 * Follows an authority from the figures of its region through the search for a mine to its sensors
 * and curves, and back. The tests look closely at what survives a return: the chosen region, the
 * search, the scroll position and the data already loaded. Requests are recorded, dropped or held
 * back to tell kept data from fresh data and a failed search from an empty one. The last block
 * runs against a large set of mines, where paging and slow answers matter.
 */
import type { Route } from '@playwright/test'
import { expect, openTab, pressBack, test } from '../app'
import { button } from '../inspection/steps'
import { tapRow, topOf } from '../lists'

test.use({ edition: 'center' })

test('an authority goes from its region to the sensors of a mine, and comes back to the same row', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.getByText('安全监控', { exact: true }).click()
  const panel = page.locator('.vx-title-view').filter({ hasText: '实时监控' })
  await expect(panel.locator('.figure-row')).toHaveText('6座煤矿数2座报警数3个报警传感器')
  await page.locator('.area-choice').click()
  await page.getByText('安川市河湾县').click()
  await expect(panel.locator('.figure-row')).toHaveText('2座煤矿数1座报警数1个报警传感器')
  await expect(page.getByText('宏远煤矿')).toHaveCount(0)

  const asked: string[] = []
  page.on('request', (request) => request.url().includes('/safe_host_java/') && asked.push(request.url()))
  await page.getByLabel('搜索煤矿').click()
  await page.getByPlaceholder('输入煤矿名称').fill('宏远')
  await expect(page.getByText('煤矿：1座')).toBeVisible()
  await page.locator('.search-panel .vx-list-view').click()
  await expect(page.locator('.mine-coal-name')).toContainText('宏远煤矿')
  await page.getByRole('button', { name: '甲烷曲线' }).first().click()
  await expect(page.locator('.curve canvas')).toBeVisible()
  await page.getByLabel('返回').click()
  await expect(page.locator('.sensor-row').first()).toBeVisible()

  // The listener holds this very array, so it is emptied in place. What was asked on the way in
  // doesn't count; from here on nothing may be asked.
  asked.length = 0
  await page.getByLabel('返回').click()
  await expect(page.getByText('煤矿：1座')).toBeVisible()
  // The first step back closes the search alone: the region's figures are still there below it.
  await pressBack(page)
  await expect(page.getByPlaceholder('输入煤矿名称')).toHaveCount(0)
  await expect(panel.locator('.figure-row')).toHaveText('2座煤矿数1座报警数1个报警传感器')
  expect(asked).toEqual([])
  await page.getByLabel('搜索煤矿').click()
  // A search that was closed starts empty when it is opened again.
  await expect(page.getByPlaceholder('输入煤矿名称')).toHaveValue('')
  await pressBack(page)
  await page.getByLabel('返回').click()
  await openTab(page, '首页')
})

test('a mine found by its name shows its sensors, each with its trend, also after a curve', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.goto('./#/safeMonitor/list')
  await page.getByLabel('搜索煤矿').click()
  // A search that is lost has not found nothing.
  await page.route('**/getSsMineAlarmAndCountPage?*', (route) => route.abort())
  await page.getByPlaceholder('输入煤矿名称').fill('金河')
  const again = page.locator('.search-panel').getByText('加载失败，点击重试')
  await expect(again).toBeVisible()
  await page.unroute('**/getSsMineAlarmAndCountPage?*')
  await again.click()
  await page.locator('.search-panel .vx-list-view').click()

  const rows = page.locator('.sensor-row')
  // The path of the small trend starts at the left edge, so the line was really drawn and isn't an
  // empty element.
  await expect(rows.first().locator('.line')).toHaveAttribute('d', /^M0 /)
  await rows.nth(8).scrollIntoViewIfNeeded()
  await rows.nth(8).locator('.value').click()
  await expect(page.locator('.curve canvas')).toBeVisible()
  await page.getByLabel('更早').click()
  await expect(page.getByLabel('更晚')).toBeEnabled()
  await page.getByLabel('返回').click()
  // It isn't enough that the row exists again; the list must also be scrolled back to it.
  await expect(rows.nth(8)).toBeInViewport()

  await page.getByLabel('查询传感器').click()
  await button(page, '确定').click()
  await expect(page.getByText('请选择传感器类型', { exact: true })).toBeVisible()
  await button(page, '甲烷').click()
  await button(page, '确定').click()
  await expect(rows).toHaveCount(5)
})

test.describe('with 2,000 mines', () => {
  test.use({ world: { large: true } })

  test('the way back leads to the row that was left, and a late answer counts nothing', async ({ page, signIn }) => {
    await signIn()
    await page.goto('./#/safeMonitor/list')
    const rows = page.locator('.vx-list-view')
    // Reaching the last row loads the next 20. After four rounds row 76, counted from 0, is there
    // to be tapped. More rows than expected are accepted, since a list may load ahead.
    for (const loaded of [20, 40, 60, 80]) {
      await expect.poll(() => rows.count()).toBeGreaterThanOrEqual(loaded)
      await rows.nth(loaded - 1).scrollIntoViewIfNeeded()
    }
    // The row is found again by its name, because its place among the loaded rows may differ after
    // the return.
    const name = (await rows.nth(76).getByRole('heading').textContent()) ?? ''
    const row = page.getByRole('heading', { name, exact: true })
    const top = await tapRow(row)
    await expect(page.locator('.mine-coal-name')).toBeVisible()
    await page.getByLabel('返回').click()
    await expect.poll(() => topOf(row)).toBe(top)

    await page.getByLabel('搜索煤矿').click()
    const field = page.getByPlaceholder('输入煤矿名称')
    // Catches the request for 金河 and leaves it unanswered, while all other searches go on to the
    // service. The promise hands over the held route, so the test decides when the answer arrives.
    const late = new Promise<Route>((resolve) => {
      page.route('**/getSsMineAlarmAndCountPage?*', (route) =>
        route.request().postDataJSON().csMineName === '金河' ? resolve(route) : route.continue(),
      )
    })
    await field.fill('金河')
    const held = await late
    await field.fill('宏远')
    await expect(page.getByText('煤矿：2000座')).toBeVisible()
    // The answer to the older search comes after that of the newer one. If it were taken over, the
    // total of 2000 would give way to the numbers in here.
    await held.fulfill({ json: { code: 0, data: { records: [], total: 0, mineNumSum: 7 } } })
    await expect(page.locator('.van-toast')).toBeHidden()
    await expect(page.getByText('煤矿：2000座')).toBeVisible()
  })
})
