/*
 * Uses the demo pages to check which stored values outlast a restart, and that the dictionary and
 * the logout work. Both storage sections carry the same buttons, so each tap goes through the
 * locator of its section, and the toast tells what was read.
 */
import { expect, expectSignedIn, restart, test } from './app'

test('what the demo stores locally outlives a restart, what it stores for the session does not', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.goto('./#/demo/index')
  await page.getByText('本地存储与会话存储').click()
  const [local, session] = [page.locator('section').nth(0), page.locator('section').nth(1)]
  const shown = page.locator('.van-toast--success')
  await local.getByText('写入DB').click()
  await session.getByText('写入DB').click()
  // Reading before the restart proves that the session value was written; otherwise the empty
  // toast afterwards could come from a failed write.
  await session.getByText('读取DB').click()
  await expect(shown).toHaveText('App Shaft Warden')

  await restart(page)
  await expectSignedIn(page, '陈永福')
  await page.goto('./#/demo/db')
  await session.getByText('读取DB').click()
  await expect(shown).toHaveText('')
  await local.getByText('读取DB').click()
  await expect(shown).toHaveText('App Shaft Warden')
  await local.getByText('清空DB').click()
  await local.getByText('读取DB').click()
  await expect(shown).toHaveText('')
})

test('the demo lists the top level of its dictionary, and logs out', async ({ page, signIn }) => {
  // Installed before the page loads, so that its timers run on the clock that is moved below.
  await page.clock.install()
  await signIn()
  await page.goto('./#/demo/index')
  await page.getByText('字典', { exact: true }).click()
  // Timers due within these ten seconds fire now, without the test waiting for them.
  await page.clock.fastForward(10_000)
  await page.getByRole('button', { name: '加载字典列表' }).click()
  await expect(page.locator('.van-cell')).toHaveText(['1-A', '2-B'])

  await page.getByLabel('返回').click()
  await page.getByRole('button', { name: '登出' }).click()
  await expect(page.getByPlaceholder('请输入密码')).toBeVisible()
})
