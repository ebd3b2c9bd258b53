/*
 * Checks the ranking of regions by how many of their mines fail to send. One test goes from the
 * regions through their parts to single mines and back, with sorting, lost answers and odd figures
 * on the way. The others cover an empty answer and a region without parts. Rows are compared as
 * text in which the cells run together, so a name is directly followed by its two figures.
 */
import { expect, pressBack, test } from '../app'
import { button } from '../inspection/steps'

// Now and then a mine sends nothing for hours, which would change the figures of the day before.
test.use({ edition: 'center', world: { now: () => new Date('2026-03-04T10:00:00+08:00') } })

test('regions are compared down to their mines, each answer in its own order', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/networkingInformation/ranking?type=MKAQJKXT')
  const rows = page.locator('.figure-table tr')
  // The last row adds up the columns: 0 + 1 + 0 makes 1 and 2 + 1 + 1 makes 4, read together as
  // 14.
  await expect(rows).toHaveText([/^区域/, '青石县02', '河湾县11', '云台县01', '合计14'])
  const failing = page.getByText('异常联网煤矿数')
  await failing.click()
  // After the second tap the region with the most failing mines leads, here the only one with 1;
  // the third tap puts the former first row back on top.
  await failing.click()
  await expect(rows.nth(1)).toHaveText('河湾县11')
  await failing.click()
  await expect(rows.nth(1)).toHaveText('青石县02')

  // Sorts once more before going down, so that the next table can show that the order is not taken
  // along.
  await failing.click()
  await rows.filter({ hasText: '云台县' }).click()
  await expect(rows).toHaveText([/^区域/, '红岩片区01', '长兴片区00', '合计01'])
  await expect(page.locator('[aria-sort]')).toHaveCount(0)
  await rows.filter({ hasText: '红岩片区' }).click()
  await expect(page.getByText('实时暂无煤矿排序')).toBeVisible()

  // What cannot be reached leaves the table; another filter never stands over the former figures.
  await page.route('**/listNetworkRankingData', (route) => route.abort())
  await rows.filter({ hasText: '长兴片区' }).click()
  await expect(page.getByText('查询失败')).toBeVisible()
  // The failed step down leaves the table as it was: heading, two parts and the sum. A failed
  // change of the day, below, leaves the heading alone.
  await expect(rows).toHaveCount(4)
  await button(page, '昨天').click()
  await expect(button(page, '重试')).toBeVisible()
  await expect(rows).toHaveCount(1)
  await page.unroute('**/listNetworkRankingData')
  await button(page, '重试').click()
  await expect(rows).toHaveText([/^区域/, '红岩片区01', '长兴片区00', '合计01'])
  await rows.filter({ hasText: '红岩片区' }).click()
  const mines = page.locator('.van-popup--bottom')
  await expect(mines).toContainText(/01.+红岩煤矿在线率：[\d.]+%/)
  await pressBack(page)
  await expect(mines).toBeHidden()

  await page.getByLabel('返回全部区域').click()
  await expect(rows.nth(1)).toContainText('青石县')
  // Figures that are no plain whole numbers: 1.6 and 2.2 stay as they are, but their sum 3.8 is
  // shown as 4. The text 7 counts as a number, while null reads as two dashes and makes the sum of
  // its column unknown too. The long name is cut down to its city.
  await page.route('**/listNetworkRankingData', (route) =>
    route.fulfill({
      json: {
        code: 0,
        data: [
          { id: 1, orgName: '平川市应急管理局（煤监局）', offlineCount: 1.6, onlineCount: '7' },
          { id: 2, orgName: '矿区', offlineCount: 2.2, onlineCount: null },
        ],
      },
    }),
  )
  await button(page, '人员定位').click()
  await expect(rows).toHaveText([/^区域/, '平川市1.67', '矿区2.2--', '合计4--'])
})

test('a choice that nothing was found for can be taken back', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/networkingInformation/ranking?type=MKAQJKXT')
  const rows = page.locator('.figure-table tr')
  await expect(rows).toHaveCount(5)
  // Just one answer is empty, so the way back to the former choice finds its regions again.
  await page.route('**/listNetworkRankingData', (route) => route.fulfill({ json: { code: 0, data: [] } }), { times: 1 })
  await button(page, '昨天').click()
  await expect(page.getByText('暂无数据')).toBeVisible()
  await expect(rows).toHaveCount(1)
  await button(page, '实时').click()
  await expect(rows).toHaveCount(5)
})

test('where a region has no parts, its mines alone are ranked', async ({ page, signIn }) => {
  await signIn()
  await page.route('**/listNetworkRankingData', (route) => route.fulfill({ json: { code: 0, data: null } }))
  // Set up before the page opens, as the request goes out while it loads.
  const asked = page.waitForRequest('**/listNetworkMineOnlineRankingData')
  await page.goto('./#/networkingInformation/ranking?type=MKTXJSXT')
  await expect(page.getByText('所属区域：')).toHaveCount(6)
  await expect(page.getByRole('tab', { name: '区域排名' })).toHaveCount(0)
  // toEqual allows no further fields in the body; the two about the region may hold anything but
  // null or undefined.
  expect((await asked).postDataJSON()).toEqual({
    timeRange: 'yesterday',
    logicOrgId: expect.anything(),
    logicOrgTreeCode: expect.anything(),
  })
})
