/*
 * Tests what surrounds the pages: notifications, updates of the app and the step back, with a
 * script standing in for the phone. Notifications are handed in through that script and answered
 * in the page, while the addresses visited or shown prove where they led. Where the outcome
 * depends on timing, the page's clock or the time stamps of touches are set by the test, so a slow
 * machine changes nothing.
 */
import type { Page, Route } from '@playwright/test'
import { PASSWORD } from '../backend/world'
import { answerTo, expect, fillLogin, phoneOf, test } from './app'

// An init script runs before the page's own scripts at each load, so the phone is there again
// after a reload.
test.beforeEach(({ page }) => page.addInitScript({ path: 'backend/phone.js' }))

/**
 * The inner function runs in the browser and can't see the variables of the test, so the values
 * are passed as its argument.
 */
const notify = (page: Page, text: string, url: string) =>
  page.evaluate(
    (extras) => {
      const { phone } = window as unknown as { phone: { openNotification: (extras: object) => void } }
      phone.openNotification(extras)
    },
    { 'cn.jpush.android.ALERT': text, urlType: 'H5', url },
  )

async function confirmNotification(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible()
  await page.getByText('确认').click()
}

/** Two taps of one hurried finger: a tenth of a second apart, however slow this machine is. */
async function tapTwice(page: Page, at: { x: number; y: number }) {
  const finger = await page.context().newCDPSession(page)
  // Touch events carry their time in seconds, hence the division. The page goes by these stamps,
  // however long the sending takes.
  const now = Date.now() / 1000
  for (const timestamp of [now, now + 0.1]) {
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at], timestamp })
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp })
  }
}

test('a notification leads to its page once the session is open, and nowhere it should not', async ({ page }) => {
  const visited: string[] = []
  page.on('framenavigated', (frame) => {
    const { hash } = new URL(frame.url())
    // Repeated events for the same address are dropped, so the list holds just the changes.
    if (hash !== visited[visited.length - 1]) visited.push(hash)
  })
  await page.clock.install()
  await page.goto('./#/login')
  await page.getByPlaceholder('请输入手机号').waitFor()
  await notify(page, '请查看<b>公告</b>', '/aboutUs')
  // The text is looked for with its tags spelled out, so it is found only if the page shows them
  // as plain characters.
  await confirmNotification(page, '请查看<b>公告</b>')
  // Holds back a request that the login needs, which keeps the session half open for as long as
  // the test wants.
  const lastStep = new Promise<Route>((resolve) => page.route('**/app/info/myModule', resolve))
  await fillLogin(page, phoneOf('陈永福'), PASSWORD)
  await page.getByRole('button', { name: '登录', exact: true }).click()
  const held = await lastStep
  // Five seconds pass for the page while the login hangs. If the notification waited for a set
  // time and not for the session, its page would open too early and stand before the main page in
  // the list.
  await page.clock.fastForward(5000)
  await held.continue()
  await page.waitForURL(/#\/aboutUs/)
  await page.getByLabel('返回').click()
  await page.waitForURL(/#\/platform\/main/)

  const urls = ['javascript:alert(1)', '/nowhere', '/aboutUs']
  // All three are sent before the first is answered, so they have to queue and come up in turn.
  for (const url of urls) await notify(page, `请查看${url}`, url)
  for (const url of urls) await confirmNotification(page, `请查看${url}`)
  await page.waitForURL(/#\/aboutUs/)
  // The first two addresses of the queue leave no trace here: after the return to the main page
  // there is one more entry, from the third.
  expect(visited).toEqual(['#/login', '#/platform/main', '#/aboutUs', '#/platform/main', '#/aboutUs'])
})

test('a notification comes again after the step back that closed it, until it is answered', async ({
  page,
  signIn,
}) => {
  await page.clock.install()
  await signIn()
  await page.goto('./#/aboutUs')
  const alarm = page.getByText('1201工作面瓦斯超限')
  await notify(page, '1201工作面瓦斯超限', '/aboutUs')
  await expect(alarm).toBeVisible()
  // With the clock stopped, the page's timers move only as far as the test lets them. Otherwise
  // the short gap before the notification returns could pass unseen.
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.goBack()
  // Moves the page's time on by 20 ms and tells whether the notification is still visible. Polling
  // ends at the first false, before it can come back.
  const isFading = async () => {
    await page.clock.runFor(20)
    return alarm.isVisible()
  }
  await expect.poll(isFading).toBe(false)
  await page.clock.resume()
  await expect(alarm).toBeVisible()
  await page.evaluate('phone.pressBack()')
  await notify(page, '3号风机停风', '/aboutUs')
  await expect(page.getByText('3号风机停风')).toBeVisible()
  await expect(page).toHaveURL(/#\/platform\/main/)
})

test('a newer build is offered, and a build that is no longer valid is blocked', async ({ page, app }) => {
  // Both numbers are set to 240, so the running build is outdated and invalid at once: the offer
  // comes first, and the block follows when it is ignored.
  Object.assign(app.services.world, { announcedBuild: 240, validBuild: 240 })
  await page.route('**/version/current/**', async (route) => {
    // Takes the service's own answer and adds to its description, so the rest of the offer stays
    // as it was.
    const answer = await (await answerTo(route, app)).json()
    answer.data.description +=
      '<b style="color:red">更稳</b><img src=x onerror="alert(1)"><a href="javascript:alert(1)">看</a>'
    await route.fulfill({ json: answer })
  })
  await page.goto('./')
  await expect(page.getByText('报警处置更快')).toBeVisible()
  const notes = await page.locator('.notes > span').innerHTML()
  // Of what was added, the bold text remains without its style, the image is gone, and the link
  // has shrunk to its word.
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
  // Replaces the phone's question with one that answers no at once.
  await page.addInitScript(
    'cordova.plugins.permissions.requestPermissions = (_, answer) => answer({ hasPermission: false })',
  )
  await page.goto('./')
  await expect(page.getByText('获取权限失败')).toBeVisible()
  await expect(page.getByText('发现新版本')).toBeHidden()
  // The start has to go on after the refusal: the wait ends once the app has set this function on
  // the phone.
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
    // Both taps hit the same spot, 20 pixels inside the button. The first closes the cover, and
    // the second would reach whatever lies below it.
    await tapTwice(page, { x: (back?.x ?? 0) + 20, y: (back?.y ?? 0) + 20 })
    await expect(cover).toBeHidden()
    // A form that is left after all can't open its list again.
    await page.getByText('被检查单位', { exact: true }).click()
    await cover.getByLabel('返回').click()
    await expect(place).toHaveValue('1201回风巷')
    await page.evaluate('phone.pressBack()')
    await page.waitForURL(/#\/platform\/main/)
  })
})
