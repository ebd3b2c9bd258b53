import { expect, phoneOf, test } from '../app'

test('a plan that waits is agreed to with the approval password, and waits no more', async ({ page, signIn }) => {
  await signIn(phoneOf('王大勇'))
  await page.getByText('探水管理', { exact: true }).last().click()
  const tile = page.getByRole('button', { name: '探水计划' })
  await expect(tile).toContainText('2')
  await tile.click()

  const waiting = page.locator('article').filter({ hasText: '待审批' })
  await expect(waiting).toHaveCount(2)
  await waiting.first().click()
  await page.getByRole('button', { name: '通过', exact: true }).click()

  const sheet = page.locator('.approval-sheet')
  const [password, opinion] = [sheet.getByPlaceholder('请输入密码'), sheet.getByPlaceholder('审批说明')]
  const agree = sheet.getByRole('button', { name: '通过', exact: true })
  await password.fill('Tanshui2025')
  await opinion.fill('同'.repeat(50))
  await agree.click()
  await expect(page.getByText('请输入50个以内的汉字')).toBeVisible()

  await opinion.fill('同'.repeat(49))
  await agree.click()
  await expect(page.getByText('密码错误')).toBeVisible()
  await expect(opinion).toHaveValue('同'.repeat(49))

  await password.fill('Tanshui2026')
  await agree.click()
  await expect(page.getByText('提交成功！')).toBeVisible()
  await expect(sheet).toBeHidden()
  await expect(page.getByText(`审批说明：${'同'.repeat(49)}`)).toBeVisible()
  await expect(page.getByRole('button', { name: '不通过' })).toBeHidden()

  await page.getByRole('button', { name: '返回' }).click()
  await expect(waiting).toHaveCount(1)
  await page.getByRole('button', { name: '返回' }).click()
  await expect(tile).toContainText('1')
})

test('a double tap on the way to a decision sends none', async ({ page, signIn }) => {
  const decisions: string[] = []
  page.on('request', (request) => request.method() === 'PUT' && decisions.push(request.url()))
  await page.route('**/userConfig/pass/*', (route) => route.fulfill({ json: { statusCode: 200, data: false } }))
  await signIn(phoneOf('王大勇'))
  await page.getByText('探水管理', { exact: true }).last().click()
  await expect(page.getByRole('button', { name: '探水计划' })).toContainText('2')

  // The second tap meets the sheet on its way up, or just arrived.
  for (const [plan, pause] of Object.entries({ 'jh-next-1': 250, 'jh-next-2': 400 })) {
    await page.goto(`./#/ts/planDetail?id=${plan}`)
    await page.getByRole('button', { name: '通过', exact: true }).click()
    await page.waitForTimeout(pause)
    await page.mouse.down()
    await page.mouse.up()
    await page.waitForTimeout(400)
  }
  expect(decisions).toEqual([])
})
