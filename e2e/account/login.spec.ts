/*
 * Tests signing in and out, in both editions where the steps are shared: by password, by SMS code
 * and by a session kept over a restart. The services are pretend ones whose codes and tokens the
 * tests can read or delete, while routes on the page make single calls fail. Throughout, a lost
 * answer may cost a retry but not the session, whereas an expired session leads back to the login
 * form.
 */
import type { Page } from '@playwright/test'
import { PASSWORD } from '../../backend/world'
import { expect, expectSignedIn, fillLogin, openTab, phoneOf, pressBack, restart, test, typeDigits } from '../app'

/**
 * The exact match keeps out other buttons whose names merely contain 登录.
 */
const login = (page: Page) => page.getByRole('button', { name: '登录', exact: true }).click()

// Each edition brings a user, a colleague who signs in after him, and in lastStep the request that
// the restart test makes fail.
for (const { edition, name, colleague, lastStep } of [
  { edition: 'mine', name: '陈永福', colleague: '李秀英', lastStep: '**/hasResponsibleAuth' },
  { edition: 'center', name: '周建国', colleague: '林晓梅', lastStep: '**/getLogicSelectTree?*' },
] as const) {
  test.describe(edition, () => {
    test.use({ edition })

    test('a wrong password is refused, and the next try needs the picture code', async ({ page, app }) => {
      await page.goto('./')
      await fillLogin(page, phoneOf(name), 'wrong')
      // The attempt without a network reports the connection and not the password. The same input
      // is then sent again with Enter and refused by the service.
      await page.context().setOffline(true)
      await login(page)
      await expect(page.getByText('网络连接失败')).toBeVisible()
      await page.context().setOffline(false)
      await page.getByPlaceholder('请输入密码').press('Enter')
      await expect(page.getByText('密码错误或用户不存在')).toBeVisible()
      await expect(page.getByAltText('图形验证码')).toHaveAttribute('src', /^data:image/)
      // What an open keyboard leaves of a small phone.
      await page.setViewportSize({ width: 360, height: 360 })
      // A ratio of 1 demands the whole button, not just its edge.
      await expect(page.getByRole('button', { name: '登录', exact: true })).toBeInViewport({ ratio: 1 })

      await page.getByPlaceholder('请输入密码').fill(PASSWORD)
      // Even the right password doesn't get through now: the form first asks for the picture code.
      await login(page)
      await expect(page.getByText('请输入图形验证码')).toBeVisible()
      // A map keeps the order of insertion, so the last value belongs to the newest picture.
      await page.getByPlaceholder('请输入图形验证码').fill([...app.services.world.pictureCodes.values()].pop() ?? '')
      await login(page)
      await expect(page.getByText('登录成功')).toBeVisible()
      await expectSignedIn(page, name)
    })

    test('signs in by SMS code, whose wait goes on while the screen is left', async ({ page, app }) => {
      await page.goto('./')
      await page.getByText('短信验证码登录').click()
      await page.getByPlaceholder('请输入手机号').fill('13900000000')
      await page.getByText('获取验证码').click()
      await expect(page.getByText('手机号不存在')).toBeVisible()
      // The unknown number must not have started the wait, or this second request would be held
      // back.
      await page.getByPlaceholder('请输入手机号').fill(phoneOf(name))
      await page.getByText('获取验证码').click()
      await expect(page.getByText('短信验证码发送成功')).toBeVisible()
      await page.getByText('用户协议').click()
      await page.getByLabel('返回').click()
      // The countdown goes on after the visit to the agreement, and a tap during it sends nothing
      // but a notice to wait.
      await page.getByText(/\d秒后重发/).click()
      await expect(page.getByText('请稍后再试')).toBeVisible()

      await page.getByPlaceholder('请输入短信验证码').click()
      await typeDigits(page, app.services.world.smsCodes.get(phoneOf(name)))
      await login(page)
      await expectSignedIn(page, name)
    })

    test('stays signed in over a restart, until the session has expired', async ({ page, app, signIn }) => {
      await signIn()
      await restart(page)
      await expectSignedIn(page, name)

      await restart(page, () => {
        // Both kinds of token go, since a refresh token that is left could be exchanged for a new
        // session.
        app.services.world.tokens.clear()
        app.services.world.refreshTokens.clear()
      })
      await expect(page.getByText('登录失败，请重新登录')).toBeVisible()
      await expect(page.getByPlaceholder('请输入手机号')).toHaveValue(phoneOf(name))
    })

    test('a start that loses an answer signs nobody out, and goes on from there', async ({ page, signIn }) => {
      await signIn()
      const renewals: string[] = []
      page.on('request', (request) => {
        if (request.url().endsWith('/oauth/token')) renewals.push(request.url())
      })
      await page.route(lastStep, (route) => route.abort())
      await restart(page)
      const retry = page.getByRole('button', { name: '重试' })
      await retry.waitFor()
      // Waiting starts before the click, as the request may fail before the next line is reached.
      // It also makes sure that the retry was really lost before the route is lifted.
      const lostAgain = page.waitForEvent('requestfailed')
      await retry.click()
      await lostAgain
      await page.unroute(lastStep)
      await retry.click()
      await expectSignedIn(page, name)
      // One start and two retries renewed the session only once, so a retry goes on from the lost
      // step and doesn't begin again.
      expect(renewals).toHaveLength(1)

      // An answer of 503 must leave the same way out as a lost one, here used to change the
      // account.
      await page.route(lastStep, (route) => route.fulfill({ status: 503 }))
      await restart(page)
      await page.getByRole('button', { name: '切换账户' }).click()
      await expect(page.getByPlaceholder('请输入手机号')).toHaveValue(phoneOf(name))
    })

    test('logs out and lets somebody else sign in', async ({ page, signIn }) => {
      await signIn()
      await openTab(page, '我的')
      await page.getByText('设置').click()
      await page.getByText('退出登录').click()
      // The back button closes the question and, like 取消, leaves the user signed in; only 确认 logs
      // out.
      await pressBack(page)
      await expect(page.getByText('确定退出当前账号吗')).toBeHidden()
      await page.getByText('退出登录').click()
      await page.getByText('取消').click()
      await page.getByText('退出登录').click()
      await page.getByText('确认').click()
      await fillLogin(page, phoneOf(colleague), PASSWORD)
      await login(page)
      await expectSignedIn(page, colleague)
    })
  })
}

