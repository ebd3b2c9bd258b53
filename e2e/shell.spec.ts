import type { Page } from '@playwright/test'
import { PASSWORD } from '../backend/world'
import { answerTo, expect, fillLogin, phoneOf, test } from './app'

test.beforeEach(({ page }) => page.addInitScript({ path: 'backend/phone.js' }))

const notify = (page: Page, extras: Record<string, string>) =>
  page.evaluate((sent) => {
    const { phone } = window as unknown as { phone: { openNotification: (extras: object) => void } }
    phone.openNotification({ 'cn.jpush.android.ALERT': '请查看<b>公告</b>', ...sent })
  }, extras)

/** Two taps of one hurried finger: a tenth of a second apart, however slow this machine is. */
async function tapTwice(page: Page, at: { x: number; y: number }) {
  const finger = await page.context().newCDPSession(page)
  const now = Date.now() / 1000
  for (const timestamp of [now, now + 0.1]) {
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at], timestamp })
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp })
  }
}

test('a notification leads to its page once the session is open, and nowhere it should not', async ({ page }) => {
  await page.goto('./')
  await page.getByPlaceholder('请输入手机号').waitFor()
  await notify(page, { urlType: 'H5', url: '/aboutUs' })
  await expect(page.getByText('请查看<b>公告</b>')).toBeVisible()
  await page.getByText('确认').click()
  let loginEnds = false
  await page.route('**/app/info/myModule', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1500))
    loginEnds = true
    await route.continue()
  })
  await fillLogin(page, phoneOf('陈永福'), PASSWORD)
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.waitForURL(/#\/aboutUs/)
  expect(loginEnds).toBe(true)
  await page.getByLabel('返回').click()
  await page.waitForURL(/#\/platform\/main/)

  for (const url of ['javascript:alert(1)', '/nowhere']) {
    await notify(page, { urlType: 'H5', url })
    await page.getByText('确认').click()
  }
  await page.waitForTimeout(1300)
  expect(page.url()).toContain('#/platform/main')
})

test('a newer build is offered, and a build that is no longer valid is blocked', async ({ page, app }) => {
  Object.assign(app.services.world, { announcedBuild: 240, validBuild: 240 })
  await page.route('**/version/current/**', async (route) => {
    const answer = await (await answerTo(route, app)).json()
    answer.data.description +=
      '<b style="color:red">更稳</b><img src=x onerror="alert(1)"><a href="javascript:alert(1)">看</a>'
    await route.fulfill({ json: answer })
  })
  await page.goto('./')
  await expect(page.getByText('报警处置更快')).toBeVisible()
  const notes = await page.locator('.notes > span').innerHTML()
  expect(notes.slice(notes.indexOf('<b'))).toBe('<b>更稳</b>看')
  await page.getByText('忽略').click()
  await expect(page.getByText('当前版本已失效，请下载最新版本！')).toBeVisible()
  await page.getByText('确定').click()
  await page.getByText('立即升级').click()
  await expect(page.getByText('% / 100%')).toBeVisible()
  await expect(page.getByText('版本更新中')).toBeHidden()
})

test('an update that the phone may not store holds up nothing', async ({ page, app }) => {
  Object.assign(app.services.world, { announcedBuild: 240, validBuild: 240 })
  await page.addInitScript(
    'cordova.plugins.permissions.requestPermissions = (_, answer) => answer({ hasPermission: false })',
  )
  await page.goto('./')
  await expect(page.getByText('获取权限失败')).toBeVisible()
  await expect(page.getByText('发现新版本')).toBeHidden()
  await page.waitForFunction('phone.reportActivity')
})

test.describe('center', () => {
  test.use({ edition: 'center' })

  test('a hurried second tap does not leave the form below', async ({ page, signIn }) => {
    await signIn()
    await page.goto('./#/slenc/fieldRecord/add')
    const [place, cover] = [page.getByLabel('检查场所'), page.locator('.cover-screen')]
    await place.fill('1201回风巷')
    await page.getByText('被检查单位', { exact: true }).click()
    await expect(cover).toBeVisible()
    const back = await cover.getByLabel('返回').boundingBox()
    await tapTwice(page, { x: (back?.x ?? 0) + 20, y: (back?.y ?? 0) + 20 })
    await expect(cover).toBeHidden()
    await page.waitForTimeout(300)
    await expect(place).toHaveValue('1201回风巷')
    await page.evaluate('phone.pressBack()')
    await page.waitForURL(/#\/platform\/main/)
  })
})
