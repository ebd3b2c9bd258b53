/*
 * Follows an authority's user from the figures of a region down to single mines and their people,
 * in the center edition. The tests sign in before they block a request or open an address, so the
 * login itself runs undisturbed. They check that a figure, the list behind it and the search each
 * keep their own conditions, and that one failed answer leaves the other panels standing.
 */
import { expect, test } from '../app'
import { button } from '../inspection/steps'

test.use({ edition: 'center' })

test('each figure of a region leads to just the mines that it has counted', async ({ page, signIn }) => {
  await signIn()
  await page.getByText('人员定位', { exact: true }).click()
  // A locator is looked up anew at each use, so the same constant later finds the figures on the
  // page of a single mine.
  const figures = page.locator('.figure-row > div')
  for (const figure of ['超员矿数', '单班超800人矿数', '无领导带班矿数']) {
    const own = figures.filter({ has: page.getByText(figure, { exact: true }) })
    await expect(own.locator('dd')).toHaveText('1座')
    await own.click()
    await expect(page.getByText('煤矿数量共计：1')).toBeVisible()
    await page.getByLabel('返回').click()
  }

  // The search of the home isn't narrowed by what a figure has asked for.
  await page.getByLabel('搜索煤矿').click()
  // All five mines have to appear. If the condition of the last figure were still in force, the
  // list would stop at 1.
  await page.getByPlaceholder('输入煤矿名称').fill('煤矿')
  await expect(page.locator('.vx-list-view')).toHaveCount(5)
  await page.locator('.vx-list-view').filter({ hasText: '宏远煤矿' }).click()
  await expect(page.locator('.mine-coal-name')).toHaveText('宏远煤矿')
  await expect(figures.filter({ hasText: '井下人数' }).locator('dd')).toHaveText('64')
})

test('a region without an answer shows no figure, and the others all the same', async ({ page, signIn }) => {
  await signIn()
  await page.route('**/getPersonMineRealCountVo?*', (route) => route.abort())
  await page.goto('./#/peopleLocationNew/index')
  await expect(page.getByText('获取人员数据失败')).toBeVisible()
  const panel = page.locator('.vx-title-view').filter({ hasText: '井下人数分析' })
  await expect(page.locator('.vx-title-view').nth(1).locator('dd').first()).toHaveText('--')
  await expect(page.locator('.vx-title-view').nth(3).locator('canvas')).toHaveCount(2)
  // An absence is also true of a page that is still empty, so it is checked after other panels
  // have shown their content.
  await expect(panel).toHaveCount(0)
})

test('the people of a mine are searched now and in the past', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/peopleLocationNew/detail?mineCode=53910101')
  await page.locator('.figure-row > div').filter({ hasText: '井下领导' }).click()
  const people = page.locator('.vx-list-view')
  await expect(people).toHaveCount(2)
  await page.getByLabel('筛选').click()
  await button(page, '领导').click()
  await page.getByText('分站', { exact: true }).click()
  await expect(page.getByText('请选择区域位置')).toBeVisible()
  await button(page, '重置').click()
  await page.getByRole('tab', { name: '历史人员报警' }).click()
  await button(page, '重置').click()
  // After a reset the start and end are equal, so confirming is refused with a message and the
  // search stays open.
  await button(page, '确定').click()
  await expect(page.getByText('开始时间与结束时间不能相同')).toBeVisible()
  // Nothing of all that has changed the list.
  await page.getByLabel('返回').last().click()
  await expect(people).toHaveCount(2)

  await page.getByLabel('筛选').click()
  await page.getByRole('tab', { name: '历史人员报警' }).click()
  await button(page, '确定').click()
  await expect(people.first()).toContainText('报警时间：')

  // A single step back has to reach the figures, which the next line taps. A search that left its
  // own entry in the history would break this.
  await page.goBack()
  await page.locator('.figure-row > div').filter({ hasText: '井下人数' }).click()
  await people.first().click()
  await expect(page.getByText('工牌号')).toBeVisible()
  await page.getByText('人员轨迹').click()
  await expect(page.getByText('进入分站时间').first()).toBeVisible()
})
