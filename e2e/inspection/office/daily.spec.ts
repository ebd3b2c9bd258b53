/*
 * Follows a group's daily report into the lists behind its numbers, and checks that the chosen
 * group, day and search filters hold on the way there and back. The clock is fixed, so the tests
 * can name days of the sample data outright. Numbers are read from the report first and then
 * expected in the list that opens, while the search test relies on known totals.
 */
import type { Page } from '@playwright/test'
import { refuse } from '../../../backend/service'
import { expect, phoneOf, pressBack, test } from '../../app'
import { button } from '../steps'

// The fixed time makes 2026-03-04 today, three days after DAY. Moving it shifts the sample days
// against the dates written out below.
test.use({ edition: 'center', world: { now: () => new Date('2026-03-04T10:00:00+08:00') } })

/** On this day the first group found one problem at a mine, and came back for three. */
const DAY = '2026-03-01'
const figure = (page: Page, label: string) => page.locator('.figure-row > div').filter({ hasText: label })
/**
 * The characters on both sides of the number belong to the match, so a count of 3 isn't found in a
 * total of 13.
 */
const total = (page: Page, count: string | number) => page.getByText(`共${count}个问题`)

test("every count of a group's day leads to what it counts", async ({ page, signIn }) => {
  await signIn(phoneOf('林晓梅'))
  await page.goto(`./#/slenc/daily/normalDaily?date=${DAY}`)
  for (const label of ['发现问题', '复查问题', '现存问题']) {
    const count = await figure(page, label).locator('dd').innerText()
    expect(Number(count)).toBeGreaterThan(0)
    await figure(page, label).click()
    await expect(page.getByRole('heading', { name: `${label}清单` })).toBeVisible()
    await expect(total(page, count)).toBeVisible()
    await button(page, '返回').click()
  }

  // Counts that lead somewhere are buttons. The row 应确认 must offer none, while the row 未确认 has one
  // for each of the kinds below.
  const counts = (row: string) => page.getByRole('row', { name: row }).getByRole('button')
  await expect(counts('应确认')).toHaveCount(0)
  // The order must be that of the buttons in the row, because the place in this list picks the
  // button.
  const kinds = [
    { title: '井下人员情况', shows: '早班' },
    { title: '火工品使用情况', shows: '合计' },
    { title: '采掘情况', shows: '回采' },
  ]
  for (const [place, { title, shows }] of kinds.entries()) {
    const count = counts('未确认').nth(place)
    const reports = Number(await count.innerText())
    const asking = page.waitForRequest(/pids=/)
    await count.click()
    await expect(page.getByRole('heading', { name: title })).toBeVisible()
    await expect(page.locator('.vx-title-view').filter({ hasText: shows })).toHaveCount(reports)
    // The address must end with as many ids as the count says. For 3 reports the pattern is one
    // number followed by exactly two more with commas, and a fourth id or a trailing parameter
    // would fail it.
    expect((await asking).url()).toMatch(new RegExp(`pids=\\d+(,\\d+){${reports - 1}}$`))
    await button(page, '返回').click()
  }
})

test('whoever heads the groups begins with the first, and comes back to the one that he chose', async ({
  page,
  signIn,
}) => {
  await signIn(phoneOf('彭立新'))
  // The address names a group, yet the page begins with 安全监察科, which is why the next step looks
  // for that button.
  await page.goto(`./#/slenc/daily/normalDaily?date=${DAY}&deptId=9003-g1&deptName=云台县执法一组`)
  await page.getByRole('button', { name: '安全监察科' }).click()
  await page.locator('.van-picker-column').getByText('青石县执法一组').click()
  await button(page, '确认').click()
  const chosen = page.getByRole('button', { name: '青石县执法一组' })
  await expect(chosen).toBeVisible()
  await button(page, '更多').click()
  await expect(page.getByRole('heading', { name: '青石县执法一组' })).toBeVisible()
  await expect(page.locator('.vx-list-view').first()).toContainText(DAY)
  await button(page, '返回').click()
  // The choice must survive the way into the details and back, or the report would jump to the
  // first group again.
  await expect(chosen).toBeVisible()

  await expect(button(page, 'PDF')).toBeVisible()
  await page.route('**/report/dayReport?*', (route) => route.fulfill({ json: refuse('系统维护中') }))
  await button(page, '后一天').click()
  await expect(page.locator('.vx-no-result')).toContainText('系统维护中')
  await expect(figure(page, '发现问题')).toHaveCount(0)
  // A refused day has nothing to export, so the button goes together with the figures. The same
  // holds below for a day without a report.
  await expect(button(page, 'PDF')).toHaveCount(0)
  await page.unroute('**/report/dayReport?*')
  await button(page, '重试').click()
  // On that day the group stayed in the office.
  await expect(page.locator('.vx-no-result')).toContainText('暂无数据')
  await expect(button(page, 'PDF')).toHaveCount(0)
})

for (const from of ['', 'leaderStatistic']) {
  test(`a search stays with the day of its list${from && ', which a leader opened'}`, async ({ page, signIn }) => {
    await signIn(phoneOf('林晓梅'))
    // With a value in from the date carries a time as well. The totals below are expected in
    // either form.
    const date = from ? '2026-02-28 00:00:00' : '2026-02-28'
    const query = new URLSearchParams({ type: 'recheck', date, from, mineCode: '53910201', deptId: '9100' })
    await page.goto(`./#/slenc/daily/extantList?${query}`)
    await expect(total(page, 2)).toBeVisible()
    await page.locator('.vx-list-view').first().click()
    const opinion = page.getByText('已按要求整改')
    await expect(opinion).toBeVisible()
    await pressBack(page)
    await expect(opinion).toBeHidden()

    // Without a choice the picker is confirmed as it opens, which accepts the value it proposes.
    async function search(field: string, choice?: string) {
      await button(page, '搜索').click()
      await page.locator('.cover-screen').getByText(field).click()
      if (choice) await page.locator('.van-picker-column').getByText(choice).click()
      await button(page, '确认').click()
      await button(page, '查询').click()
    }
    await search('隐患等级', '重大')
    await expect(total(page, 1)).toBeVisible()
    // Setting the grade back to all brings the total from 1 to 2 again, so the 0 after the next
    // search comes from the date alone.
    await search('隐患等级', '全部')
    await expect(total(page, 2)).toBeVisible()
    // The picker proposes today, on which nobody came back.
    await search('发现日期')
    await expect(total(page, 0)).toBeVisible()
  })
}