test('whoever a service signs out reads why, and not what his screen could not load', async ({ page, signIn }) => {
  // The 401 comes from a screen opened after the login, so the session ends in the middle of use.
  await page.route('**/getOnsiteListMineSide?*', (route) => route.fulfill({ status: 401 }))
  await signIn()
  await page.getByRole('button', { name: '外部检查' }).click()
  await expect(page.getByText('请求未授权')).toBeVisible()
})

for (const [part, address, reason] of [
  ['configuration', '**/loadConfig/**', '服务不可用'],
  ['code', '**/catalogue*', '页面加载失败，请检查网络后重试'],
] as const) {
  test(`says that it could not start without its ${part}, and tries again`, async ({ page, signIn }) => {
    await signIn()
    await page.route(address, (route) => route.fulfill({ status: 503 }))
    await restart(page)
    // The reason must stand in the page itself, within main, beside the button that tries again.
    await expect(page.getByRole('main').getByText(reason)).toBeVisible()
    await page.unroute(address)
    await page.getByRole('button', { name: '重试' }).click()
    await expectSignedIn(page, '陈永福')
  })
}

test('code that gets lost while the user types is asked for again at the login', async ({ page }) => {
  // The code is asked for as soon as the login page opens. Its loss is awaited before the route is
  // lifted, so that the login has to request it a second time.
  await page.route('**/catalogue*', (route) => route.abort())
  const lost = page.waitForEvent('requestfailed', (request) => request.url().includes('catalogue'))
  await page.goto('./')
  await lost
  await page.unroute('**/catalogue*')
  await fillLogin(page, phoneOf('陈永福'), PASSWORD)
  await login(page)
  await expectSignedIn(page, '陈永福')
})

test('two quick presses of the back button leave the app', async ({ page, signIn }) => {
  const left: string[] = []
  await page.exposeFunction('leave', () => left.push(page.url()))
  // Stands in for the phone's own exit. The exposed function is looked up only when the app calls
  // it, so it need not exist yet when this script runs.
  await page.addInitScript(() => Object.assign(navigator, { app: { exitApp: () => Reflect.get(window, 'leave')() } }))
  await signIn()
  await pressBack(page)
  await expect(page.getByText('再按一次退出应用')).toBeVisible()
  await expect(page.getByText('再按一次退出应用')).toBeHidden()
  // The notice has gone, so this press counts as a first one again; only the next, right after it,
  // leaves the app.
  await pressBack(page)
  expect(left).toEqual([])
  await pressBack(page)
  await expect.poll(() => left).toHaveLength(1)
})
