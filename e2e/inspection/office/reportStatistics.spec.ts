/*
 * Follows the report statistics of the center edition from the chart to a county, a mine and its
 * single reports, while a second browser context files a report as that mine. The center's page
 * stays open meanwhile, so its figures can be compared before and after. The filing must come
 * after the first figures are read, as the last check expects the count to have grown from 3 to 4.
 */
import { expect, test } from '../../app'
import { button, signInAtMine } from '../steps'

test.use({ edition: 'center' })

test('a bureau head follows the reports from a county down to one, and sees at once what a mine files', async ({
  page,
  signIn,
  browser,
  app,
}) => {
  test.slow()
  await signIn()
  await page.goto('./#/slenc/home')
  await page.getByText('专项统计').click()
  const reported = page.locator('.figure-row > div').filter({ hasText: '已汇报' })
  await expect(reported).toHaveText(/^3/)

  // The second county's bar is beside its name.
  await page.locator('.charts-base canvas').tap({ position: { x: 40, y: 28 + 48 + 24 } })
  await expect(page.getByText('河湾县全部查询结果：1')).toBeVisible()
  await button(page, '完成确认').click()
  await expect(page.getByText('河湾县全部查询结果：0')).toBeVisible()
  await page.getByRole('tab', { name: '未完成汇报' }).click()
  await button(page, '部分汇报').click()
  const mine = page.locator('article').filter({ hasText: '新源煤矿' })
  await expect(mine).toContainText('已汇报：4/5')
  await page.getByRole('tab', { name: '已完成汇报' }).click()
  // Each of the two tabs keeps its own filter: choosing 部分汇报 in the other one leaves this one
  // pressed.
  await expect(button(page, '完成确认')).toHaveAttribute('aria-pressed', 'true')
  await page.getByRole('tab', { name: '未完成汇报' }).click()

  await mine.click()
  const electricity = page.locator('article').filter({ hasText: '用电情况' })
  await expect(electricity).toContainText('未汇报')
  await page.locator('article').filter({ hasText: '用工情况' }).click()
  await expect(page.getByText('合同签订人数')).toBeVisible()
  await button(page, '返回').click()

  const office = await signInAtMine(browser, app.url, '钱志明')
  await office.getByText('专项汇报').click()
  await office.getByText('用电情况').click()
  await button(office, '写汇报').click()
  await office.getByLabel('日期').click()
  await button(office, '确认').click()
  await office.getByRole('radio', { name: '工用' }).click()
  await office.getByLabel('用电量').fill('1234.5')
  await button(office, '提交').click()
  await expect(office.locator('article').first()).toContainText('待确认')

  // The open page doesn't follow the new report by itself; the figures are checked after going
  // back.
  await expect(electricity).toContainText('未汇报')
  await button(page, '返回').click()
  await expect(page.getByText('河湾县全部查询结果：2')).toBeVisible()
  await button(page, '返回').click()
  await expect(reported).toHaveText(/^4/)
})
