/*
 * Checks the search for mines in a large world, where results come in portions. One request is
 * held back to arrive after a newer one, then a row far down is opened and left again. Words, rows
 * and scroll position must survive that without another request.
 */
import type { Route } from '@playwright/test'
import { expect, test } from '../app'
import { tapRow, topOf } from '../lists'

test.use({ edition: 'center', world: { large: true } })

test('a search keeps what it found for the way back, and never shows what older words have found', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.goto('./#/networkingInformation/searchCenter')
  const field = page.getByPlaceholder('请输入煤矿名称')
  const rows = page.locator('.mine-links')
  // Resolves with the route of the older search without answering it, while other requests go
  // through. The blank typed after the word must be gone by then, or the comparison would not
  // match.
  const late = new Promise<Route>((resolve) => {
    page.route('**/pageNetworkMineDetailData?*', (route) =>
      route.request().postDataJSON().mineName === '金河' ? resolve(route) : route.continue(),
    )
  })
  await field.fill('金河 ')
  const held = await late
  await field.fill(' 宏发')
  // The older answer arrives after the newer words were typed, so its mine must not appear.
  await held.fulfill({ json: { code: 0, data: { records: [{ orgCode: 1, orgName: '金河煤矿' }], total: 1 } } })
  await expect(rows.first()).toContainText('宏发')
  await expect(page.getByText('金河煤矿')).toHaveCount(0)

  // The twentieth row in view makes the list load on, which the row at index 33 needs to exist.
  await rows.nth(19).scrollIntoViewIfNeeded()
  await expect.poll(() => rows.count()).toBeGreaterThanOrEqual(40)
  const row = rows.nth(33)
  await row.scrollIntoViewIfNeeded()
  const name = await row.getByRole('button').innerText()
  // Only its name leads on.
  await row.getByText('人员定位').click()
  const top = await tapRow(row, row.getByRole('button'))
  await expect(page.locator('.mine-coal-name')).toContainText(name)
  const asked: string[] = []
  page.on('request', (request) => asked.push(request.url()))
  await page.getByLabel('返回').click()
  await expect.poll(() => topOf(row)).toBe(top)
  await expect(field).toHaveValue('宏发')
  expect(asked.filter((url) => url.includes('pageNetworkMineDetailData'))).toEqual([])
})
