/*
 * Lets a mine change its gas level and an authority then look for it, on two phones in turn that
 * share the services of one `app`. The change is thus seen through the service and not through
 * anything left on the phone. The second half is about returning: the list has to come back at its
 * row and scroll position without being loaded again.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, runAs, takeAnotherPhone, test } from '../app'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

test('an authority finds a mine under the gas level that it has just changed, and comes back to its row', async ({
  page,
  signIn,
  app,
}) => {
  await signIn(phoneOf('陈永福'))
  await page.getByText('基本信息', { exact: true }).click()
  await page.getByLabel('全部分类').click()
  await button(page, '灾害防治信息').last().click()
  await expect(button(page, /^瓦斯等级/)).toContainText('高瓦斯')
  await page.getByLabel('编辑').click()
  const card = page.locator('.info-item', { hasText: '灾害防治信息' })
  await card.click()
  await page.getByLabel('瓦斯等级').click()
  await button(page, '低瓦斯').click()
  await button(page, '保存').click()
  await expect(card).toBeVisible()
  await page.getByLabel('返回').click()
  await expect(page.getByLabel('全部分类')).toBeVisible()

  // The order matters: the storage is emptied, then the edition changed, and `signIn` last, as it
  // reads the edition from `settings.json` to store the session under the right name. The phone is
  // given because the fixture's default still follows the `mine` edition.
  await takeAnotherPhone(page)
  await runAs(page, app, 'center')
  await signIn(phoneOf('周建国'))
  await button(page, '基础信息').click()
  await button(page, '安川市').click()
  await page.locator('.van-cascader').getByText('青石县').click()
  // Below this county there are only mines: it begins with their gas levels.
  await expect(button(page, /^低瓦斯/)).toContainText('2')
  await expect(button(page, /^高瓦斯/)).toBeDisabled()
  await button(page, /^低瓦斯/).click()
  await expect(page.getByText('煤矿数量共计：2')).toBeVisible()

  const hold = (height: number) => page.setViewportSize({ width: 390, height })
  // Low enough for a short list to be scrolled. In a higher window the position would be cut to
  // less than 70.
  await hold(240)
  const row = page.locator('.vx-list-view', { hasText: '宏远煤矿' })
  await expect(row).toContainText('生产矿井 - 正常生产 - 低瓦斯')
  const place = () => page.evaluate(() => window.scrollY)
  await expect
    .poll(() => page.evaluate(() => window.scrollTo(0, 70)).then(place), 'the window is low enough to be scrolled')
    .toBe(70)
  // A real click would first scroll the row into view and could move the list away from 70.
  await row.dispatchEvent('click')
  await expect(page).toHaveURL(/mineBasicInfo/)
  await hold(844)
  await page.getByLabel('全部分类').click()
  await button(page, '灾害防治信息').last().click()
  await expect(button(page, /^瓦斯等级/)).toContainText('低瓦斯')
  await hold(240)
  // The list can't be loaded from here on, so a row that appears must come from what the app has
  // kept.
  await page.route('**/getCentCorpBasicPage?*', (route) => route.abort())
  await page.getByLabel('返回').click()
  await expect(row).toBeVisible()
  // Polled, because the position can be set only once the rows are drawn.
  await expect.poll(place).toBe(70)
})
