/*
 * Fills in a mine's record as its user does and checks that it is there when opened again. Entries
 * meet a refusal by the form, one by the service, and attempts to leave without saving. The cards'
 * counters, such as "21 / 22", tell from outside whether a save has arrived. A second test
 * measures on a small screen whether the choices of a low field stay clear of the button bar.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { expect, pressBack, test } from '../app'

const card = (page: Page, title: string) => page.locator('.info-item', { hasText: title })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * The same image under different names. The path counts from the working directory, so the tests
 * have to be started where `docs` lies.
 */
const picture = (name: string) => ({ name, mimeType: 'image/png', buffer: readFileSync('docs/app.png') })

test('a mine completes its record, through a refusal, with pictures that are there again', async ({ page, signIn }) => {
  await signIn()
  await page.getByText('信息维护').click()
  await expect(card(page, '企业基础信息')).toContainText('21 / 22')

  await card(page, '企业基础信息').click()
  await page.getByLabel('法定代表人手机号').fill('128')
  await button(page, '保存').click()
  await expect(page.locator('.van-field__error-message')).toHaveText('请填写正确的11位手机号')
  await page.getByLabel('法定代表人手机号').fill('16600000001')
  await page.getByPlaceholder('请选择上级企业').fill('云岭')
  await page.getByText('云岭矿业开发（集团）有限责任公司').click()
  await page.getByLabel('所在区县').click()
  for (const name of ['云岭省', '安川市', '河湾县']) await button(page, name).click()
  await page.getByLabel('备注').fill('二〇二六年复核')

  const save = '**/maintainCoalCorpBasic'
  // The request succeeds as such and the refusal stands in the body's `code`, which is another
  // path than a broken connection.
  await page.route(save, (route) => route.fulfill({ json: { code: 1, msg: '系统维护中' } }))
  await button(page, '保存').click()
  await expect(page.getByText('系统维护中')).toBeVisible()
  await page.unroute(save)
  // Nothing is entered again: the form must have kept its values through the refusal. The quick
  // second click must not keep the card from coming back, with its counter at 22.
  await button(page, '保存').dblclick()
  await expect(card(page, '企业基础信息')).toContainText('22 / 22')

  await card(page, '企业基础信息').click()
  await expect(page.getByPlaceholder('请选择上级企业')).toHaveValue('云岭矿业开发（集团）有限责任公司')
  // Three levels were chosen, and the field shows the last of them.
  await expect(page.getByLabel('所在区县')).toHaveValue('河湾县')
  await button(page, '返回').click()

  await card(page, '施工单位').click()
  await page.getByText('添加施工单位').click()
  await page.getByLabel('施工单位名称').fill('青石井巷公司')
  // Both ways out of a form with unsaved text have to ask first, and going on must leave the form
  // open with its text.
  for (const leave of [button(page, '返回').last(), button(page, '取消')]) {
    await leave.click()
    await button(page, '继续填写').click()
  }
  for (const name of ['营业执照.png', '营业执照背面.png'])
    await page.locator('input[type=file]').first().setInputFiles(picture(name))
  await button(page, '保存').click()
  const unit = page.locator('.record-rows section', { hasText: '青石井巷公司' })
  await unit.getByText('编辑').click()
  // The count is awaited before the images are read, because `evaluateAll` takes what is there at
  // that moment and doesn't wait.
  await expect(page.getByLabel('下载')).toHaveCount(2)
  const [shown] = await page
    .locator('.van-uploader img')
    .evaluateAll(([image]) => [(image as HTMLImageElement).naturalWidth])
  // An image that couldn't be loaded has a natural width of 0, though its element is there.
  expect(shown).toBeGreaterThan(0)
  // In its middle, not far from the button that saves it on the phone.
  await page.locator('.van-uploader__preview-image').first().tap()
  await expect(page.locator('.van-image-preview')).toBeVisible()
  // The first press closes just the preview, the second the form beneath it.
  await pressBack(page)
  await expect(page.locator('.van-image-preview')).toBeHidden()
  await pressBack(page)
  await expect(button(page, '取消')).toBeHidden()
  await button(page, '返回').click()
  await expect(card(page, '施工单位')).toContainText('8 / 15')
  await button(page, '返回').click()
  await expect(page).toHaveURL(/#\/platform\/main/)
})

test('a field at the foot of the screen shows what it is chosen from, though nobody has asked for that before', async ({
  page,
  signIn,
}) => {
  await page.setViewportSize({ width: 360, height: 640 })
  await signIn()
  await page.goto('./#/mineBasicInfoEdit/ProduceSkillAndMethod/53910101')
  await page.getByLabel('供电方式').click()
  const last = button(page, '单回路')
  // The gap between the option's lower edge and the bar's upper edge. An option at 520 with a
  // height of 44 and a bar at 580 leave 16; an overlap is negative. While either is missing it is
  // -1, so the poll goes on.
  const room = async () => {
    const [option, bar] = [await last.boundingBox(), await page.locator('.vx-button-group').boundingBox()]
    return bar && option ? bar.y - option.y - option.height : -1
  }
  await expect.poll(room).toBeGreaterThanOrEqual(0)
  await pressBack(page)
  await expect(last).toBeHidden()
})
