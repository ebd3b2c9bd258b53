import type { Browser, Page } from '@playwright/test'
import { sampleSettings } from '../../backend/settings'
import { PASSWORD } from '../../backend/world'
import { fillLogin, phoneOf } from '../app'

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

export async function pickMine(page: Page, mine: RegExp, field = '被检查单位') {
  await page.getByText(field, { exact: true }).click()
  await page.getByText('区域信息', { exact: true }).click()
  await page.getByText('安川市', { exact: true }).click()
  await page.getByText('青石县', { exact: true }).click()
  await page.getByRole('button', { name: mine }).click()
  await button(page, '保存').last().click()
}

/** The mine's staff work with the same services on phones of their own. */
export async function signInAtMine(browser: Browser, url: string, name: string) {
  const page = await (await browser.newContext({ baseURL: url })).newPage()
  const settings = sampleSettings(new URL(url).origin, 'mine')
  await page.route('**/settings.json', (route) => route.fulfill({ json: settings }))
  await page.goto('./')
  await fillLogin(page, phoneOf(name), PASSWORD)
  await button(page, '登录').click()
  await page.waitForURL(/#\/platform\/main/)
  return page
}
