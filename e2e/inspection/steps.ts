import type { Browser, Page } from '@playwright/test'
import { sampleSettings } from '../../backend/settings'
import { logIn, phoneOf } from '../app'

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

export async function openInspections(page: Page) {
  await button(page, '安责险').click()
  await page.getByRole('menuitem', { name: '执法检查' }).click()
}

export async function pickMine(page: Page, mine: RegExp, field = '被检查单位') {
  await page.getByText(field, { exact: true }).click()
  await page.getByText('区域信息', { exact: true }).click()
  await page.getByText('安川市', { exact: true }).click()
  await page.getByText('青石县', { exact: true }).click()
  await page.getByRole('button', { name: mine }).click()
  await button(page, '保存').last().click()
}

/** The date and time that a field proposes, in the year that lies so many ahead. */
export async function pickTime(page: Page, field: string, years: number) {
  await page.getByText(field, { exact: true }).click()
  const columns = page.locator('.van-picker-group .van-picker-column')
  // A year on is always later, whatever day this is.
  const year = columns.first().getByText(String(new Date().getFullYear() + years), { exact: true })
  await year.click()
  await button(page, '确认').click()
}

/** Others work with the same services on phones of their own. */
export async function signInAs(browser: Browser, url: string, name: string, settings?: object) {
  const page = await (await browser.newContext({ baseURL: url })).newPage()
  if (settings) await page.route('**/settings.json', (route) => route.fulfill({ json: settings }))
  await logIn(page, phoneOf(name))
  return page
}

export const signInAtMine = (browser: Browser, url: string, name: string) =>
  signInAs(browser, url, name, sampleSettings(new URL(url).origin, 'mine'))
