/*
 * Checks that the figures on a home page lead to lists of the same length, for a mine and for an
 * insurer. `openCounted` waits for a figure, remembers it, and compares it with the count over the
 * list it opens. Both tests then move on from such a list, to see that searching, opening an order
 * and going back work.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, pressBack, test } from '../app'

const figure = (page: Page, name: string) => page.getByRole('button', { name }).locator('strong')
/** A figure leads to a list of as many orders. */
async function openCounted(page: Page, name: string) {
  // The first digit can't be 0, which waits out an unloaded figure and rules out an empty list.
  await expect(figure(page, name)).toHaveText(/^[1-9]/)
  // Read before the tap, because the figure leaves the screen with it.
  const count = await figure(page, name).innerText()
  await figure(page, name).click()
  await expect(page.getByText(`${count}个`, { exact: true })).toBeVisible()
}

test.describe('mine', () => {
  // Early in January a mine has had no service yet this year.
  test.use({ world: { now: () => new Date('2026-03-04T10:00:00+08:00') } })

  test('a mine finds the orders that it counts, searches them, and comes home', async ({ page, signIn }) => {
    await signIn(phoneOf('陈永福'))
    await page.goto('./#/zarov_mine/home')
    await openCounted(page, '待评论')
    await page.getByLabel('搜索').click()
    await page.getByRole('button', { name: '待审核' }).click()
    await page.getByRole('button', { name: '提交' }).click()
    await expect(page.getByText('待审核')).toBeVisible()
    await expect(page.getByText('服务完成')).toBeHidden()

    // Back from the search result leads to the home page, where the next figure is tapped.
    await pressBack(page)
    await openCounted(page, '本年服务数')
    await pressBack(page)
    await expect(page.getByText('在线投保')).toBeVisible()
    await pressBack(page)
    await expect(page).toHaveURL(/platform\/main/)
  })
})

test.describe('center', () => {
  test.use({ edition: 'center' })

  test('an insurer picks a region, and finds the orders that are counted there', async ({ page, signIn }) => {
    await signIn(phoneOf('周建国'))
    await page.getByLabel('展开').click()
    await page.getByRole('button', { name: '云岭省' }).click()
    await page.getByText('安川市', { exact: true }).click()
    await page.getByRole('button', { name: '确认' }).click()
    await expect(page.getByRole('button', { name: '云岭省安川市' })).toBeVisible()
    await openCounted(page, '本月服务数')
    await page.locator('.vx-list-view').first().click()
    await expect(page).toHaveURL(/detail/)
    // Later requests for the list fail from here on, so going back has to show the orders that
    // were already loaded.
    await page.route('**/servicePlanPage*', (route) => route.abort())
    await page.getByLabel('返回').click()
    await expect(page.locator('.vx-list-view').first()).toBeVisible()
  })
})
