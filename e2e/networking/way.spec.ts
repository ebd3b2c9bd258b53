/*
 * Follows an authority from the figures of a county to the list behind one of them, to a single
 * mine and back again. The large world makes the list long enough to scroll, so that returning to
 * the same row means something. The second test reaches the same figures from the overview and
 * checks that the chosen county comes along.
 */
import { expect, openTab, test } from '../app'
import { scrollTo, tapRow, topOf } from '../lists'

test.use({ edition: 'center', world: { large: true } })

test('an authority goes from a figure to its mines, to what one of them sends, and back to the same row', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.getByText('联网数据', { exact: true }).click()
  // The home has a choice of areas too.
  await page.waitForURL(/networkingInformation/)
  await page.locator('.area-choice').click()
  await page.locator('.van-popup').getByText('河湾县').click()
  const figures = page.locator('.figure-row').last()
  await expect(figures).toHaveText('333座异常333座正常0座未接入煤矿')
  await figures.getByText('异常').click()
  await expect(page.getByText('工业视频联网异常煤矿数')).toHaveText(/ 333$/)

  // The row at index 47 is not there at first; scrollTo turns the wheel until enough rows have
  // been loaded.
  const row = page.locator('.vx-list-view').nth(47)
  await scrollTo(row)
  await expect(row).toContainText('异常')
  const name = await row.getByRole('heading').innerText()

  const top = await tapRow(row)
  await expect(page.locator('.mine-coal-name')).toHaveText(name)
  await expect(page.locator('.system-states')).toContainText('工业视频异常')
  // Recording starts on the page of the mine, so it covers both ways back and nothing of the way
  // down. Neither may ask the network service again.
  const asked: string[] = []
  page.on('request', (request) => request.url().includes('/network/') && asked.push(request.url()))
  await page.getByLabel('返回').click()
  await expect(row).toContainText(name)
  // Both positions are rounded to whole pixels, and the first was taken at the moment of the tap,
  // so they can be compared exactly. The poll gives the list time to scroll back.
  await expect.poll(() => topOf(row)).toBe(top)
  await page.getByLabel('返回').click()
  await expect(figures).toHaveText('333座异常333座正常0座未接入煤矿')
  // The figures are the last on their page, so being in view shows that this page has kept its
  // place as well.
  await expect(figures).toBeInViewport()
  expect(asked).toEqual([])
})

test('the overview of a county leads to the figures of that county', async ({ page, signIn }) => {
  await signIn()
  await openTab(page, '一张图')
  await page.locator('.area-choice').click()
  await page.locator('.van-popup').getByText('河湾县').click()
  await page.locator('.vx-title-view', { hasText: '数据联网情况' }).getByText('更多').click()
  await expect(page).toHaveURL(/networkingInformation/)
  await expect(page.locator('.area-choice')).toContainText('河湾县')
  await expect(page.locator('.figure-row').last()).toHaveText('333座异常333座正常0座未接入煤矿')
})
