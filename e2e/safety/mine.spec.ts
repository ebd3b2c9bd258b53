/*
 * Exercises the sensors of a single mine: alarms, paging, search, curves and the small trends that
 * fill the home. Most tests disturb the network in some way, by a dropped page, a failure inside a
 * regular answer, a refused login or requests that never end. Each then shows that the rest of the
 * page goes on working and that the user stays signed in.
 */
import type { Page } from '@playwright/test'
import { expect, expectSignedIn, pressBack, test } from '../app'
import { button } from '../inspection/steps'

/**
 * Finds the value that belongs to a label. It is compared as text, since a value that couldn't be
 * loaded reads -- and not 0.
 */
const figure = (page: Page, label: string) => page.locator('.figure-row > div').filter({ hasText: label }).locator('dd')

test('a sensor that alarms is found, read and compared, whatever the network loses', async ({ page, signIn }) => {
  await signIn()
  await page.getByText('安全监测', { exact: true }).last().click()
  await expect(figure(page, '正在报警')).toHaveText('2')
  const sensor = page.locator('.sensor-row').first()
  // The first row has to be a sensor out of its normal state, so those that alarm stand at the
  // top.
  await expect(sensor.locator('.value')).not.toHaveClass(/normal/)
  await expect(sensor.locator('.line')).toHaveAttribute('d', /^M0 /)

  // The next page is lost: nothing of it looks like the end.
  await page.route('**/getTransducerList?*', (route) => route.abort())
  const rows = page.locator('.sensor-row')
  await rows.last().scrollIntoViewIfNeeded()
  const again = page.getByText('请求失败，点击重新加载')
  await expect(again).toBeVisible()
  await page.unroute('**/getTransducerList?*')
  await again.click()
  // The retry adds the lost page once: 40 rows, the same number that the figure for sensors gives
  // below.
  await expect(rows).toHaveCount(40)

  await sensor.locator('.name').click()
  await expect(page.getByText('上限断电')).toBeVisible()
  await page.getByRole('tab', { name: '近期异常' }).click()
  await page.locator('article').first().click()
  await expect(page.getByText('近期异常详情')).toBeVisible()
  await pressBack(page)
  await expect(page.getByRole('tab', { name: '近期异常' })).toHaveAttribute('aria-selected', 'true')
  await page.getByLabel('返回').click()
  await expect(figure(page, '传感器')).toHaveText('40')

  await page.getByRole('button', { name: '甲烷曲线' }).first().click()
  await expect(page.locator('.curve canvas')).toBeVisible()
  await expect(page.getByText(/甲烷曲线查看\(.*宏远煤矿\)/)).toBeVisible()
})

test('sensors are searched by type and place, and a lost figure is no zero', async ({ page, signIn }) => {
  await signIn()
  // These answers arrive as regular ones and carry the failure in their code, so the app can't
  // rely on the status of the request to notice it.
  await page.route(/getTransducerInfoStatics|viewAlarmRecordRootStatus/, (route) =>
    route.fulfill({ json: { code: 1, msg: '系统维护中', data: null } }),
  )
  await page.goto('./#/safe/index')
  await expect(page.getByText('系统维护中')).toBeVisible()
  await expect(figure(page, '正在报警')).toHaveText('--')

  await page.getByLabel('搜索').click()
  await button(page, '确定').click()
  await expect(page.getByText('请输入传感器类型和位置')).toBeVisible()
  for (const field of ['传感器类型', '传感器位置']) {
    await page.getByText(field, { exact: true }).click()
    // Waits until the options have arrived; confirming an empty picker would choose nothing.
    await expect(page.locator('.van-picker-column__item').filter({ visible: true }).first()).toBeVisible()
    await button(page, '确认').filter({ visible: true }).click()
  }
  await button(page, '确定').click()
  await expect(page.getByRole('heading', { name: '甲烷传感器' })).toContainText('1')
  // Matches a span of time by its start and the year of its end, as in 2026-01-02 08:00-2026.
  await expect(page.getByText(/^\d{4}-\d\d-\d\d \d\d:\d\d-\d{4}/)).toBeVisible()

  // The detail decodes to a piece of JSON that breaks off after its first letters. The page must
  // say that there is no such sensor and not fail while reading it.
  await page.goto('./#/safe/SafeMonitor?fromState=index&detail=%7B%22mine')
  await expect(page.getByText('没有找到该传感器')).toBeVisible()
})

test('a wrong login at the service that checks the data signs nobody out', async ({ page, signIn }) => {
  await signIn()
  const refused = page.waitForResponse((answer) => answer.status() === 401)
  // Sends the request on with its other headers intact and a login that the service refuses. The
  // 401 is thus a real answer, and the app must not take it for the end of its own session.
  await page.route('**/quality/mine/daily', (route) =>
    route.continue({ headers: { ...route.request().headers(), authorization: 'Basic x' } }),
  )
  await page.goto('./#/safe/index')
  await refused
  await expect(page.locator('.sensor-row').first()).toBeVisible()
  await page.goto('./#/platform/main')
  await expectSignedIn(page, '陈永福')
})

test('what fills the home bit by bit holds nobody up, and ends with it', async ({ page, signIn }) => {
  await signIn()
  // Counts the trend requests that were started and those that ended without an answer.
  const held = { trends: 0, given: 0 }
  page.on('requestfailed', (request) => {
    if (request.url().includes('/getTransducerLine')) held.given += 1
  })
  // The handler neither answers nor passes the request on, so it stays open until the page gives
  // it up.
  await page.route('**/getTransducerLine*', () => {
    held.trends += 1
  })
  await page.route('**/quality/mine/daily', () => {})
  await page.goto('./#/safe/index')
  // As nothing is answered, the count stops at the number asked for at one time, which is 3.
  await expect.poll(() => held.trends).toBe(3)
  await page.getByRole('button', { name: '甲烷曲线' }).first().click()
  await expect(page.locator('.curve canvas')).toBeVisible()
  // Leaving the home gives up the 3 open requests and starts no further ones. A queue that ran on
  // would have raised the first number.
  expect(held).toEqual({ trends: 3, given: 3 })
})
