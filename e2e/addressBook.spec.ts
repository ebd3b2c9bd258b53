import { expect, phoneOf, test } from './app'

test('a contact is found, and not called in vain', async ({ page, signIn }) => {
  await signIn()
  await page.getByText('通讯录').click()
  await page.getByText(/^调度室（\d+）/).click()
  await expect(page.getByRole('button', { name: '孙丽' })).toBeVisible()
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')))
  await expect(page.getByText(/^安全科（\d+）/)).toBeVisible()

  await page.getByText('搜索').click()
  const field = page.getByPlaceholder('搜索')
  await field.fill('欧阳')
  await expect(page.getByText('找不到关于"欧阳"的联系人')).toBeVisible()
  await field.fill('秀英')
  await page.getByText('李秀英').click()
  await expect(page.getByText(phoneOf('李秀英'))).toBeVisible()
  await page.getByText('视频通话').click()
  await expect(page.getByText('抱歉，您暂未开通此功能')).toBeVisible()
})

test('a broken address shows the page without a contact', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/platform/addressDetail?item={"cut')
  await expect(page.getByText('电话号码')).toBeVisible()
})
