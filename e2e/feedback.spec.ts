/*
 * Covers feedback from reporting a problem, through the chat and complaints, to ratings. Most
 * tests disturb a request on its way: it is aborted once, answered with an error or nothing, or
 * held back by hold while the test goes on typing or leaves. What is checked then is that typed
 * text stays, that nothing is sent twice and that a later try succeeds. Routes with 'times: 1'
 * spoil one request and let the following ones through.
 */
import { readFileSync, writeFileSync } from 'node:fs'
import type { Page, Route } from '@playwright/test'
import { expect, openTab, pressBack, test } from './app'

/**
 * The name contains a space, '#' and '&', which have a meaning in an address and must be escaped
 * in the picture's link.
 */
const picture = { name: '传感器 #1&2.png', mimeType: 'image/png', buffer: Buffer.from('iVBORw0KGgo=', 'base64') }
const photo = { name: 'photo.jpg', mimeType: 'image/jpeg', buffer: readFileSync('src/platform/samplePhoto.jpg') }

/** Keeps the next request to `url` waiting until the returned function is called. */
async function hold(page: Page, url: string, end = (route: Route) => route.continue()) {
  // The executor of a promise runs at once, so the real function has replaced this one before it
  // is returned.
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  // How the request ends is up to the caller: by default it goes on to the service, otherwise
  // 'end' answers it.
  await page.route(url, (route) => released.then(() => end(route)), { times: 1 })
  return release
}

/**
 * 'exact' matters for the field, as 请选择系统 is also the beginning of 请选择系统类型. Several pickers may be
 * in the page, each with its own button to confirm, so the visible one is taken.
 */
async function choose(page: Page, field: string, value: string) {
  await page.getByPlaceholder(field, { exact: true }).click()
  await page.getByRole('button', { name: value, exact: true }).tap()
  await page.getByRole('button', { name: '确认' }).filter({ visible: true }).click()
}

test('a problem is reported with a picture', async ({ page, signIn }) => {
  const large = test.info().outputPath('large.mp4')
  // One byte more than 10 × 1024 × 1024 = 10,485,760, so the file is just over the limit.
  writeFileSync(large, Buffer.alloc(10_485_761))
  await signIn()
  await openTab(page, '我的')
  await page.getByText('意见反馈').click()
  // The list of products fails on the first request; the systems must still be there to choose
  // from further down.
  await page.route('**/onlineProductList', (route) => route.abort(), { times: 1 })
  await page.getByText('用户问题反馈').click()

  const submit = page.getByRole('button', { name: '提交' })
  await submit.click()
  await expect(page.getByText('请填写问题描述')).toBeVisible()
  await page.getByPlaceholder('请简要说明您遇到的问题').fill('风速传感器离线')
  await page.locator('input[type=file]').setInputFiles(large)
  await expect(page.getByText('文件限制10M以内')).toBeVisible()
  await page.locator('input[type=file]').setInputFiles(picture)
  // The refused file does not count: one of nine places is taken, by the picture.
  await expect(page.getByText('1/9')).toBeVisible()
  await choose(page, '请选择系统类型', '数据不准')
  await page.route('**/selectProModule?*', (route) => route.abort(), { times: 1 })
  await choose(page, '请选择系统', '石鸮')
  // The modules failed to load after the first choice. Choosing the same system again has to bring
  // them.
  await choose(page, '请选择系统', '石鸮')
  const module = page.getByPlaceholder('请选择模块')
  await choose(page, '请选择模块', '外部检查')
  // The same system keeps the chosen module; a different one, as below, empties it, since modules
  // belong to a system.
  await choose(page, '请选择系统', '石鸮')
  await expect(module).toHaveValue('外部检查')
  await choose(page, '请选择系统', '青鸮')
  await expect(module).toHaveValue('')

  await page.route('**/questions/insert', (route) => route.fulfill({ json: { code: 1, msg: '系统维护中' } }), {
    times: 1,
  })
  await submit.click()
  await expect(page.getByText('系统维护中')).toBeVisible()
  // A refusal by the service leaves the form as it was, so the next tap can send it unchanged.
  await expect(page.getByPlaceholder('请简要说明您遇到的问题')).toHaveValue('风速传感器离线')
  await submit.click()

  await page.getByText('风速传感器离线').click()
  // '#' becomes %23 and '&' becomes %26; unescaped, they would cut the address short.
  await expect(page.getByAltText(picture.name)).toHaveAttribute('src', /img=feedback\/\d+\/.*%231%262\.png$/)
  // The module was emptied by the last change of system, so the report has no such line.
  await expect(page.getByText('模块', { exact: true })).toHaveCount(0)
})

