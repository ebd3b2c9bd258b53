/*
 * Uses the app as a mine's staff do: the home with its figures and launchers, the workbench with
 * its tasks, and a scanned code that lets another device in. Failures are set before the step that
 * meets them and lifted before the retry. Much of what is checked is what stays: the home without
 * a network, an opened group and a chosen tab after coming back.
 */
import type { Page } from '@playwright/test'
import { expect, openTab, test } from '../app'

/** A finger drawn to the left over the lower half of the screen. */
async function swipeLeft(page: Page) {
  // Playwright's touchscreen only taps, so the drag goes through Chromium's own protocol. The
  // finger moves from 330 to 60, that is 270 pixels, each step awaited to keep the order. The
  // protocol wants touchEnd without points, which an empty places gives.
  const devtools = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: places.map((x) => ({ x, y: 600 })) })
  await touch('touchStart', 330)
  for (const x of [300, 200, 60]) await touch('touchMove', x)
  await touch('touchEnd')
}

test('the home shows the mine at a glance, and keeps it when the network is lost', async ({ page, signIn }) => {
  await page.route('**/getVideoStatus', (route) => route.fulfill({ status: 503 }))
  await signIn()
  await expect(page.getByText('宏远煤矿')).toBeVisible()
  await expect(page.getByRole('button', { name: '综合评价 92.5' })).toBeVisible()
  // One failed figure shows dashes, and the others keep their values.
  await expect(page.getByRole('button', { name: '工业视频 --' })).toBeVisible()

  await page.context().setOffline(true)
  await openTab(page, '工作台')
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await openTab(page, '首页')
  await expect(page.getByText('宏远煤矿')).toBeVisible()
  await page.context().setOffline(false)
})

test('launchers that a lost network kept from the home can be asked for again', async ({ page, signIn }) => {
  await page.route('**/bs-pitmon/app/**', (route) => route.abort())
  await signIn()
  await expect(page.getByText('获取首页模块失败')).toBeVisible()
  await page.unroute('**/bs-pitmon/app/**')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByRole('button', { name: '外部检查' })).toBeVisible()
  await expect(page.getByText('宏远煤矿')).toBeVisible()
})

test('the workbench leads to tasks, and its tab says how many wait', async ({ page, signIn, app }) => {
  // Set before signing in, so that the first load already finds no such tasks.
  app.services.world.waiting.set('SPEC_REPORT', () => 0)
  await signIn()
  await expect(page.getByRole('tab', { name: '工作台' })).toContainText('10')
  await openTab(page, '工作台')
  await expect(page.getByText('未处置报警(已结束)')).toBeVisible()
  await page.getByText('专项汇报').click()
  await page.getByText('待填报').click()
  await expect(page.getByText('暂无待办事项')).toBeVisible()
  await page.getByText('外部检查').click()
  const task = page.getByRole('button', { name: '待整改隐患 1' })
  await task.click()
  await expect(task).toBeHidden()
  await page.goBack()
  // The group opened before the task is still open, or its entry would not be in sight.
  await expect(task).toBeVisible()

  const done = page.waitForRequest('**/findWorkBenchTaskInfo/2')
  await swipeLeft(page)
  await done
  await expect(page.getByText('已处置报警(已结束)')).toBeVisible()
  await openTab(page, '首页')
  await openTab(page, '工作台')
  await expect(page.getByRole('tab', { name: '已办事项' })).toHaveAttribute('aria-selected', 'true')
})

test('a scanned code lets another device in, once and only when confirmed', async ({ page, signIn }) => {
  // An init script runs ahead of the page's own scripts at each load, so it must be added before
  // the app is loaded.
  await page.addInitScript({ path: 'backend/phone.js' })
  await signIn()
  const granted = page.waitForRequest('**/qrCode/use/L-1024')
  const scan = page.getByRole('button', { name: '扫一扫' })
  await page.route('**/qrCode/infoMobile/**', (route) => route.fulfill({ status: 503 }), { times: 1 })
  await scan.click()
  await expect(page.getByText('服务不可用')).toBeVisible()
  await scan.click()
  await page.getByRole('button', { name: '取消' }).click()
  await scan.click()
  await page.getByRole('button', { name: '确认' }).click()
  await granted
  await expect(page.getByText('授权成功')).toBeVisible()
  // The confirmed code is used up, so scanning the same one again is refused.
  await scan.click()
  await expect(page.getByText('二维码超时或过期！')).toBeVisible()
})
