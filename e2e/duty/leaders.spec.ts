/*
 * Checks who may set the shift leaders and what exactly is sent when they do. sentLists listens to
 * the page's requests, so a test calls it before anything is sent and compares the lists at the
 * end. That catches what the page does not show: a list sent twice by a double tap, or one sent
 * without the right to do so.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, pressBack, test } from '../app'

const box = (page: Page, name: string | RegExp) => page.getByRole('checkbox', { name })
const confirm = (page: Page) => page.getByRole('button', { name: '确认', exact: true })

/** The lists that are sent, each as the names in it. */
function sentLists(page: Page) {
  // The array is returned while still empty and fills up as requests go out, so the caller has to
  // keep this same array.
  const lists: string[][] = []
  page.on('request', (request) => {
    // Other methods at the same address are left out, so that reading the leaders does not count
    // as sending them.
    if (request.method() !== 'POST' || !request.url().endsWith('/mineEmployInfo')) return
    lists.push(request.postDataJSON().map(({ realname }: { realname: string }) => realname))
  })
  return lists
}

test('a head of the mine makes somebody a shift leader, and nobody in the end', async ({ page, signIn }) => {
  const lists = sentLists(page)
  await signIn(phoneOf('李秀英'))
  await page.getByText('带班配置').click()
  await expect(page.locator('.leader')).toHaveText([/陈永福/, /李秀英/])
  await page.getByLabel('配置').click()
  await page.getByRole('button', { name: '矿领导' }).click()
  await box(page, /王大勇/).click()
  await expect(page.getByText('已选择 ：3')).toBeVisible()

  await pressBack(page)
  // The choice has to survive the question, as the list sent next holds all three names.
  await page.getByRole('button', { name: '继续填写' }).click()
  await page.route('**/mineEmployInfo', (route) => route.abort())
  await confirm(page).click()
  await expect(page.getByText('提交失败')).toBeVisible()
  await page.unroute('**/mineEmployInfo')
  await confirm(page).dblclick()
  await expect(page.locator('.leader')).toHaveText([/陈永福/, /李秀英/, /王大勇/])
  const three = ['陈永福', '李秀英', '王大勇']
  // One list comes from the failed try, since an aborted request is still reported, and one from
  // the double tap.
  expect(lists).toEqual([three, three])

  await page.getByLabel('配置').click()
  // The first tap on 全选 has to give a number of two digits or more, the second one 0.
  for (const count of [/：[1-9]\d+$/, /：0$/]) {
    await box(page, '全选').click()
    await expect(page.getByText(count)).toBeVisible()
  }
  await confirm(page).click()
  await expect(page.getByText('无带班领导信息')).toBeVisible()
  // Nobody is sent as an empty list, not as no request at all.
  expect(lists.slice(2)).toEqual([[]])
})

test('nobody else sets them, by the address neither', async ({ page, signIn }) => {
  const lists = sentLists(page)
  await signIn(phoneOf('王大勇'))
  await page.goto('./#/leaderSetting/detail')
  await page.getByLabel('配置').click()
  await expect(page.getByText('没有权限')).toBeVisible()
  await page.goto('./#/leaderSetting/setting')
  await box(page, '安全科').click()
  // The message of the first attempt must be gone, or the check after the tap could be met by the
  // old one.
  await expect(page.getByText('没有权限')).toBeHidden()
  await confirm(page).click()
  await expect(page.getByText('没有权限')).toBeVisible()
  expect(lists).toEqual([])
})
