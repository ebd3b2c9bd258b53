/*
 * Tests the locks of the app, by pattern and by fingerprint, on a pretend phone that is loaded
 * into the page before each test. The tests sign in, set a lock in the settings and restart the
 * app, which must then show the lock and not its screens. They also cover answers that get lost or
 * come late during unlocking, and a session that has expired behind the lock.
 */
import type { Page } from '@playwright/test'
import { expect, openTab, phoneOf, pressBack, restart, test } from '../app'

test.beforeEach(({ page }) => page.addInitScript({ path: 'backend/phone.js' }))

/** Draws over the points of the pad, which are numbered 1 to 9 by rows. */
async function draw(page: Page, points: number[]) {
  const pad = await page.locator('canvas').boundingBox()
  if (!pad) throw new Error('no pad')
  // Repeats the geometry of the pad: a point has a radius of 3 units, with one gap at either side
  // and two between neighbours. On a pad 390 wide the unit is 12 and the gap (390 - 216) / 6 = 29,
  // so point 1 lies at (65, 36) and point 5 at (195, 166), counted from the corner of the pad.
  const unit = Math.min(390 / 32, 12)
  const gap = (pad.width - 18 * unit) / 6
  const at = (point: number): [number, number] => {
    const [row, column] = [Math.floor((point - 1) / 3), (point - 1) % 3]
    return [pad.x + (3 * unit + gap) * (2 * column + 1), pad.y + 3 * unit * (2 * row + 1) + 2 * row * gap]
  }
  const [first = 1] = points
  await page.mouse.move(...at(first))
  await page.mouse.down()
  // The steps send moves in between, as a finger would, instead of jumping from point to point.
  for (const point of points) await page.mouse.move(...at(point), { steps: 4 })
  await page.mouse.up()
}

async function openSettings(page: Page) {
  await openTab(page, '我的')
  await page.getByText('设置', { exact: true }).click()
}

test('a pattern locks the app, and only that pattern opens it', async ({ page, signIn }) => {
  await signIn()
  await openSettings(page)
  await page.getByText('手势登录').click()
  await page.getByText('手势设置').click()
  await draw(page, [1, 2, 3])
  await expect(page.getByText('最少连接4个点，请重新输入')).toBeVisible()
  await draw(page, [1, 2, 3, 6])
  await expect(page.getByText('再次绘制解锁图案')).toBeVisible()
  await draw(page, [1, 2, 3, 5])
  await expect(page.getByText('与上次绘制不一致，请重新绘制')).toBeVisible()
  // After a mismatch the first drawing still counts, so a single matching one completes the
  // setting.
  await draw(page, [1, 2, 3, 6])
  await expect(page.getByText('手势设置成功')).toBeVisible()

  await restart(page)
  await page.locator('canvas').waitFor()
  await expect(page.getByText(/^138\*+\d{3}$/)).toBeVisible()
  await draw(page, [1, 4, 7, 8])
  await expect(page.getByText('手势密码错误，还有4次尝试机会')).toBeVisible()
  // The right pattern is drawn while one of the two calls is lost. The retry must then lead to the
  // home screen without another drawing, and the restart locks the app again for the next round.
  for (const lost of ['**/oauth/token', '**/app/info/myModule']) {
    await page.route(lost, (route) => route.abort())
    await draw(page, [1, 2, 3, 6])
    await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
    await page.unroute(lost)
    await page.getByRole('button', { name: '重试' }).click()
    await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
    await restart(page)
    await page.locator('canvas').waitFor()
  }
  await draw(page, [1, 2, 3, 6])
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
})

