/*
 * Joins the setting of leaders with the signing in: somebody who has no need to sign in is made a
 * leader by another person and then does it. The phone changes hands twice, so each person starts
 * with a new sign-in and what connects them is what the service has stored.
 */
import { expect, phoneOf, takeAnotherPhone, test } from '../app'

test.use({ geolocation: { longitude: 102.7123, latitude: 25.6234 }, permissions: ['geolocation'] })

test('whoever is made a shift leader has to sign in, and finds it in the records', async ({ page, signIn }) => {
  await signIn(phoneOf('王大勇'))
  await page.getByText('带班签到').click()
  // Shows the state before, so that the open form later is due to the new setting.
  await expect(page.getByText('你无须签到')).toBeVisible()

  await takeAnotherPhone(page)
  await signIn(phoneOf('陈永福'))
  await page.getByText('带班配置').click()
  await page.getByLabel('配置').click()
  await page.getByRole('button', { name: '矿领导' }).click()
  await page.getByRole('checkbox', { name: /王大勇/ }).click()
  await page.getByRole('button', { name: '确认', exact: true }).click()
  // The saved list is waited for before the phone changes, or the choice might not have been
  // stored yet.
  await expect(page.locator('.leader')).toHaveText([/陈永福/, /李秀英/, /王大勇/])

  await takeAnotherPhone(page)
  await signIn(phoneOf('王大勇'))
  await page.getByText('带班签到').click()
  await expect(page.getByText('102.71230, 25.62340')).toBeVisible()
  // The button must say that nothing was signed yet; after the form it counts to one.
  await page.getByRole('button', { name: /未签到/ }).click()
  await page.getByRole('button', { name: '提交' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('button', { name: /已签到1次/ })).toBeVisible()
  await page.getByRole('button', { name: '记录' }).click()
  await expect(page.getByRole('article')).toContainText('今日已签到第1次')
})
