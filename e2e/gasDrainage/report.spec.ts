/*
 * Shows a made-up report in the app's frame: its links may neither replace the app nor open a
 * page, while its own script must still run.
 */
import { expect, test } from '../app'

test('a report can’t put another page in the place of the app', async ({ page, context, signIn }) => {
  // Set on the context, so that it would answer in a newly opened page too.
  await context.route('https://reports.example/**', (route) =>
    route.fulfill({
      contentType: 'text/html; charset=utf-8',
      body: `<a href="/login" target="_top">登录</a> <a href="/login" target="_blank">下载</a>
        <button onclick="this.textContent = '已打印'">打印</button>`,
    }),
  )
  await signIn()
  await page.goto(`./#/reportView/index?reportUrl=${encodeURIComponent('https://reports.example/day')}`)
  const here = page.url()
  const report = page.frameLocator('iframe')
  for (const name of ['登录', '下载']) await report.getByText(name).click()
  await report.getByText('打印').click()
  await expect(report.getByText('已打印')).toBeVisible()
  expect(page.url()).toBe(here)
  expect(context.pages()).toHaveLength(1)
})