test('a fingerprint opens the app; the password always does', async ({ page, signIn }) => {
  // Installed before the app loads, so that its timers run on the clock that is moved forward
  // further down.
  await page.clock.install()
  await signIn()
  await openSettings(page)
  await page.getByRole('switch', { name: '指纹登录' }).click()
  await expect(page.getByText('设置成功')).toBeVisible()

  // This is set again in each new document, so the finger is refused after every restart; the
  // evaluate below changes only the running page.
  await page.addInitScript('window.phone.finger = false')
  await restart(page)
  await expect(page.getByText('点击进行指纹验证')).toBeVisible()
  // No other way in leads past the lock.
  await page.goto('about:blank')
  // Coming from about:blank loads the app anew. From the app's own page a different hash would
  // only change the route.
  await page.goto('./#/platform/safetyCenter')
  await expect(page.getByText('点击进行指纹验证')).toBeVisible()
  // By then the phone has refused the wrong finger.
  await page.clock.runFor(500)
  await page.evaluate('window.phone.finger = true')
  await page.getByText('点击进行指纹验证').click()
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()

  // The finger is refused again in the new document, so the lock stays up while the other ways in
  // are tried.
  await restart(page)
  const password = page.getByText('手机号密码登录')
  await page.getByText('登录方式').click()
  await expect(password).toBeVisible()
  await pressBack(page)
  await expect(password).toBeHidden()
  await page.getByText('登录方式').click()
  await password.click()
  await expect(page.getByPlaceholder('请输入手机号')).toHaveValue(phoneOf('陈永福'))
})

test('whoever changes the account while it is being unlocked reads of no failure', async ({ page, signIn }) => {
  await signIn()
  await openSettings(page)
  await page.getByRole('switch', { name: '指纹登录' }).click()
  await expect(page.getByText('设置成功')).toBeVisible()

  let answerLate = () => {}
  const left = new Promise<void>((resolve) => {
    answerLate = resolve
  })
  await page.route('**/app/info/myModule', (route) => left.then(() => route.continue()))
  // Both waits are set up before the restart, since a request or response that has already passed
  // is not reported later.
  const unlocking = page.waitForRequest('**/app/info/myModule')
  const unlocked = page.waitForResponse('**/app/info/myModule')
  await restart(page)
  // The account may be changed only once the unlocking has sent its request, or there would be no
  // late answer to test.
  await unlocking
  await page.getByText('切换账户').click()
  await page.getByPlaceholder('请输入密码').fill('Xin')
  answerLate()
  await (await unlocked).finished()
  // What is answered next finds the page done with that answer.
  await page.evaluate(() => fetch('./settings.json'))
  // Looks once, without retrying: an assertion that waits for the message to be hidden would also
  // pass after it had been shown and gone.
  expect(await page.getByText(/登录失败|登录已退出/).isVisible()).toBe(false)
  await expect(page.getByPlaceholder('请输入密码')).toHaveValue('Xin')
})

/** The plugins of a slow phone come after the app's first screen: when `bringPlugins` is called. */
function holdPlugins() {
  // The function is sent to the page as source text, so it can use nothing from this module. The
  // plugin is kept aside here and hidden from the app.
  const { FingerprintAuth } = window as { FingerprintAuth?: unknown }
  Object.assign(window, { FingerprintAuth: undefined })
  const waiting: EventListener[] = []
  // Bound to the document, because the native method fails when called without it.
  const listen = document.addEventListener.bind(document)
  document.addEventListener = (type: string, run: EventListener, options?: AddEventListenerOptions) => {
    if (type === 'deviceready') waiting.push(run)
    else listen(type, run, options)
  }
  const bringPlugins = () => {
    // The plugin has to be back before the listeners run, since they may look for it at once.
    Object.assign(window, { FingerprintAuth })
    for (const run of waiting) run(new Event('deviceready'))
  }
  Object.assign(window, { bringPlugins })
}

test('the lock of an expired session goes with it', async ({ page, app, signIn }) => {
  await signIn()
  await openSettings(page)
  await page.getByRole('switch', { name: '指纹登录' }).click()
  await expect(page.getByText('设置成功')).toBeVisible()

  await page.addInitScript(holdPlugins)
  // Only the server forgets the session; the phone still holds its lock and takes the session for
  // a valid one.
  await restart(page, () => app.services.world.refreshTokens.clear())
  await page.getByText('点击进行指纹验证').waitFor()
  await page.evaluate('bringPlugins()')
  const refusal = page.getByText('登录失败，请重新登录')
  await expect(refusal).toBeVisible()
  // The first message must be gone before the tap, or it could be mistaken for the second.
  await expect(refusal).toBeHidden()
  await page.getByText('点击进行指纹验证').click()
  await expect(refusal).toBeVisible()
  await restart(page)
  // The next start shows the login form instead of the lock, with the phone number still filled
  // in.
  await expect(page.getByPlaceholder('请输入手机号')).toHaveValue(phoneOf('陈永福'))
})