test('a problem is discussed, urged and withdrawn', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/platform/workorderDetail?id=102')
  await page.getByRole('button', { name: '客服' }).click()
  await page.getByLabel('消息').fill('请尽快处理')
  await page.getByRole('button', { name: '发送' }).click()
  await expect(page.getByText('请尽快处理')).toBeVisible()
  await page.getByLabel('返回').click()
  await page.getByRole('button', { name: '催单' }).click()
  await expect(page.getByText('已催单，请耐心等待')).toBeVisible()
  // Accepted without a word.
  await page.route('**/vx-bsop-up/evaluation', (route) => route.fulfill({ json: null }))
  await page.getByRole('button', { name: '催单' }).click()
  await expect(page.getByText('操作成功')).toBeVisible()
  await page.getByRole('button', { name: '撤销' }).click()
  await expect(page.getByText('已撤销')).toBeVisible()
  // Once withdrawn, a problem cannot be urged any more.
  await expect(page.getByRole('button', { name: '催单' })).toHaveCount(0)
})

test('a complaint needs a stored picture, and nothing typed is lost on the way', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/platform/userAccuse')
  await page.getByPlaceholder('请简要说明您遇到的问题').fill('停机没有通知')
  await page.getByPlaceholder('请选择系统').click()
  await expect(page.getByRole('button', { name: '青鸮' })).toBeVisible()
  // The step back closes the picker and not the form, whose text is still there at the end.
  await pressBack(page)
  await expect(page.getByRole('button', { name: '青鸮' })).toBeHidden()
  await choose(page, '请选择系统', '青鸮')

  // The upload hangs until refuse() is called and then fails, which gives the test time to look at
  // the preview and to submit too early.
  const refuse = await hold(page, '**/attachment/insertFiles', (route) => route.fulfill({ status: 500 }))
  await page.locator('input[type=file]').setInputFiles(photo)
  await page.locator('.van-uploader__preview').click()
  await expect(page.locator('.van-image-preview')).toBeVisible()
  await pressBack(page)
  await expect(page.locator('.van-image-preview')).toBeHidden()
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('文件正在上传，请稍候')).toBeVisible()
  refuse()
  // A picture that could not be stored leaves the form, so the next attempt to submit asks for
  // one.
  await expect(page.locator('.van-uploader__preview')).toHaveCount(0)
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('请上传附件')).toBeVisible()
  await expect(page.getByPlaceholder('请简要说明您遇到的问题')).toHaveValue('停机没有通知')

  await page.getByRole('tab', { name: '投诉列表' }).click()
  await page.getByRole('tab', { name: '处理中' }).click()
  await expect(page.getByText('暂无数据...')).toBeVisible()
})

