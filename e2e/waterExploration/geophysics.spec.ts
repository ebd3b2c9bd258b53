/*
 * Narrows the list of reports by face and result, opens a file through the phone's script, and
 * returns to a list that is whole again.
 */
import { expect, test } from '../app'

test('a survey is found by its face and result, and its report opens on the phone', async ({ page, signIn }) => {
  await page.addInitScript({ path: 'backend/phone.js' })
  await signIn()
  await page.goto('./#/ts/home')
  // A search that never led to the list.
  await page.evaluate(() => localStorage.setItem('geophyscialSearchParam', '{"result":"异常"}'))
  await page.getByText('物探报告').click()
  const reports = page.locator('.vx-list-view')
  // The stored search for 异常 must not narrow this visit, so a normal result comes first.
  await expect(reports.first()).toContainText('正常')

  await page.getByLabel('搜索').click()
  await page.getByText('工作面名称').click()
  await page.getByText('3105运输顺槽').click()
  await page.getByText('物探结果').click()
  await page.getByText('异常').click()
  // Two quick taps must not put the results into the list twice.
  await page.getByRole('button', { name: '搜索' }).dblclick()
  await expect(page.getByText('没有更多了')).toBeVisible()
  await expect(reports).toHaveText([/3105运输顺槽.*异常/, /3105运输顺槽.*异常/])

  await reports.first().click()
  await page.getByText('60米物探报告.pdf').click()
  await expect.poll(() => page.evaluate<string>('phone.document')).toContain('/files/')

  // The search was for one visit.
  await page.getByLabel('返回').click()
  await expect(reports.first()).toContainText('3107运输顺槽')
  // Reaching the last entry loads more, up to twenty.
  await reports.last().scrollIntoViewIfNeeded()
  await expect(reports).toHaveCount(20)
})
