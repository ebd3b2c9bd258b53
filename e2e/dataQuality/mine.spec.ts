/*
 * Follows a count of problems from the safety home to the day, its rows and the single records,
 * and checks that the numbers agree at each step. The helpers cut type, item and count out of a
 * row's text; what they return serves both as the expected number and as the name of the button to
 * tap in the filter. The second test covers how long a chosen type holds, and a day that fails to
 * load.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../app'

const rows = (page: Page) => page.locator('.vx-list-view')
const dayCount = (page: Page) => page.locator('.choice-bar b')
/**
 * Ends at the first space or line break after the label. The default lets a missing row pass as an
 * empty text instead of throwing.
 */
const typeIn = (text = '') => /检查类型(\S+)/.exec(text)?.[1] ?? ''
const itemIn = (text = '') => /检查项：\s*(\S+)/.exec(text)?.[1] ?? ''
/**
 * Takes the number after the label, or else digits at the very start: '问题数： 12' and '12' both give
 * 12. A text with neither gives NaN.
 */
const countIn = (text = '') => Number(/(?:问题数：\s*|^)(\d+)/.exec(text)?.[1])

test('the problems that the safety home counts are found down to the single record', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/safe/index')
  const banner = page.getByRole('button', { name: '数据质量检测结果' })
  const count = countIn(await banner.locator('b').innerText())
  await banner.click()
  await expect(dayCount(page)).toHaveText(String(count))
  const texts = await rows(page).allInnerTexts()
  // Without a start value reduce throws on an empty list, so a day without rows cannot pass as a
  // sum of 0.
  expect(texts.map(countIn).reduce((sum, part) => sum + part)).toBe(count)

  await rows(page).first().click()
  const records = page.locator('.toggle-show')
  await expect(records).toHaveCount(countIn(texts[0]))
  await records.first().click()
  await expect(page.getByText('"甲烷"')).toBeVisible()
  // The browser lets a page read the clipboard after this permission is given; the check below
  // reads it.
  await page.context().grantPermissions(['clipboard-read'])
  await page.getByRole('button', { name: 'copy' }).click()
  await expect(page.getByRole('button', { name: 'copied!' })).toBeVisible()
  // Parsing shows that the copied text is valid JSON. 'sensor.type' is a path, the property type
  // inside sensor.
  expect(JSON.parse(await page.evaluate(() => navigator.clipboard.readText()))).toHaveProperty('sensor.type', '甲烷')

  // Another check of the same day; the home knows nothing of it.
  const other = texts[texts.length - 1]
  await page.getByLabel('筛选').click()
  await page.getByRole('button', { name: typeIn(other) }).click()
  await page.getByRole('button', { name: '确定' }).click()
  // A type without an item is refused with this message, and the filter stays open for the second
  // choice.
  await expect(page.getByText('请选择检查类型和检查项')).toBeVisible()
  await page.getByRole('button', { name: itemIn(other) }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText(itemIn(other)).first()).toBeVisible()
  await expect(records).toHaveCount(countIn(other))
  await page.goBack()
  // innerText puts line breaks between blocks, while toHaveText reads the text content without
  // them, so the white space is taken out of the kept texts.
  await expect(rows(page)).toHaveText(texts.map((text) => text.replace(/\s+/g, '')))
})

test('a type chosen after a look at the records counts until another day is shown', async ({ page, signIn }) => {
  await signIn()
  await page.getByRole('button', { name: '数据质量' }).click()
  await expect(page.getByText('没有更多了')).toBeVisible()
  const all = await rows(page).count()
  const type = typeIn(await rows(page).last().innerText())
  await rows(page).first().click()
  await page.getByLabel('返回').click()
  await page.getByLabel('筛选').click()
  await page.getByRole('button', { name: type }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(rows(page)).toHaveCount(1)
  await expect(rows(page)).toContainText(`检查类型${type}`)

  // The day comes anew, and is lost: nothing of the former one stays.
  await page.route('**/quality/mine/*', (route) => route.abort())
  await page.locator('.date-choice').click()
  await page.getByRole('button', { name: '确认' }).click()
  // The day's count and the list of rows fail separately, each with its own message to tap.
  const dayAgain = page.getByText('拉取数据失败，点击重试')
  const listAgain = page.getByText('加载失败，点击重试')
  await expect(dayAgain).toBeVisible()
  await expect(listAgain).toBeVisible()
  await expect(dayCount(page)).toHaveText('--')
  await expect(rows(page)).toHaveCount(0)
  // Has to go before the two taps, or the new requests would be aborted as well.
  await page.unroute('**/quality/mine/*')
  await dayAgain.click()
  await listAgain.click()
  // The full number of rows is back, not the single one of the chosen type: the choice has ended
  // with the reload of the day.
  await expect(rows(page)).toHaveCount(all)
  await expect(dayCount(page)).not.toHaveText('--')
})
