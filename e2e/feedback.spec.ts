import { expect, openTab, test } from './app'

const picture = { name: '传感器 #1&2.png', mimeType: 'image/png', buffer: Buffer.from('iVBORw0KGgo=', 'base64') }

test('a problem is reported with a picture, discussed, urged and withdrawn', async ({ page, signIn }) => {
  await signIn()
  await openTab(page, '我的')
  await page.getByText('意见反馈').click()
  await page.getByText('用户问题反馈').click()

  const submit = page.getByRole('button', { name: '提交' })
  await submit.click()
  await expect(page.getByText('请填写问题描述')).toBeVisible()
  await page.getByPlaceholder('请简要说明您遇到的问题').fill('风速传感器离线')
  await page.locator('input[type=file]').setInputFiles({ ...picture, buffer: Buffer.alloc(10_485_761) })
  await expect(page.getByText('文件限制10M以内')).toBeVisible()
  await page.locator('input[type=file]').setInputFiles(picture)
  await expect(page.getByText('1/9')).toBeVisible()
  for (const [field, value] of [
    ['请选择系统类型', '数据不准'],
    ['请选择系统', '石鸮'],
  ] as const) {
    await page.getByPlaceholder(field, { exact: true }).click()
    await page.getByRole('button', { name: value }).tap()
    await page.getByRole('button', { name: '确认' }).filter({ visible: true }).click()
  }

  await page.route('**/questions/insert', (route) => route.fulfill({ json: { code: 1, msg: '系统维护中' } }), {
    times: 1,
  })
  await submit.click()
  await expect(page.getByText('系统维护中')).toBeVisible()
  await expect(page.getByPlaceholder('请简要说明您遇到的问题')).toHaveValue('风速传感器离线')
  await submit.click()

  await page.getByText('风速传感器离线').click()
  await expect(page.getByAltText(picture.name)).toHaveAttribute('src', /img=feedback\/\d+\/.*%231%262\.png$/)
  await page.getByRole('button', { name: '客服' }).click()
  await page.getByLabel('消息').fill('请尽快处理')
  await page.getByRole('button', { name: '发送' }).click()
  await expect(page.getByText('请尽快处理')).toBeVisible()
  await page.getByLabel('返回').click()
  await page.getByRole('button', { name: '催单' }).click()
  await expect(page.getByText('已催单，请耐心等待')).toBeVisible()
  await page.getByRole('button', { name: '撤销' }).click()
  await expect(page.getByText('已撤销')).toBeVisible()
  await expect(page.getByRole('button', { name: '催单' })).toHaveCount(0)
})

test('a handled problem is confirmed and rated', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/platform/userQuestion')
  await page.getByRole('tab', { name: '工单列表' }).click()
  await page.getByRole('tab', { name: '待确认' }).click()
  await page.getByText(/甲烷传感器/).click()
  await page.getByRole('button', { name: '确认' }).click()
  await page.getByText('已解决').click()
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('请打分')).toBeVisible()
  await page.getByRole('radio').nth(5).click()
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('整体服务满意度')).toBeVisible()
})

test('a product is rated on all three scales', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/platform/userSatisficing')
  await page.getByText('我要评价').first().click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('实用性不能为空')).toBeVisible()
  for (const [label, stars] of [
    ['实用性', 5],
    ['易用性', 5],
    ['服务满意度', 1],
  ] as const) {
    await page
      .getByLabel(label)
      .getByRole('radio')
      .nth(stars - 1)
      .click()
  }
  await expect(page.getByText('总评分')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('重新评价')).toBeVisible()
})
