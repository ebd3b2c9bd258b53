/*
 * Tests replacing a forgotten password: a number is entered, a code arrives by SMS, and a new
 * password is set with it. Two helpers take the page through the first and the last step, and the
 * tests differ in what happens between them. The codes are read from the pretend services, and
 * routes hold back, lose or refuse the sending.
 */
import type { Page } from '@playwright/test'
import { expect, fillLogin, phoneOf, test, typeDigits } from '../app'

const NEW_PASSWORD = 'Xin2027!'
const phone = phoneOf('陈永福')

/**
 * Returns right after confirming, without waiting for the code to be sent, because some tests
 * expect a refusal. Whoever needs the code must first wait for the page that counts down.
 */
async function askForCode(page: Page, number: string) {
  await page.goto('./')
  await page.getByText('忘记密码？').click()
  await page.waitForURL(/changePwdPage/)
  await page.getByPlaceholder('请输入手机号').fill(number)
  // Enter doesn't send the code yet; it brings up the question that the next step confirms.
  await page.getByPlaceholder('请输入手机号').press('Enter')
  await page.getByRole('button', { name: '确认发送' }).click()
}

async function setPassword(page: Page, password: string) {
  await page.getByPlaceholder('请输入新密码').fill(password)
  await page.getByPlaceholder('请再次确认新密码').fill(password)
  await page.getByRole('button', { name: '设置新密码' }).click()
}

test('a forgotten password is replaced by a new one', async ({ page, app }) => {
  await askForCode(page, phone)
  await expect(page.getByText('后可重新发送验证码')).toBeVisible()
  const next = page.getByRole('button', { name: '下一步' })
  await expect(next).toBeDisabled()
  await typeDigits(page, app.services.world.smsCodes.get(phone))
  await next.click()

  await page.getByPlaceholder('请输入新密码').fill(NEW_PASSWORD)
  await page.getByPlaceholder('请再次确认新密码').fill(`${NEW_PASSWORD}?`)
  // One character more in the second field keeps the button disabled. The helper then fills both
  // fields anew, which replaces what they hold.
  await expect(page.getByRole('button', { name: '设置新密码' })).toBeDisabled()
  await setPassword(page, NEW_PASSWORD)
  await expect(page.getByText('修改密码成功')).toBeVisible()

  await page.waitForURL(/#\/login$/)
  // Only signing in with the new password proves that it was really stored.
  await fillLogin(page, phone, NEW_PASSWORD)
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.waitForURL(/#\/platform\/main/)
})

test('a wrong code is refused with the words of the user centre', async ({ page, app }) => {
  await askForCode(page, phone)
  await expect(page.getByText('后可重新发送验证码')).toBeVisible()
  // Picks a code that is sure to be wrong: 1111, or 2222 should 1111 happen to be the real one.
  await typeDigits(page, app.services.world.smsCodes.get(phone) === '1111' ? '2222' : '1111')
  await page.getByRole('button', { name: '下一步' }).click()
  // The wrong code still leads on to the password page; it is refused only when the new password
  // is sent along with it.
  await setPassword(page, NEW_PASSWORD)
  await expect(page.getByText('验证码错误或已过期')).toBeVisible()
  await page.waitForURL(/#\/login$/)
})

test('nobody leaves while the code is on its way to him', async ({ page }) => {
  await page.addInitScript({ path: 'backend/phone.js' })
  let send = () => {}
  const late = new Promise<void>((resolve) => {
    send = resolve
  })
  // Holds the request until send is called, so that the back button can be pressed in between.
  await page.route('**/mobile/smsCode*', (route) => late.then(() => route.continue()))
  const sending = page.waitForRequest('**/mobile/smsCode*')
  await askForCode(page, phone)
  await sending
  const visited: string[] = []
  // Attached after the form has sent its request, so earlier navigations don't count. A back step
  // would show up as an additional address before CodeVerify.
  page.on('framenavigated', (frame) => visited.push(frame.url()))
  await page.evaluate('phone.pressBack()')
  send()
  await page.waitForURL(/CodeVerify/)
  expect(visited).toEqual([expect.stringContaining('CodeVerify')])
})

test('no code can be sent to an unknown number', async ({ page }) => {
  await askForCode(page, '13900000000')
  await expect(page.getByText('验证码发送失败')).toBeVisible()
  // The user stays on the form and can correct the number he typed.
  await expect(page.getByPlaceholder('请输入手机号')).toHaveValue('13900000000')
})

test('the code sent earlier still serves when no new one can be sent', async ({ page, app }) => {
  await askForCode(page, phone)
  await expect(page.getByText('后可重新发送验证码')).toBeVisible()
  // Starting over for the same number leads to the code page with sending on offer, so the first
  // code is still the one the service knows.
  await askForCode(page, phone)
  await typeDigits(page, app.services.world.smsCodes.get(phone))
  await page.route('**/mobile/smsCode*', (route) => route.abort())
  await page.getByRole('button', { name: '重新发送' }).click()
  await expect(page.getByText('验证码发送失败')).toBeVisible()
  const next = page.getByRole('button', { name: '下一步' })
  await expect(next).toBeDisabled()

  await page.locator('.van-password-input__security').tap()
  // The typed code must outlast the failed sending: one more digit is enough to enable the button
  // again, and the reset then succeeds.
  await typeDigits(page, '0')
  await next.click()
  await setPassword(page, NEW_PASSWORD)
  await expect(page.getByText('修改密码成功')).toBeVisible()
})

test('a new code refused for the day says so', async ({ page }) => {
  await askForCode(page, phone)
  await expect(page.getByText('后可重新发送验证码')).toBeVisible()
  await askForCode(page, phone)
  const again = page.getByRole('button', { name: '重新发送' })
  await again.waitFor()
  // The answer has code 0, yet data is false, and that alone must count as not sent.
  const refusal = { code: 0, data: false, msg: '今日发送次数已用完' }
  await page.route('**/mobile/smsCode*', (route) => route.fulfill({ json: refusal }))
  await again.click()
  await expect(page.getByText('验证码发送失败')).toBeVisible()
})
