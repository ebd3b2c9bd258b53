/*
 * Walks through pages that need little data: the legal texts before login, the share picture and a
 * storage demo. The loop builds the first test once per edition, so each run is checked against
 * its own opening words. The other two tests sign in first and run with the edition that the
 * fixtures give by default.
 */
import { expect, openTab, test } from './app'

for (const { edition, opening, clause } of [
  { edition: 'mine', opening: '感谢您使用“石鸮”', clause: 1 },
  { edition: 'center', opening: '感谢您使用“青鸮”', clause: 0 },
] as const) {
  test.describe(edition, () => {
    test.use({ edition })

    test('the legal texts of the edition can be read before signing in', async ({ page }) => {
      await page.goto('./')
      await page.getByText('用户协议').click()
      await expect(page.getByText(opening)).toBeVisible()
      // Clause 2.4 tells the editions apart: it is found once in the first and not at all in the
      // second, so a mix-up of the texts fails here.
      await expect(page.getByText(/^2\.4 /)).toHaveCount(clause)
      await page.getByLabel('返回').click()
      await expect(page.getByPlaceholder('请输入密码')).toBeVisible()
      await expect(page.getByText('认证失效，重新登录')).toHaveCount(0)
    })
  })
}

test('the share picture is saved, or says that it was not', async ({ page, signIn }) => {
  await signIn()
  await openTab(page, '我的')
  await page.getByText('分享').click()
  await expect(page.locator('.van-image img')).toHaveAttribute('src', /\?t=\d+$/)
  // The wait starts before the click, because a download that begins before anyone listens would
  // be missed.
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: '保存' }).click()
  expect((await download).suggestedFilename()).toBe('石鸮分享二维码.png')

  await page.route('**/share.png?*', (route) => route.abort())
  await page.getByRole('button', { name: '保存' }).click()
  await expect(page.getByText('下载失败')).toBeVisible()
})

test('the demo keeps a text in each of its documents', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/demo/db')
  const [local, session] = [page.locator('section').nth(0), page.locator('section').nth(1)]
  await local.getByText('写入DB').click()
  await local.getByText('读取DB').click()
  await expect(page.getByText('App Shaft Warden')).toBeVisible()
  // The text was written through the first section, so reading in the second must not bring it up.
  await session.getByText('读取DB').click()
  await expect(page.getByText('App Shaft Warden')).toBeHidden()
})
