/*
 * Drives the message centre, first for a design that needs approval, then for a warning. Locators
 * are resolved anew at each use, so they stay good after dialogs close and lists reload. Order
 * counts: the unread number falls only after the approval, and the warning has to outlast one
 * closing before the other handles it.
 */
import { expect, phoneOf, pressBack, test } from '../app'

test('a message leads to a design, which is agreed to with the right password alone', async ({ page, signIn }) => {
  await signIn(phoneOf('王大勇'))
  await page.getByText('瓦斯管理', { exact: true }).last().click()
  await page.getByRole('button', { name: '消息中心' }).click()
  const messages = page.getByText(/等待您审批$/)
  await expect(messages).toHaveCount(7)
  await messages.first().click()
  await page.getByRole('button', { name: '处理' }).click()

  await expect(page.getByRole('heading', { name: '钻孔设计审批' })).toBeVisible()
  const agree = page.getByRole('button', { name: '同意' })
  await agree.click()
  const [opinion, password] = [page.getByPlaceholder('审批意见'), page.getByPlaceholder('审批密码')]
  await opinion.fill('同意按设计施工')
  await pressBack(page)
  await expect(opinion).toBeHidden()

  await agree.click()
  await password.fill('Tanshui2025')
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('密码错误')).toBeVisible()
  // Asked only once the error shows; before the answer came, this would pass and prove nothing.
  await expect(page.getByText('已审批')).toBeHidden()

  await agree.click()
  // The opinion outlives both the way back and the refused password, while the password is typed
  // anew.
  await expect(opinion).toHaveValue('同意按设计施工')
  await password.fill('Tanshui2026')
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('审批同意')).toBeVisible()
  await expect(page.getByText('已审批')).toBeVisible()
  await expect(agree).toBeHidden()

  await page.getByRole('button', { name: '返回' }).click()
  await expect(messages).toHaveCount(7)
  await page.getByRole('button', { name: '未读' }).click()
  // The list above still held all 7: approval only marks its message as read, so 7 - 1 = 6 are
  // unread.
  await expect(messages).toHaveCount(6)
})

test('a warning is handled by its button, and not by the way back from it', async ({ page, signIn }) => {
  const handled: string[] = []
  page.on('request', (request) => request.url().includes('/messageWarn/handle') && handled.push(request.url()))
  await signIn()
  await page.goto('./#/messageCenter/index')
  await page.getByRole('tab', { name: '警告消息' }).click()
  const warning = page.locator('.van-cell', { hasText: '仍未探水' }).first()
  const unread = warning.getByRole('img', { name: '未读' })
  const close = page.getByRole('button', { name: '关闭' })
  await warning.click()
  await expect(close).toBeVisible()
  await pressBack(page)
  await expect(close).toBeHidden()
  await expect(unread).toBeVisible()

  await warning.click()
  await close.click()
  await expect(unread).toBeHidden()
  // Counts both rounds together: had the way back sent the request too, this would be 2.
  expect(handled).toHaveLength(1)
})
