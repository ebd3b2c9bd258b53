/*
 * Follows an authority through the video figures of its area, its regions and their mines, against
 * the sample services in the `center` edition. Besides the texts it watches the requests, since
 * going back should show what was there without asking again. Single answers are changed on their
 * way to try flags sent as text and services that fail once.
 */
import { expect, pressBack, test } from '../app'

test.use({ edition: 'center' })

test('an authority follows its figures down to the cameras of a mine, and finds them again on the way back', async ({
  page,
  signIn,
}) => {
  await signIn()
  const asked: string[] = []
  // The listener keeps pushing to this one array, so a later step empties it with `length = 0` to
  // count from there.
  page.on('request', (request) => request.url().includes('/video/info/') && asked.push(request.url()))
  // Some services tell a flag as text.
  await page.route('**/getRegionalIndexInfoAllVo?*', async (route) => {
    const json = await (await route.fetch()).json()
    // Any text that isn't empty is truthy, even "false", so a screen that merely tested the flag
    // would take the wrong branch.
    json.data.haveOrg = String(json.data.haveOrg)
    await route.fulfill({ json })
  })
  await page.getByText('工业视频', { exact: true }).click()
  const figures = page.locator('.figure-row')
  // The halves agree: 1 + 4 = 5 connected mines, out of 6.
  await expect(figures).toHaveText(['1座异常4座正常', '6座煤矿数5座接入数'])
  // The cells are read without gaps: 6 mines and 5 connected give "65".
  await expect(page.locator('tfoot')).toHaveText('合计65')
  await page.getByRole('columnheader', { name: '接入数' }).click()
  const regions = page.locator('tbody th')
  await expect(regions).toHaveText(['云台县', '青石县', '河湾县'])
  expect(asked, 'an area with regions asks for no mines').toHaveLength(2)

  await regions.first().click()
  await expect(page.getByText('煤矿数量共计：2')).toBeVisible()
  asked.length = 0
  await page.getByLabel('返回').click()
  // The order chosen by the click on the column has to survive the way back too.
  await expect(regions).toHaveText(['云台县', '青石县', '河湾县'])
  expect(asked).toEqual([])

  await page.locator('.area-choice').click()
  await page.locator('.van-popup').getByText('河湾县').click()
  await expect(figures).toHaveText(['1座异常1座正常', '2座煤矿数2座接入数'])
  const mine = page.locator('.vx-list-view').filter({ hasText: '大坪煤矿' })
  await expect(mine).toContainText('离线数:42路')
  // Emptied before the mine is opened, so neither the way there nor the way back may ask for
  // figures.
  asked.length = 0
  await mine.click()
  await expect(page.locator('.mine-coal-name')).toContainText('大坪煤矿')
  await page.goBack()
  await expect(mine).toBeVisible()
  await expect(figures).toHaveText(['1座异常1座正常', '2座煤矿数2座接入数'])
  expect(asked).toEqual([])
})

test('the search over a region’s mines finds those of the others, and closes by itself', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/industrialVideoNew/list?orgId=9001')
  const mines = page.locator('.vx-list-view')
  await expect(mines).toHaveCount(2)
  await page.getByLabel('搜索煤矿').click()
  await page.getByPlaceholder('输入煤矿名称').fill('新源')
  const found = page.locator('.search-panel')
  // Looks for list entries inside the panel only, and fails unless there is exactly one.
  await expect(found.locator(mines)).toHaveText(/新源煤矿/)
  await expect(found).not.toContainText('没有更多了')
  await pressBack(page)
  await expect(found).toBeHidden()
  // Counts over the whole page, so entries left behind by the search would show.
  await expect(mines).toHaveCount(2)
})

test('each half of the home fails by itself, and comes at a second try', async ({ page, signIn }) => {
  await signIn()
  // The first failure is shown in the service's words, the second in the page's own.
  const answers = { getCentTransChartVo: '系统维护中', getRegionalIndexInfoAllVo: '' }
  for (const [path, msg] of Object.entries(answers)) {
    await page.route(`**/${path}?*`, (route) => route.fulfill({ json: { code: 1, msg } }), { times: 1 })
  }
  await page.goto('./#/industrialVideoNew/index')
  const figures = page.locator('.figure-row')
  const failures = page.locator('.vx-no-result')
  await expect(failures).toHaveText([/系统维护中/, /获取视频接入数据失败/])
  await expect(figures).toHaveText(['--异常--正常', '--煤矿数--接入数'])
  await failures.last().getByText('重试').click()
  await expect(figures).toHaveText(['--异常--正常', '6座煤矿数5座接入数'])
  // Works without `first()` or `last()` only because the other failure is gone by now; with two
  // matches Playwright would refuse to click.
  await failures.getByText('重试').click()
  await expect(figures).toHaveText(['1座异常4座正常', '6座煤矿数5座接入数'])
})
