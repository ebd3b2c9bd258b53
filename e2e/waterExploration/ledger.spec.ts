/*
 * Goes from the ledger through its search to one exploration, its summary and its videos, then
 * checks the report's range of days and its sums, and last the search for a history on a small
 * screen. Documents are seen through phone.js, which has to be in place before the app loads. The
 * sums are checked against the cards on the page, so the test holds no fixed totals.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../app'

/**
 * A time above zero shows that the video plays and isn't merely there.
 */
const seconds = (page: Page) => page.locator('video').evaluate((player: HTMLVideoElement) => player.currentTime)

test("the ledger leads to an exploration's documents and videos", async ({ page, signIn }) => {
  await page.addInitScript({ path: 'backend/phone.js' })
  await signIn()
  await page.goto('./#/ts/exploration')
  const cards = page.locator('.vx-list-view')
  await expect(cards.filter({ hasText: '未上报' })).toHaveCount(1)
  const more = page.getByText('点击加载更多数据')
  // The first tap brings the list to twenty. The second adds the last five and the line that
  // nothing more is to come.
  await more.click()
  await expect(cards).toHaveCount(20)
  await more.click()
  await expect(page.getByText('已加载全部数据')).toBeVisible()
  await expect(cards).toHaveCount(25)

  await page.getByLabel('查询').click()
  const search = page.getByRole('button', { name: '搜索' })
  // No face is chosen yet, so the search is answered with a prompt.
  await search.click()
  await expect(page.getByText('请选择工作面', { exact: true })).toBeVisible()
  await page.getByPlaceholder('请选择工作面名称').click()
  await page.getByText('3105运输顺槽').click()
  await search.click()
  await cards.filter({ hasText: '420m' }).click()

  await page.getByText('钻探工程总结').click()
  await page.waitForFunction('phone.document')
  const summary = await page.request.get(await page.evaluate('phone.document'))
  expect(summary.headers()['content-type']).toContain('pdf')

  await page.getByText('查看').click()
  // Finds a button only while it is marked as pressed, so being visible means being chosen.
  const isPressed = (name: string) => page.getByRole('button', { name, exact: true, pressed: true })
  await expect(isPressed('完整视频')).toBeVisible()
  await page.getByRole('button', { name: '4', exact: true }).click()
  await expect(isPressed('4')).toBeVisible()
  await expect.poll(() => seconds(page)).toBeGreaterThan(0)
  await page.getByText('钻孔编号3', { exact: true }).click()
  // A video that cannot be played is replaced by this text.
  await expect(page.locator('.video-player')).toHaveText('此视频暂无法播放，请稍后再试')

  const asked: string[] = []
  page.on('request', (request) => asked.push(request.url()))
  // The parameter ends inside its JSON, so the page must report a failure and ask for no account.
  await page.goto('./#/ts/explorationSearchResult?params=%7B%22workName')
  await expect(page.getByText('获取数据失败')).toBeVisible()
  expect(asked.filter((url) => url.includes('drainaccount'))).toEqual([])
})

/** In the picker that a day of the panel opens. */
async function pickYear(page: Page, place: number, year: number) {
  await page.locator('.day-panel .date-choice').nth(place).click()
  // The year is picked in the first column. Month and day stay as they were.
  await page.locator('.van-picker-column').first().getByText(String(year), { exact: true }).click()
  await page.getByRole('button', { name: '确认' }).click()
}

test('the report keeps its days until others are confirmed in order, and sums up one face', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.goto('./#/ts/info')
  const range = page.locator('.choice-bar button').first()
  await expect(range).toHaveText(/^\d{4}-\d\d-01至\d{4}-\d\d-\d\d$/)
  const usual = await range.innerText()
  const year = Number(usual.slice(0, 4))

  await range.click()
  // A start one year on lies after the end: 2025-03-01 to 2025-03-20 would become 2026-03-01 to
  // 2025-03-20. The range stays as it was and the panel stays open for the next choice.
  await pickYear(page, 0, year + 1)
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('开始日期不能大于结束日期')).toBeVisible()
  await expect(range).toHaveText(usual)
  await pickYear(page, 0, year - 1)
  await page.getByRole('button', { name: '确定' }).click()
  // With a string, replace changes the first match alone, here the year of the start:
  // 2024-03-01至2025-03-20.
  await expect(range).toHaveText(usual.replace(String(year), String(year - 1)))
  await expect(page.locator('.day-panel')).toBeHidden()

  await page.getByText('选择工作面').click()
  await page.getByRole('menuitemradio', { name: '3107运输顺槽' }).click()
  const cards = page.locator('.vx-title-view')
  await expect(page.locator('.sums h2')).toHaveText('3107运输顺槽')
  await expect(cards.filter({ hasText: '3107运输顺槽' })).toHaveCount(10)
  await page.getByText('点击加载更多数据').click()
  // A text without a number gives NaN, which no count of cards can match.
  const count = Number(/\d+/.exec(await page.locator('.count').getByText('共计').innerText())?.[0])
  await expect(cards.filter({ hasText: '3107运输顺槽' })).toHaveCount(count)
  // Read after the last cards have come, or the sum would fall short. Depths of 60.5 and 59.25
  // must show as 119.75.
  const depths = await page.getByText('设计:').locator('b').allInnerTexts()
  const sum = depths.reduce((metres, depth) => metres + Number(depth), 0)
  await expect(page.locator('.sums dd').first()).toHaveText(sum.toFixed(2))
})

test('large text on a small phone leaves both moments of a search in reach', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 360, height: 640 })
  await signIn()
  await page.addStyleTag({ content: 'body { -webkit-text-size-adjust: 130% !important }' })
  await page.goto('./#/ts/historyInfoSearch')
  // A ratio of 1 asks for the whole field to be in view and not just an edge of it.
  for (const place of [0, 1]) await expect(page.locator('.date-choice').nth(place)).toBeInViewport({ ratio: 1 })
})