test('the chat sends only what was written, and shows a picture whole', async ({ page, signIn }) => {
  // On so low a screen the picture cannot fit by chance; the chat has to scroll for it to be seen
  // whole.
  await page.setViewportSize({ width: 360, height: 300 })
  await signIn()
  const greeting = { id: '1', msgType: '2', createUser: '客服小沃', createTime: '', content: '您好' }
  await page.route('**/selectFeedBackById?*', (route) => route.fulfill({ json: { code: 0, data: [greeting] } }))
  await page.goto('./#/platform/vxService?id=104&type=sug')
  await expect(page.getByText('您好')).toBeVisible()
  const field = page.getByLabel('消息')
  // Enter in an empty field must send nothing. The single message of the user counted below
  // confirms it.
  await field.press('Enter')
  const send = await hold(page, '**/insertSuggestionMag')
  await field.fill('请尽快处理')
  await field.press('Enter')
  // Typed while the first message is still on its way. Afterwards just this addition may be left
  // in the field.
  await field.pressSequentially('谢谢')
  send()
  await expect(field).toHaveValue('谢谢')
  await expect(page.getByText('陈永福')).toHaveCount(1)

  const sendNext = await hold(page, '**/insertSuggestionMag')
  await field.fill('好')
  await field.press('Enter')
  // The new text ends with the one being sent. Cutting 好 out of it would leave 你, so the field
  // must stay as it is.
  await field.fill('你好')
  sendNext()
  await expect(page.getByText('好', { exact: true })).toBeVisible()
  await expect(field).toHaveValue('你好')

  await field.fill('')
  // The upload is held so that its percentage stays on the screen long enough to be seen.
  const store = await hold(page, '**/questionMsg/insertFiles')
  await page.locator('input[type=file]').setInputFiles(photo)
  await expect(page.getByText(/^\d+%$/)).toBeVisible()
  store()
  const picked = page.getByAltText(photo.name)
  // Until the picture has loaded its height is not final, and the distance measured below would be
  // wrong.
  await expect(picked).toHaveJSProperty('complete', true)
  // The gap in pixels between the lower edge of the picture and the upper edge of the input bar;
  // below 0 the bar would cover it.
  const aboveTheBar = () =>
    picked.evaluate((image) => {
      const bar = document.querySelector('form') as HTMLElement
      return bar.getBoundingClientRect().top - image.getBoundingClientRect().bottom
    })
  await expect.poll(aboveTheBar).toBeGreaterThan(0)

  // Stored, but without the conversation in the answer.
  await page.route('**/insertSuggestionMag', (route) => route.fulfill({ json: { code: 0, data: null } }))
  await field.fill('再见')
  await field.press('Enter')
  // The greeting has to stay: an answer without data must not empty the conversation.
  await expect(page.getByText('您好')).toBeVisible()
})

test('a handled problem is confirmed and rated', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/platform/userQuestion')
  await page.getByRole('tab', { name: '工单列表' }).click()
  await page.getByRole('tab', { name: '待确认' }).click()
  // The first request for the details fails, which brings up the button to try again.
  await page.route(/questions\/mobile\/\d+$/, (route) => route.abort(), { times: 1 })
  await page.getByText(/甲烷传感器/).click()
  await page.getByRole('button', { name: '重试' }).click()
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
  const stars = page.getByRole('radiogroup').first().getByRole('radio')
  await expect(stars).toHaveCount(5)
  // The set keeps each different upper edge once, so a size of 1 means that the five stars stand
  // in one line.
  const lines = await stars.evaluateAll((all) => new Set(all.map((star) => star.getBoundingClientRect().top)).size)
  expect(lines).toBe(1)
  await page.getByText('我要评价').first().click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('实用性不能为空')).toBeVisible()
  // Pairs each scale with the number of stars to give. Positions count from 0, so 5 stars are the
  // radio at 4 and 1 star is the one at 0.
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

test('a rating that is accepted late leaves the user where he has gone', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/platform/pleaseSatisficing?id=p1')
  for (const scale of ['实用性', '易用性', '服务满意度']) await page.getByLabel(scale).getByRole('radio').last().click()
  // Holds the answer back until the user has gone to another page.
  const accept = await hold(page, '**/vx-bsop-up/evaluation')
  await page.getByRole('button', { name: '确认' }).click()
  await page.goto('./#/aboutUs')
  accept()
  await expect(page.getByText('评价成功')).toBeVisible()
  // The message has to disappear before the heading is checked, so that a late jump away from the
  // page would have had time to happen.
  await expect(page.getByText('评价成功')).toBeHidden()
  await expect(page.getByRole('heading', { name: '关于我们' })).toBeVisible()
})

test('products that the service answers again are listed once', async ({ page, signIn }) => {
  await signIn()
  // The two answers overlap in 青鸮: four records arrive, but just three products may be listed.
  const answers = [
    ['石鸮', '青鸮'],
    ['青鸮', '视频平台'],
  ]
  await page.route('**/getProAndEva', (route) => {
    // Each request takes the next answer; after the second one the list is empty, so a further
    // request brings no records.
    const records = (answers.shift() ?? []).map((productName) => ({ id: productName, productName, avgScore: 4 }))
    return route.fulfill({ json: { records, total: 3 } })
  })
  await page.goto('./#/platform/userSatisficing')
  await expect(page.getByText('没有更多了')).toBeVisible()
  await expect(page.getByRole('heading', { level: 3 })).toHaveText(['石鸮', '青鸮', '视频平台'])
})
