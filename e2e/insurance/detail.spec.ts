/*
 * Carries an expert through one order, from its start to the signed opinion, while uploads fail in
 * the middle. The photo and the signature both fail on the same route, and are recovered in
 * different ways: one by a tap, the other on saving. Requests that begin or end the service are
 * collected from before the first tap, so that the end of the test can judge them together.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, test } from '../app'
import { addPhoto, sign } from './steps'

test.use({ edition: 'center' })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

test('an expert starts an order, records it over a bad network, and ends it with an opinion', async ({
  page,
  signIn,
}) => {
  await signIn(phoneOf('魏东林'))
  await page.goto('./#/zarov/orderList/detail?id=dd-3')
  await button(page, '开始服务').click()
  await expect(page.getByText('风险等级：中 82分')).toBeVisible()
  await page.getByText('廉洁自律声明').click()
  await expect(page.getByText('安川矿山安全技术服务有限公司')).toBeVisible()
  // The declaration lies over the order, which has a button of the same name; the last one belongs
  // to the top.
  await button(page, '返回').last().click()
  const steps: string[] = []
  page.on('request', (request) => request.url().includes('beginOrEndService') && steps.push(request.url()))
  await button(page, '我已知晓').dblclick()

  await button(page, '上传服务内容和照片').click()
  await page.getByPlaceholder('请选择').click()
  await expect(page.getByText('采矿')).toBeVisible()
  await button(page, '确认').click()
  await page.getByPlaceholder('请输入服务描述...').fill('顶板管理')
  // The & has to come back unchanged after saving.
  await page.getByPlaceholder('请输入服务详情(200个字符)').fill('查看了采煤工作面 & 运输巷')

  await page.route('**/obsServiceUpload', (route) => route.abort())
  await addPhoto(page)
  await expect(page.getByText('点击重试')).toBeVisible()
  await page.getByPlaceholder('描述...', { exact: true }).fill('支架前移不到位')

  await page.getByText('签名', { exact: true }).click()
  // Nothing is drawn yet, so confirming brings a reminder.
  await button(page, '确认').click()
  const reminder = page.getByText('请签名后再确认！')
  await expect(reminder).toBeVisible()
  // The reminder has a confirm button of its own, which comes last in the document.
  await button(page, '确认').last().click()
  await expect(reminder).toBeHidden()
  await sign(page)
  await button(page, '确认').click()
  await expect(page.getByText('上传失败')).toBeVisible()
  await button(page, '返回').last().click()
  await expect(page.getByText('尚未上传，保存时自动上传')).toBeVisible()
  await page.unroute('**/obsServiceUpload')
  await page.getByText('点击重试').click()
  await expect(page.getByText('点击重试')).toBeHidden()
  await button(page, '确认保存').click()

  await expect(button(page, '编辑服务内容和照片')).toBeVisible()
  await expect(page.getByText('查看了采煤工作面 & 运输巷')).toBeVisible()
  await expect(page.getByText('支架前移不到位')).toBeVisible()
  const signature = page.getByAltText('专家签名')
  // The element is there before its picture. A width above 0 means that the image has really
  // loaded, hence the polling.
  await expect.poll(() => signature.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)

  await button(page, '结束服务').click()
  await expect(page.getByText('专家现场会诊意见书.pdf')).toBeVisible()
  // Set up before the tap and awaited at the end, since the attachment may be sent after the page
  // already shows the service as complete.
  const stored = page.waitForRequest(/saveAttach/)
  await button(page, '确认').click()
  await expect(page.getByText('服务完成')).toBeVisible()
  await expect(button(page, '结束服务')).toBeHidden()
  await stored
  // One start with code 0 and one end with code 1, although the start was tapped twice.
  expect(steps.map((url) => new URL(url).searchParams.get('code'))).toEqual(['0', '1'])
})
