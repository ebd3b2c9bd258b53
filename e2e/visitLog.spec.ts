/*
 * Logs in, moves between screens and reads the query strings gathered in the world's visits. An
 * entry appears once a screen is left, so the list always ends one screen behind the one in view.
 */
import { expect, logIn, openTab, phoneOf, test } from './app'

test('leaving a screen is reported to the log service', async ({ page, app }) => {
  await logIn(page, phoneOf('陈永福'))
  const visits = () => app.services.world.visits.map((visit) => [...new URLSearchParams(visit)])
  const pageNames = () => visits().map((fields) => new Map(fields).get('pageName'))
  await expect.poll(pageNames).toEqual(['登录页面'])
  await openTab(page, '我的')
  await page.getByText('关于我们').click()
  await expect.poll(pageNames).toEqual(['登录页面', '首页'])
  await page.getByLabel('返回').click()
  await expect.poll(pageNames).toEqual(['登录页面', '首页', '关于我们'])

  const time = expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/)
  // Comparing pairs instead of a Map also fixes the order of the fields.
  expect(visits()[2]).toEqual([
    ['enterTime', time],
    ['username', phoneOf('陈永福')],
    ['orgCode', '53910101'],
    ['pageName', '关于我们'],
    ['subSystem', 'UNION_APP'],
    ['packageName', 'com.vornix.strataweb.ent'],
    ['leaveTime', time],
    ['mark', 'mobile-app'],
  ])
})
