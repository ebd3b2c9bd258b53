/*
 * Takes one prevention service through three people: a firm plans it, its expert carries it out,
 * and the mine rates it. They act one after another on the same page, changing phones in between,
 * and the order lives on in the shared services. The place and the texts entered early are what
 * the later people look for. Counts are compared along the way to see that lists follow what was
 * done.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, runAs, takeAnotherPhone, test } from '../app'
import { addPhoto, sign } from './steps'

test.use({ edition: 'center' })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

test('a firm plans a service, its expert carries it out, and the mine says how it was', async ({
  page,
  signIn,
  app,
}) => {
  const place = '金河煤矿一号会议室'
  await signIn(phoneOf('高志远'))
  await button(page, '事故预防服务').click()
  const count = page.getByText(/^\d+个$/)
  // Reads the number in front of 个, so 12个 gives 12 and the list must show 13个 after saving.
  const before = Number.parseInt(await count.innerText(), 10)
  await button(page, '添加事故预防服务').click()
  // These three pickers open with a usable proposal, so confirming is enough.
  for (const field of ['服务类别', '服务开始日期', '服务结束日期']) {
    await page.getByText(field, { exact: true }).click()
    await button(page, '确认').click()
  }
  await page.getByPlaceholder('请输入服务地点').fill(place)
  // The letter leads to the part of the list where the name stands: W for 魏东林, J for 金河煤矿.
  for (const [field, letter, choice] of [
    ['服务专家', 'W', '魏东林'],
    ['服务对象', 'J', '金河煤矿'],
  ] as const) {
    await page.getByText(field, { exact: true }).click()
    await button(page, letter).click()
    await page.getByRole('checkbox', { name: choice }).click()
    await button(page, '选好了').click()
  }
  await page.getByPlaceholder('请输入服务详情').fill('全员安全培训')
  await button(page, '保存').click()
  await expect(count).toHaveText(`${before + 1}个`)

  await takeAnotherPhone(page)
  await signIn(phoneOf('魏东林'))
  const waiting = page.getByRole('button', { name: /^待开始订单/ })
  await expect(waiting).toContainText('3')
  await waiting.click()
  await expect(page.getByText('3个')).toBeVisible()
  // Looked up anew at each use, so it serves the expert's list here and the mine's list later.
  const training = page.locator('article').filter({ hasText: '安全教育培训' })
  await training.click()
  await expect(page.getByText(place)).toBeVisible()
  await button(page, '开始服务').click()
  await button(page, '我已知晓').click()
  await button(page, '上传服务内容和照片').click()
  await page.getByPlaceholder('请输入服务详情(200个字符)').fill('培训采煤队42人')
  await addPhoto(page)
  await page.getByText('签名', { exact: true }).click()
  await sign(page)
  await button(page, '确认').click()
  await button(page, '确认保存').click()
  await button(page, '结束服务').click()
  await button(page, '确认').click()
  await expect(page.getByText('服务完成')).toBeVisible()

  // The list behind it knows.
  await button(page, '返回').click()
  // Three orders were waiting, and the finished one must be gone without a reload.
  await expect(page.getByText('2个')).toBeVisible()

  await takeAnotherPhone(page)
  // The mine uses another edition, which has to be in place before its user signs in.
  await runAs(page, app, 'mine')
  await signIn(phoneOf('吴国强'))
  await page.getByText('安责险', { exact: true }).last().click()
  await page.getByRole('button', { name: /^待评论/ }).click()
  await training.first().click()
  await expect(page.getByText('培训采煤队42人')).toBeVisible()
  await button(page, '评论').click()
  for (const rating of ['服务态度：', '服务质量：', '服务内容：'])
    await page.getByLabel(rating).getByRole('radio').nth(4).click()
  await page.getByPlaceholder('请输入评论').fill('讲得清楚，矿工都听得懂')
  await button(page, '提交').click()
  await expect(page.getByText('讲得清楚，矿工都听得懂')).toBeVisible()
  // A service is rated once; the button goes when the comment is there.
  await expect(button(page, '评论')).toBeHidden()
})
