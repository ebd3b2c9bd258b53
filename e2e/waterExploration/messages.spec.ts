/*
 * Follows messages from the list to the record they speak of, warnings from the list to their
 * handling, and the history of warnings through its search. The same user is signed in before each
 * test, and the tests then go to their list by its address. Opening a message or a warning takes
 * away its unread mark, while handling a warning takes the warning itself off the list. The last
 * test uses the large world, where the list is drawn piece by piece.
 */
import type { Locator } from '@playwright/test'
import { expect, phoneOf, pressBack, test } from '../app'

test.beforeEach(({ signIn }) => signIn(phoneOf('王大勇')))

/**
 * The mark is an image known by its label, so it is found as a screen reader would find it.
 */
const dotOf = (place: Locator) => place.getByRole('img', { name: '未读' })

test('a message is read once it is opened, and leads to what it speaks of', async ({ page }) => {
  await page.goto('./#/ts/alarm')
  const messages = page.getByRole('tab', { name: '常规信息' })
  // 常规信息(12) gives 12. Before the number is there the result is NaN, so callers first wait for the
  // bracket.
  const countOf = async () => Number(/\((\d+)\)/.exec(await messages.innerText())?.[1])
  await expect(messages).toContainText('(')
  const unread = await countOf()

  await messages.click()
  await expect(page).toHaveURL(/ts\/normal$/)
  const message = page.locator('.message-card', { hasText: '探水台账已上报' }).first()
  await expect(dotOf(message)).toBeVisible()
  await message.click()
  await expect(dotOf(message)).toBeHidden()
  await page.getByRole('button', { name: '去处理' }).click()
  await expect(page).toHaveURL(/gisDetail\?dillData=/)
  await expect(page.getByText('探水队人员')).toBeVisible()

  await page.goBack()
  await page.getByRole('tab', { name: '警告信息' }).click()
  await expect(messages).toContainText('(')
  // One message was opened, so the tab must count one less than before.
  expect(await countOf()).toBe(unread - 1)
})

test('whatever waits for somebody is decided on where its message leads', async ({ page }) => {
  const messages = page.locator('.message-card')
  for (const record of ['设计', '设计变更', '计划', '验收', '安全确认移交', '允许掘进通知单', '掘进汇报']) {
    await page.goto('./#/ts/normal')
    // Waiting for ten and then twenty messages keeps the next tap from falling into a load that is
    // still running.
    for (const loaded of [10, 20]) {
      await expect(messages).toHaveCount(loaded)
      await page.getByText('点击加载更多数据').click()
    }
    await messages
      .filter({ hasText: `${record}等待您审批` })
      .first()
      .click()
    await page.getByRole('button', { name: '去处理' }).click()
    // This message leads to the list of changes, so the one under approval has to be opened first.
    if (record === '设计变更') {
      await page.getByText('审批中').click()
      await page.getByRole('tab', { name: '设计文档' }).click()
      await expect(page.getByText('钻孔布置平面图.png')).toBeVisible()
    }
    // The anchors keep 不通过 from passing for 通过.
    await expect(page.getByRole('button', { name: /^(通过|同意)$/ })).toBeVisible()
  }
})

test('a warning is handled, and what was typed outlasts a refusal', async ({ page }) => {
  await page.goto('./#/ts/warnInfoIndex')
  const warnings = page.locator('.message-card')
  await expect(warnings).toHaveCount(5)
  const handle = page.getByRole('button', { name: '处置' }).first()
  const confirm = page.getByRole('button', { name: '确认' })
  const field = page.getByPlaceholder('请输入处置方式')

  await handle.click()
  await expect(dotOf(warnings.first())).toBeHidden()
  await confirm.click()
  await expect(page.getByText('处置方式未填写')).toBeVisible()
  // After the refusal the field is gone, so the warning is opened anew below.
  await expect(field).toBeHidden()
  await page.getByRole('button', { name: '关闭' }).click()

  await handle.click()
  await field.fill('已注浆封堵')
  // The refusal stands in the statusCode of the body, while the HTTP answer itself is a success.
  await page.route('**/warnMessage/handing', (route) =>
    route.fulfill({ json: { statusCode: 500, message: '系统维护中', data: null } }),
  )
  await confirm.click()
  await expect(page.getByText('系统维护中')).toBeVisible()
  await expect(field).toHaveValue('已注浆封堵')
  await expect(warnings).toHaveCount(5)

  await page.unroute('**/warnMessage/handing')
  // Confirmed again without typing, as the text is still in its field.
  await confirm.click()
  await expect(page.getByText('处置成功')).toBeVisible()
  await expect(warnings).toHaveCount(4)

  // What lies on top closes first.
  await pressBack(page)
  await handle.click()
  await field.fill('已停止掘进')
  await pressBack(page)
  await page.getByRole('button', { name: '离开', exact: true }).click()
  await expect(field).toBeHidden()
  await expect(page.getByRole('button', { name: '关闭' })).toBeVisible()
})

test('the history stays narrowed until it is left for anything but its search', async ({ page }) => {
  await page.goto('./#/ts/warnInfoIndex')
  const history = page.getByRole('button', { name: '历史警告消息' })
  const search = page.getByRole('button', { name: '搜索' })
  const back = page.getByRole('button', { name: '返回' })
  const entries = page.locator('.vx-list-view')
  await history.click()
  await expect(entries).toHaveCount(10)
  await page.getByText('点击加载更多数据').click()
  await expect(entries).toHaveCount(20)

  // The start goes out with hour and minute but without seconds, as in
  // startDate=2025-03-01+08%3A00&. The & right after the minutes is what shows it.
  const asked = page.waitForRequest(/historyWarnMessage\/getParam.*startDate=\d{4}-\d\d-\d\d[+ %20]*\d\d(:|%3A)\d\d&/)
  await search.click()
  // This name has a space in it, so it is another button than the one that opens the search.
  await page.getByRole('button', { name: '搜 索' }).click()
  await asked
  await expect(entries).toHaveCount(5)
  await search.click()
  await expect(page.getByText('探水时间')).toBeVisible()
  await back.click()
  await expect(entries).toHaveCount(5)

  // Leaving the history itself drops the search, and the next visit begins with ten entries again.
  await back.click()
  await history.click()
  await expect(entries).toHaveCount(10)
})

test.describe('in a mine with hundreds of warnings', () => {
  test.use({ world: { large: true } })

  test('only those are drawn that somebody has scrolled to, and he stays there', async ({ page }) => {
    await page.goto('./#/ts/warnInfoIndex')
    const warnings = page.locator('.message-card')
    await expect(warnings).toHaveCount(40)
    // Five rounds of scrolling to the last card add forty each: 80, 120, 160, 200, 240.
    for (let drawn = 80; drawn <= 240; drawn += 40) {
      await warnings.last().scrollIntoViewIfNeeded()
      await expect(warnings).toHaveCount(drawn)
    }
    // When the card at 220 goes, the one at 221 moves up into its place. Finding its text there
    // shows that one card went and the drawn list didn't start over.
    const next = await warnings.nth(221).innerText()
    await warnings.nth(220).getByRole('button', { name: '处置' }).click()
    await page.getByPlaceholder('请输入处置方式').fill('已注浆封堵')
    await page.getByRole('button', { name: '确认' }).click()
    // The text was read with innerText, which breaks lines otherwise than textContent, so it is
    // compared in the same way.
    await expect(warnings.nth(220)).toHaveText(next, { useInnerText: true })
    await expect(warnings.nth(220)).toBeInViewport()
  })
})
