/*
 * Follows one danger from the expert who finds it, through the mine that puts it right, to the
 * insurer whose figures count it. Two answers are lost on the way although the service has stored
 * the data, so the closing comparison also shows whether anything was counted twice. The insurer's
 * figures are therefore read before anything else happens. The text in `finding` identifies the
 * danger in the lists of both sides.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, pressBack, restart, runAs, takeAnotherPhone, test } from '../app'
import { addPhoto, sign } from './steps'

test.use({ edition: 'center' })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function insurerFigures(page: Page) {
  await page.getByLabel('展开').click()
  const names = ['本年隐患数', '已核销数', '未整改数']
  const figures = names.map((name) => page.getByRole('button', { name }).locator('strong'))
  // Reading a text doesn't wait for it to be filled, so the digits are awaited first. The figures
  // come back in the order of `names`.
  for (const figure of figures) await expect(figure).toHaveText(/^\d+$/)
  return Promise.all(figures.map(async (figure) => Number(await figure.innerText())))
}

test('what an expert finds is put right by its mine, seen by him, and counted by the insurer', async ({
  page,
  signIn,
  app,
}) => {
  test.slow()
  const finding = '回风顺槽第12架支架漏液'
  await signIn(phoneOf('周建国'))
  const before = await insurerFigures(page)

  await takeAnotherPhone(page)
  await signIn(phoneOf('魏东林'))
  const openForm = async () => {
    await button(page, '风险隐患').click()
    await button(page, '添加现场诊断隐患').click()
  }
  await openForm()
  await page.getByText('服务对象', { exact: true }).click()
  await page.getByRole('checkbox', { name: '宏远煤矿' }).click()
  await button(page, '选好了').click()
  for (const field of ['隐患类别', '隐患等级']) {
    await page.getByText(field, { exact: true }).click()
    await button(page, '确认').click()
  }
  await page.getByPlaceholder('请输入隐患内容').fill(finding)
  // Going back with an unfinished form asks first, and the answer keeps the entries.
  await pressBack(page)
  await button(page, '继续填写').click()
  // The service stores it, but its answer never arrives.
  await page.route('**/addSrvExpertDiagnose', async (route) => {
    // The request is carried out before the connection is cut; cutting it first would leave
    // nothing stored.
    await route.fetch()
    await route.abort()
  })
  await button(page, '保存').click()
  await expect(page.getByText('添加失败!')).toBeVisible()
  await restart(page)
  await openForm()
  await button(page, '继续上次的内容').click()
  // The danger is already stored from the lost attempt, and this is a double tap as well, yet the
  // total may rise by just one.
  await button(page, '保存').dblclick()
  await expect(page.getByText('添加成功!')).toBeVisible()

  await takeAnotherPhone(page)
  await runAs(page, app, 'mine')
  await signIn(phoneOf('陈永福'))
  await page.getByText('安责险', { exact: true }).last().click()
  await page.getByRole('button', { name: /^未整改隐患/ }).click()
  await page.locator('article').filter({ hasText: finding }).click()
  await button(page, '已整改完成，提交申请').click()
  await page.getByPlaceholder('请输入整改情况说明').fill('已更换立柱密封')
  // Only the photo upload fails here; the route is lifted before signing, and the application is
  // sent with the upload working again.
  await page.route('**/minePhotoUpload', (route) => route.abort())
  await addPhoto(page)
  await expect(page.getByText('上传失败').first()).toBeVisible()
  await page.unroute('**/minePhotoUpload')
  await page.getByText('签名', { exact: true }).click()
  await sign(page)
  await button(page, '确认').click()
  // The answer gets lost after the service has stored the application.
  await page.route('**/editMineResolveRisk', async (route) => {
    const asked = route.request()
    const request = { method: asked.method(), headers: asked.headers(), body: asked.postData() }
    // Hands a copy of the request straight to the service and waits for it, so the application is
    // stored before the page sees a failure.
    await app.services.app.fetch(new Request(asked.url(), request))
    await route.abort()
  })
  await button(page, '提交').click()
  await button(page, '确认').click()
  // The app reports success despite the lost answer, so it must have found that the application is
  // there.
  await page.getByText('整改申请已经提交').waitFor()
  await button(page, '确认').click()
  await expect(page.getByText('煤矿已整改完成')).toBeVisible()
  await expect(button(page, '已整改完成，提交申请')).toBeHidden()

  // The list behind it, of what isn't put right, knows.
  await button(page, '返回').click()
  // An article has to be visible first, or a list still loading would pass the next check.
  await expect(page.locator('article').first()).toBeVisible()
  await expect(page.locator('article').filter({ hasText: finding })).toHaveCount(0)

  await takeAnotherPhone(page)
  await runAs(page, app, 'center')
  await signIn(phoneOf('魏东林'))
  await button(page, '风险隐患').click()
  await page.locator('article').filter({ hasText: '宏远煤矿' }).click()
  // Serves before and after the verdict, since it is looked up again each time.
  const row = page.locator('article').filter({ hasText: finding })
  await expect(row).toContainText('未核销')
  await row.click()
  await page.getByText('查看整改详情').click()
  await expect(page.getByText('已更换立柱密封')).toBeVisible()
  await button(page, '返回').click()
  await button(page, '已整改').click()
  await expect(page.getByText('已核销').first()).toBeVisible()
  await button(page, '返回').click()
  await expect(row).toContainText('已核销')

  await takeAnotherPhone(page)
  await signIn(phoneOf('周建国'))
  const [total = 0, resolved = 0, open] = before
  // One danger more was found and put right, so the open ones stay as they were: 10, 4, 6 becomes
  // 11, 5, 6.
  expect(await insurerFigures(page)).toEqual([total + 1, resolved + 1, open])
})
