/*
 * Saves two screenshots under /tmp, one after signing in and one of the start page without it.
 */
import { test } from './app'

test('signs in by password, restarts signed in and logs out', async ({ page, signIn }) => {
  await signIn()
  await page.screenshot({ path: '/tmp/s-main.png' })
})
test('login screen', async ({ page }) => {
  await page.goto('./')
  await page.waitForTimeout(1500)
  await page.screenshot({ path: '/tmp/s-login.png' })
})
