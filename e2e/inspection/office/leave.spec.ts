/*
 * Takes one application for leave from an incomplete form to its granting, with the applicant's
 * page open throughout and a page for each of the two leaders. It also checks that impatient
 * tapping files or decides just once, by counting the requests that leave the page. The leaders
 * must agree in the order given, since the application passes from the first to the second.
 */
import { readFileSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { expect, phoneOf, test } from '../../app'
import { button, pickTime, signInAs } from '../steps'

test.use({ edition: 'center' })

function requestsTo(page: Page, service: string) {
  // The caller gets the same list that the listener goes on filling, so it can be read after the
  // taps. Only requests sent after this call are counted.
  const requests: string[] = []
  page.on('request', (request) => request.url().includes(service) && requests.push(request.url()))
  return requests
}

/** Taps twice at once, and again as soon as the button can be tapped. */
async function tapImpatiently(button: Locator) {
  await button.evaluate((element: HTMLElement) => {
    // The button's class shows whether it is loading. Whenever the class changes and the button
    // isn't loading, the observer taps again, which catches the moment between the answer and the
    // leaving of the page. It must be watching before the first taps.
    const isBusy = () => element.classList.contains('van-button--loading')
    new MutationObserver(() => isBusy() || element.click()).observe(element, { attributeFilter: ['class'] })
  })
  await button.dblclick()
}

async function agree(page: Page) {
  await page.goto('./#/slenc/approve/index')
  const application = page.locator('.vx-list-view').filter({ hasText: '参加市局会议' })
  await application.click()
  // The leader must see the attached picture before deciding, which shows that the upload reached
  // the application.
  await expect(page.getByAltText('通知.png')).toBeVisible()
  const decisions = requestsTo(page, 'submiteLeave')
  await tapImpatiently(button(page, '同意'))
  await page.waitForURL(/#\/slenc\/approve\/index/)
  await expect(application).toBeHidden()
  // The double tap and the observer's taps together may lead to one decision only.
  expect(decisions).toHaveLength(1)
  await page.getByRole('tab', { name: '已审批' }).click()
  await expect(application).toBeVisible()
}

test('leave goes from its form over the leaders of group and team to its granting', async ({
  page,
  signIn,
  browser,
  app,
}) => {
  test.slow()
  await signIn(phoneOf('何志强'))
  await page.goto('./#/slenc/attence/Application')
  await button(page, '外出申请').click()
  const submit = button(page, '提交')
  await submit.click()
  await expect(page.getByText('请填写请假开始时间')).toBeVisible()
  await pickTime(page, '开始时间', 1)
  // The end lies before the start, which the form counts as a length of 0. Submitting must not get
  // past that, and an end at 2 puts it right.
  await pickTime(page, '结束时间', 0)
  await expect(page.getByText('时长不能为0')).toBeVisible()
  await page.getByPlaceholder('请输入事由').fill('参加市局会议')
  await submit.click()
  await expect(page.getByText('时长不能为0')).toBeVisible()
  await pickTime(page, '结束时间', 2)

  const picture = { name: '通知.png', mimeType: 'image/png', buffer: readFileSync('docs/app.png') }
  // Both files have the same content and differ in name alone, and both must be kept.
  await page.locator('input[type=file]').setInputFiles([picture, { ...picture, name: '行程.png' }])
  await expect(page.locator('.van-uploader__preview')).toHaveCount(2)
  await page.route('**/addSlenLeave', (route) => route.abort())
  await submit.click()
  await expect(page.getByText('网络连接失败')).toBeVisible()
  await page.unroute('**/addSlenLeave')
  // Counting begins after the aborted attempt, so the single request expected is that of the
  // second try. The form isn't filled in again, so it must have kept its entries through the
  // failure.
  const filed = requestsTo(page, 'addSlenLeave')
  await tapImpatiently(submit)
  await expect(page.getByText('申请记录')).toBeVisible()
  expect(filed).toHaveLength(1)

  await page.getByText('申请记录').click()
  const own = page.locator('.vx-list-view').filter({ hasText: '参加市局会议' })
  await expect(own).toContainText('组长审批')
  await agree(await signInAs(browser, app.url, '林晓梅'))
  await agree(await signInAs(browser, app.url, '彭立新'))
  await page.getByText('搜索').click()
  await expect(own).toBeHidden()
  // A part of the reason is enough to find the application, which was hidden while the search was
  // still open without it.
  await page.getByPlaceholder('请输入事由').fill('市局')
  await expect(own).toContainText('已同意')
  await own.click()
  await expect(page.getByText('彭立新（同意）')).toBeVisible()
  await expect(button(page, '同意')).toBeHidden()
})
