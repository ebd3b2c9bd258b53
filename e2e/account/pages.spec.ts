/*
 * Tests the smaller pages around the account: legal texts, tabs, the share picture and a demo page
 * for stored documents. Apart from the legal texts, which are opened from the login page, the
 * tests sign in first. The share picture gets the most attention: its download, its size on the
 * screen, and what happens when its file or its address is not to be had.
 */
import { answerTo, expect, openTab, pressBack, test } from '../app'

// The counts tell the two texts apart: clause is how many passages begin with 2.4, bold how many
// strong passages the article has.
for (const { edition, opening, clause, bold } of [
  { edition: 'mine', opening: '感谢您使用“石鸮”', clause: 1, bold: 8 },
  { edition: 'center', opening: '感谢您使用“青鸮”', clause: 0, bold: 0 },
] as const) {
  test.describe(edition, () => {
    test.use({ edition })

    test('the legal texts of the edition can be read before signing in', async ({ page }) => {
      await page.goto('./')
      await page.getByText('用户协议').click()
      await expect(page.getByText(opening)).toBeVisible()
      await expect(page.getByText(/^2\.4 /)).toHaveCount(clause)
      await expect(page.locator('article strong')).toHaveCount(bold)
      await page.getByLabel('返回').click()
      await expect(page.getByPlaceholder('请输入密码')).toBeVisible()
      // Reading without a session must not be taken for a session that has run out.
      await expect(page.getByText('认证失效，重新登录')).toHaveCount(0)
    })
  })
}

test('each tab begins at its top', async ({ page, signIn }) => {
  // The low screen makes the tab long enough to be scrolled; otherwise its position would be 0 in
  // any case.
  await page.setViewportSize({ width: 360, height: 400 })
  await signIn()
  await openTab(page, '我的')
  await page.getByText('设置', { exact: true }).scrollIntoViewIfNeeded()
  await openTab(page, '首页')
  expect(await page.locator('.main-screen > main').evaluate((view) => view.scrollTop)).toBe(0)
})

test('the share picture is saved, or says that it was not', async ({ page, signIn }) => {
  await signIn()
  await openTab(page, '我的')
  await page.getByText('分享').click()
  await expect(page.locator('.van-image img')).toHaveAttribute('src', /\?t=\d+$/)
  // Listens before the click, since the download may start at once.
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: '保存' }).click()
  expect((await download).suggestedFilename()).toBe('石鸮分享二维码.png')

  // The picture is already on the screen, but saving requests it again, so aborting that request
  // is enough to make it fail.
  await page.route('**/share.png?*', (route) => route.abort())
  await page.getByRole('button', { name: '保存' }).click()
  await expect(page.getByText('下载失败')).toBeVisible()
})

test('a share picture of any height leaves room for the button, and opens in full', async ({ page, signIn }) => {
  // A very tall picture: fitted to a width of 360 it would be 960 high and push the button off the
  // screen.
  const body =
    '<svg xmlns="http://www.w3.org/2000/svg" width="600" height="1600"><rect width="600" height="1600"/></svg>'
  await page.route('**/share.png?*', (route) => route.fulfill({ contentType: 'image/svg+xml', body }))
  await signIn()
  await openTab(page, '我的')
  await page.getByText('分享').click()
  await expect(page.locator('.van-image img')).toBeVisible()
  await expect(page.getByRole('button', { name: '保存' })).toBeInViewport({ ratio: 1 })
  await page.locator('.van-image img').click()
  await expect(page.locator('.van-image-preview')).toBeVisible()
  // The back button closes the preview first and must not act on the page beneath it.
  await pressBack(page)
  await expect(page.locator('.van-image-preview')).toBeHidden()
})

test('without the address of a share picture nothing is saved', async ({ page, signIn, app }) => {
  await page.route('**/loadConfig/**', async (route) => {
    // Removing the name from the raw text leaves an entry that the app can't find by its key,
    // while the rest of the configuration stays as it was.
    const answer = await (await answerTo(route, app)).text()
    await route.fulfill({ json: JSON.parse(answer.replace('share_img_url', '')) })
  })
  await signIn()
  await openTab(page, '我的')
  await page.getByText('分享').click()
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
  // Nothing was written to the second document, so reading it must find nothing and also take away
  // the text shown by the first reading.
  await session.getByText('读取DB').click()
  await expect(page.getByText('App Shaft Warden')).toBeHidden()
})
