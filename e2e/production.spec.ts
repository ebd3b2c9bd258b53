/*
 * Opens the faces of a mine, goes down to a gas curve and a list of people, and returns step by
 * step. Requests for the faces are then cut off, so what appears afterwards must come from what
 * the app has kept.
 */
import { expect, phoneOf, test } from './app'

test('a gas reading of a face shows its curve, and the way back leads to the same faces', async ({ page, signIn }) => {
  await signIn(phoneOf('陈永福'))
  await page.getByText('生产动态', { exact: true }).click()
  await page.getByRole('tab', { name: '掘进' }).click()
  const face = page.locator('.vx-title-view', { hasText: '掘进队' })
  await expect(face).toContainText('正在生产')

  await face.getByRole('button').click()
  await page.locator('.reading-block').getByRole('button', { name: /%CH4/ }).click()
  await expect(page.getByText(/^甲烷曲线查看/)).toBeVisible()
  await expect(page.locator('.curve canvas')).toBeVisible()
  await page.getByLabel('返回').click()
  await page.getByText(/^当前井下人数/).click()
  await expect(page.getByText('人员列表')).toBeVisible()
  await page.getByLabel('返回').click()

  // What was known already is shown again, without asking.
  await page.route('**/workSurface/*', (route) => route.abort())
  await page.getByLabel('返回').click()
  await expect(face).toContainText('正在生产')
  await page.getByRole('tab', { name: '风机' }).click()
  // The tab just tapped can't load its data, so the choice stays with the tab that has some, and
  // its face remains in view.
  await expect(page.getByRole('tab', { name: '掘进' })).toHaveAttribute('aria-selected', 'true')
  await expect(face).toBeVisible()
})
