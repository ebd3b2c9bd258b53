/*
 * Takes a mine through one inspection while requests fail or hang: the list is retried, a writ
 * confirmed, and a rectification filed during its upload. The steps build on each other, since
 * each works on the inspection that the step before left open.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../app'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const row = (page: Page, text: RegExp | string) => page.locator('.van-cell').filter({ hasText: text })

test('on a bad network a mine can still confirm a writ, and files all that was typed', async ({ page, signIn }) => {
  await signIn()
  const services = '**/slenc_mine_host/**'
  await page.getByRole('button', { name: '外部检查' }).click()
  const inspection = page.locator('article')
  await expect(inspection).toBeVisible()
  await page.route(services, (route) => route.abort())
  await inspection.click()
  await expect(button(page, '重试')).toBeVisible()
  await page.unroute(services)
  await button(page, '重试').click()

  await row(page, '应急责改').click()
  await button(page, '确认').click()
  await expect(row(page, '应急责改')).toContainText('已确认')

  await row(page, '待整改').click()
  await page.getByText('电缆悬挂不规范').click()
  let goOn = () => {}
  const upload = new Promise<void>((resolve) => {
    goOn = resolve
  })
  // Playwright asks the route added last first, so the first upload gets the reply without data
  // from the route below, which serves once. The next upload falls back to this route and hangs
  // until goOn is called.
  await page.route('**/uploadFile', (route) => upload.then(() => route.continue()))
  const unnamed = { code: 0, data: null }
  await page.route('**/uploadFile', (route) => route.fulfill({ json: unnamed }), { times: 1 })
  await page.locator('input[type=file]').setInputFiles('docs/app.png')
  await expect(page.getByText('点击重试')).toBeVisible()
  await button(page, '保存').click()
  // Goes on during the upload, as a user can after a minute, when taps are no longer held back.
  await page.getByLabel('整改措施').fill('已重新悬挂')
  const back = page.locator('.cover-screen').getByLabel('返回')
  // A dispatched event reaches the button even while something lies over it, where click would
  // wait for it to be free.
  await back.dispatchEvent('click')
  await page.getByText('电缆悬挂不规范').dispatchEvent('click')
  await page.getByLabel('整改责任人').fill('吴国强')
  // The wait begins before the upload is released, or the filing could go out unnoticed.
  const filed = page.waitForRequest('**/submitApply')
  goOn()
  expect((await filed).postDataJSON()).toMatchObject({
    rectifyMeasure: '已重新悬挂',
    itemFile: expect.stringContaining('app.png'),
  })
  await expect(page.getByText('提交整改措施成功')).toBeVisible()
  await expect(page.getByLabel('整改责任人')).toHaveValue('吴国强')
  await back.click()
  await expect(row(page, '待验收')).toContainText('3')
})
