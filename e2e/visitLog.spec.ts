import { expect, openTab, test } from './app'

test('leaving a screen is reported to the log service', async ({ page, app, signIn }) => {
  await signIn()
  await openTab(page, '我的')
  await page.getByText('关于我们').click()
  await page.getByLabel('返回').click()
  await expect
    .poll(() => app.services.world.visits.map((visit) => new URLSearchParams(visit).get('pageName')))
    .toEqual(['登录页面', '首页', '关于我们'])
})
