/*
 * Tests the accident statistics of an authority: the figures, the table of regions and the lists
 * of mines, which have to agree on year and region. One test uses a world with thousands of mines
 * to check that going back restores the place in the list without loading everything again.
 * Another loses the first answer to each of four calls and checks what the page shows until they
 * are asked for again.
 */
import { expect, test } from '../app'
import { scrollTo, tapRow, topOf } from '../lists'

test.use({ edition: 'center' })

const thisYear = new Date().getFullYear()

test.describe('with thousands of mines', () => {
  test.use({ world: { large: true } })

  test('an authority goes from its counter to the accidents of a mine, and back to the same row', async ({
    page,
    signIn,
  }) => {
    await signIn()
    await page.getByRole('button', { name: '安责险' }).click()
    await page.getByText('监测预警').click()
    await page.getByRole('button', { name: '当年事故数 1000' }).click()
    await expect(page.getByText('煤矿：2000 事故数：1000')).toBeVisible()
    const mine = page.locator('.vx-list-view').nth(102)
    await scrollTo(mine)
    const name = (await mine.getByRole('heading').textContent()) ?? ''
    // From here the row is found by its name: a locator by position is looked up afresh on each
    // use and would follow whatever stands at that place.
    const row = page.getByRole('heading', { name, exact: true })
    const top = await tapRow(row)
    await expect(page.getByRole('heading', { level: 2 })).toHaveText(name)

    const asked: string[] = []
    // The listener is attached only once the mine is open, so the array holds just what is asked
    // for on the way back.
    page.on('request', (request) => request.url().includes('/accident/info/') && asked.push(request.url()))
    await page.getByLabel('返回').click()
    await expect.poll(() => topOf(row)).toBe(top)
    await page.getByRole('tab', { name: '事故统计' }).click()
    // The cells of the footer are read as one text: 合计, then 2000 mines, then 1000 accidents.
    await expect(page.locator('tfoot')).toHaveText('合计20001000')
    // Of the calls under this path only the one for the years may be sent again; the list and the
    // totals must come from what was loaded before.
    expect(asked).toEqual([expect.stringContaining('getAccidYrar')])
  })
})

test('a year and a region hold for the figures as for the mines, also after a search', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/accidentNew/index')
  const figures = page.locator('.vx-title-view', { hasText: '同比' })
  // 3 accidents after 5 in the year before are 2 fewer, and -2/5 is -40%.
  await expect(figures).toContainText('3事故数6煤矿数 同比 ↓ 2起/-40% 同比 0座/0%')
  await page.getByRole('button', { name: String(thisYear) }).click()
  await page.getByText(String(thisYear - 1), { exact: true }).click()
  await page.getByText('确认').click()
  // A year earlier the same sum starts from 3: 5 accidents are 2 more, and 2/3 is +66.7%.
  await expect(figures).toContainText('5事故数6煤矿数 同比 ↑ 2起/+66.7%')

  const regions = page.locator('tbody th')
  await page.getByRole('columnheader', { name: '事故数' }).click()
  await expect(regions).toHaveText(['云台县', '青石县', '河湾县'])
  await page.getByLabel('搜索煤矿').click()
  await expect(page).toHaveURL(new RegExp(`listSearch\\?.*year=${thisYear - 1}`))
  await page.goBack()
  // The chosen order has to survive the visit to the search page.
  await expect(regions).toHaveText(['云台县', '青石县', '河湾县'])
  await page.getByRole('columnheader', { name: '事故数' }).click({ clickCount: 2 })
  await expect(regions).toHaveText(['青石县', '河湾县', '云台县'])

  // The new order has put 云台县 last, so this step goes down into its two districts.
  await regions.last().click()
  await expect(regions).toHaveText(['红岩片区', '长兴片区'])
  await regions.first().click()
  await expect(page.getByText('煤矿：1 事故数：1')).toBeVisible()
  await expect(page.locator('.vx-list-view')).toHaveText(/红岩煤矿1起/)
  await page.getByRole('tab', { name: '事故统计' }).click()
  await expect(figures).toContainText('1事故数1煤矿数')
  await expect(page.locator('.vx-list-view')).toHaveText(/红岩煤矿1起/)
})

test('what was lost is unknown, and comes at a second try', async ({ page, signIn }) => {
  await signIn()
  const lost = ['getCentAccidentRateVo', 'getAccidentChartModel', 'getRegionalIndexInfoVoList', 'getAccidYrar']
  // Each call is lost only once, so any second request for it succeeds.
  for (const call of lost) await page.route(`**/${call}*`, (route) => route.abort(), { times: 1 })
  await page.goto('./#/accidentNew/index')
  const figures = page.locator('.vx-title-view', { hasText: '同比' })
  // Lost figures appear as dashes, not as 0, which would pass for a real result.
  await expect(figures).toContainText('--事故数--煤矿数 同比 -- 同比 --')
  // Without the regions the page shows the mines themselves; once the regions have come, this list
  // has to give way to them.
  await expect(page.getByText('煤矿：6 事故数：3')).toBeVisible()

  await page.getByText('获取本年事故同比失败，点击重试').click()
  await expect(figures).toContainText('3事故数6煤矿数')
  await page.getByText('重试', { exact: true }).click()
  await expect(page.locator('canvas')).toBeVisible()
  await page.getByText('获取区域列表信息失败，点击重试').click()
  await expect(page.locator('tfoot')).toHaveText('合计63')
  await expect(page.getByText('煤矿：6 事故数：3')).toBeHidden()

  await page.getByRole('button', { name: String(thisYear) }).click()
  // Three retries were pressed for four lost calls. The years had no retry of their own, so they
  // must be there when the picker opens.
  await expect(page.getByText(String(thisYear - 2), { exact: true })).toBeVisible()
})
