/*
 * Follows inspections through the centre edition: plan, approval, field record, writs and review,
 * with the mine's answer given from a second browser context. The first test is one long chain in
 * which each stage needs what the stage before it stored. The others open one screen each and
 * check what it keeps, clears or hides when requests fail, a session ends or a user has fewer
 * rights. Small helpers do the steps that recur; they expect the right screen to be open and leave
 * it to the caller to check the result.
 */
import { readFileSync } from 'node:fs'
import type { Browser, Page } from '@playwright/test'
import { sampleSettings } from '../../backend/settings'
import { PASSWORD } from '../../backend/world'
import { answerTo, expect, fillLogin, phoneOf, test } from '../app'

test.use({ edition: 'center' })

/**
 * The exact name matters: as a mere part, "保存" would also match "保存并上报", and "关联" would match
 * "关联方案新增".
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function openInspections(page: Page) {
  await page.getByText('请选择').click()
  await page.getByRole('menuitem', { name: '执法检查' }).click()
}

/**
 * Goes down from the region to the county 青石县, so the mine has to lie there. The mine is a pattern
 * because a button's name may hold more than the mine's. The last save button is taken, as the
 * form beneath the picker can have one of its own.
 */
async function pickMine(page: Page, mine: RegExp, field = '被检查单位') {
  await page.getByText(field, { exact: true }).click()
  await page.getByText('区域信息').click()
  await page.getByText('安川市', { exact: true }).click()
  await page.getByText('青石县', { exact: true }).click()
  await page.getByRole('button', { name: mine }).click()
  await button(page, '保存').last().click()
}

/** Answers the next open item of the record, with what was found there if anything was. */
async function answerItem(page: Page, label: string, finding?: string) {
  await page.locator('article').filter({ hasText: label }).getByRole('button', { name: '编辑' }).click()
  // Writing a finding is enough to report one. Without it, or with an empty text, the item is
  // answered with no.
  if (finding) await page.getByLabel('隐患描述').fill(finding)
  else await page.getByRole('radio', { name: '否' }).click()
  await button(page, '保存').last().click()
}

/** The mine's staff work with the same services on phones of their own. */
async function signInAtMine(browser: Browser, url: string, name: string) {
  // A context of its own keeps this session apart from the centre's in the same browser. The
  // settings must be routed before goto, since the app would otherwise start as the centre
  // edition. The caller closes the context.
  const page = await (await browser.newContext({ baseURL: url })).newPage()
  const settings = sampleSettings(new URL(url).origin, 'mine')
  await page.route('**/settings.json', (route) => route.fulfill({ json: settings }))
  await page.goto('./')
  await fillLogin(page, phoneOf(name), PASSWORD)
  await button(page, '登录').click()
  await page.waitForURL(/#\/platform\/main/)
  return page
}

/**
 * Does the mine's part in two steps: confirming the order, then reporting what was done about the
 * danger. The first order in the list is taken, so the one wanted has to stand on top. It ends
 * with the danger waiting for acceptance, which the centre's review builds on.
 */
async function answerOrder(page: Page, danger: string) {
  await page.getByText('外部检查').first().click()
  await page.locator('article').first().click()
  await page.getByText('应急责改').click()
  await expect(page.getByText(`1 - ${danger}`)).toBeVisible()
  await button(page, '确认').click()
  await expect(page.locator('.van-cell').filter({ hasText: '应急责改' })).toContainText('已确认')

  await page.getByText('待整改').click()
  await page.getByText(danger).click()
  await page.getByLabel('整改措施').fill('已加大风量')
  // One picture under two names gives two uploads that can be told apart later by their alt text.
  const photo = { name: '整改.png', mimeType: 'image/png', buffer: readFileSync('docs/app.png') }
  await page.locator('input[type=file]').setInputFiles([photo, { ...photo, name: '复测.png' }])
  await expect(page.locator('.van-uploader__preview')).toHaveCount(2)
  // Saving waits until the uploads are through, so that the failure below can only be that of
  // submitApply.
  await expect(page.getByText('上传中')).toHaveCount(0)
  await page.route('**/submitApply', (route) => route.abort())
  await button(page, '保存').click()
  await expect(page.getByText('提交整改措施失败')).toBeVisible()
  // A failed submission keeps the form and both photos, so the second try needs no new input.
  await expect(page.locator('.van-uploader__preview')).toHaveCount(2)
  await page.unroute('**/submitApply')
  await button(page, '保存').click()
  await expect(page.locator('.van-cell').filter({ hasText: '待验收' })).toContainText('1')
}

test('an inspection goes its way from the plan over the mine to the review', async ({ page, signIn, browser, app }) => {
  // Triples the time limit, as the whole chain runs in this one test.
  test.slow()
  await signIn(phoneOf('林晓梅'))
  await openInspections(page)
  await button(page, '计划管理').click()
  await button(page, '新增检查计划').click()

  const submit = button(page, '保存并上报')
  await submit.click()
  await expect(page.getByText('请选择被选择单位')).toBeVisible()
  await pickMine(page, /金河煤矿/)
  await page.getByText('检查项', { exact: true }).click()
  await page.getByText('一通三防').click()
  await page.getByText('全选').click()
  await button(page, '保存').last().click()
  await page.getByPlaceholder('最多输入255个字').fill('复查主通风机')

  await page.route('**/submitSlenCheckUpPlan', (route) => route.fulfill({ json: { code: 1, msg: '服务繁忙' } }))
  await submit.click()
  await expect(page.getByText('服务繁忙')).toBeVisible()
  // A refusal leaves the form open with the mine and the text still in it; the same button then
  // sends it again.
  await expect(page.getByText('金河煤矿')).toBeVisible()
  await expect(page.getByPlaceholder('最多输入255个字')).toHaveValue('复查主通风机')
  await page.unroute('**/submitSlenCheckUpPlan')
  await submit.click()

  // Found by its mine alone and looked up anew each time, so the same locator serves the lists of
  // plans, approvals, links and reviews further down.
  const plan = page.locator('article').filter({ hasText: '金河煤矿' })
  await expect(plan.getByText('审批中')).toBeVisible()
  await page.getByRole('tab', { name: '审批' }).click()
  await plan.click()
  await expect(page.getByText('瓦斯检查制度是否落实')).toBeVisible()
  await page.getByPlaceholder('请输入').fill('同意')
  await button(page, '提交').click()
  // Once decided, the plan leaves the open approvals and is to be found under those already done.
  await expect(plan).toBeHidden()
  await page.getByRole('tab', { name: '已审批' }).click()
  await plan.click()
  await expect(page.getByText('林晓梅（通过）')).toBeVisible()

  await page.goto('./#/slenc/inspectionPlan/planList')
  await plan.click()
  await expect(page.getByText('青石县金河乡上河村')).toBeVisible()
  await page.route('**/checkProject?*', (route) => route.fulfill({ json: { code: 1, msg: '文书未生成' } }))
  await button(page, '电子文书下载').click()
  await expect(page.getByText('下载失败')).toBeVisible()
  await page.unroute('**/checkProject?*')
  // The download is awaited together with the click, or an early event could be lost.
  const [file] = await Promise.all([page.waitForEvent('download'), button(page, '电子文书下载').click()])
  expect(file.suggestedFilename()).toMatch(/^（安川）应急检方〔\d{4}〕03\d{3}号\.docx$/)
  // A docx is a ZIP archive and begins with the bytes PK, whereas a JSON error saved under that
  // name would begin with a brace.
  expect(
    readFileSync(await file.path())
      .subarray(0, 2)
      .toString(),
  ).toBe('PK')

  await page.goto('./#/slenc/fieldRecord/index')
  await button(page, '关联方案新增').click()
  await plan.getByRole('button', { name: '关联' }).click()
  // Nobody typed this: linking the plan brings the head of its mine into the record.
  await expect(page.getByLabel('法定代表人')).toHaveValue('吴国强')
  await page.getByText('一通三防').click()
  await answerItem(page, '采掘工作面风量是否满足要求', '回风巷风量不足')
  await button(page, '文书预览').click()
  // One of the three items is answered so far, and the preview is refused until the other two are
  // as well.
  await expect(page.getByText('有检查项未编辑隐患,请添加')).toBeVisible()
  await answerItem(page, '瓦斯检查制度是否落实')
  await answerItem(page, '综合防尘设施是否完好')
  await button(page, '文书预览').click()
  await button(page, '生成文书').click()

  await page.getByText('《责令限期整改指令书》').click()
  await expect(page.getByText('1 - 回风巷风量不足')).toBeVisible()
  await button(page, '生成文书').click()
  // The order needs a time limit. The picker's own proposal is then taken by confirming it.
  await expect(page.getByText('请填写整改期限')).toBeVisible()
  await page.getByText('整改期限', { exact: true }).click()
  await button(page, '确认').click()
  await button(page, '生成文书').click()
  await expect(page.getByText('每份文书只能生成一次')).toBeVisible()

  // The mine signs in only now, when the order it has to answer exists.
  const mine = await signInAtMine(browser, app.url, '吴国强')
  await answerOrder(mine, '回风巷风量不足')

  await page.goto('./#/slenc/fieldReview/index')
  await plan.click()
  // Written before the danger is accepted, to see that the text outlasts the trip to another
  // screen and a failed reload after it.
  await page.getByLabel('复查意见').fill('已按期整改')
  await page.getByText('待验收').click()
  await page.getByText('回风巷风量不足').click()
  await expect(page.getByText('已加大风量')).toBeVisible()
  await expect(page.getByAltText('复测.png')).toBeVisible()
  await page.getByRole('radio', { name: '验收通过' }).click()
  await page.route('**/getInitReexaminie?*', (route) => route.abort())
  await button(page, '保存').click()
  await expect(button(page, '重试')).toBeVisible()
  // After the failed reload the old list of dangers is gone, as it would still call the accepted
  // one open.
  await expect(page.getByText('待验收')).toBeHidden()
  await page.unroute('**/getInitReexaminie?*')
  await button(page, '重试').click()
  await expect(page.getByLabel('复查意见')).toHaveValue('已按期整改')
  await page.route('**/submitSlenReexamineInfo', (route) => route.abort())
  await button(page, '生成文书').click()
  await expect(page.getByText('提交复查申请失败')).toBeVisible()
  await page.unroute('**/submitSlenReexamineInfo')
  await button(page, '生成文书').click()
  await page.getByRole('tab', { name: '已复查' }).click()
  await expect(plan).toBeVisible()

  // The mine's page was loaded before the review was submitted, so it has to fetch its data again.
  await mine.reload()
  await mine.getByText('应急复查').click()
  await expect(mine.getByText('已按期整改')).toBeVisible()
  await expect(mine.getByText('何志强')).toBeVisible()
  await button(mine, '确认').click()
  await expect(mine.locator('.van-cell').filter({ hasText: '应急复查' })).toContainText('已确认')
  await mine.context().close()
})

test('another mine on a record brings its own head, and only its own', async ({ page, signIn }) => {
  await signIn(phoneOf('何志强'))
  await page.goto('./#/slenc/fieldRecord/add')
  await pickMine(page, /宏远煤矿/)
  await expect(page.getByLabel('法定代表人')).toHaveValue('陈永福')
  await page.route('**/viewCoalBasicInfo/**', (route) => route.abort())
  await page.getByText('被检查单位', { exact: true }).click()
  // The steps of pickMine are written out here because the mine already chosen has to be tapped
  // first.
  await page
    .getByRole('button', { name: /宏远煤矿/ })
    .last()
    .click()
  await page.getByText('区域信息').click()
  await page.getByText('安川市', { exact: true }).click()
  await page.getByText('青石县', { exact: true }).click()
  await page.getByRole('button', { name: /金河煤矿/ }).click()
  await button(page, '保存').last().click()
  // The new mine's data did not come, so the field must be empty: the former mine's representative
  // would be wrong on this record.
  await expect(page.getByLabel('法定代表人')).toHaveValue('')
  await page.unroute('**/viewCoalBasicInfo/**')
  await page.getByText('部分信息加载失败，点击重试').click()
  await expect(page.getByLabel('法定代表人')).toHaveValue('吴国强')
})

test('a record takes its number, choices and live results once the network is back', async ({ page, signIn }) => {
  // Kept in a constant, because unroute needs the same pattern again.
  const lost = /getAllDictData|getHandCode|LoadSlenItemQctualityList/
  await page.route(lost, (route) => route.abort())
  await signIn(phoneOf('何志强'))
  // Added later, this route goes before the one above, but only once. The first request for a
  // number thus succeeds with null, which has to count as not loaded, just like a broken
  // connection.
  await page.route(/getHandCode/, (route) => route.fulfill({ json: { code: 0, data: null } }), { times: 1 })
  await page.goto('./#/slenc/fieldRecord/add')
  await pickMine(page, /宏远煤矿/)
  await page.getByText('添加事项').click()
  await page.getByText('安全管理').click()
  await page.getByText('全选').click()
  await button(page, '保存').last().click()
  await expect(page.getByText('加载信息失败', { exact: true })).toBeVisible()
  await page.unroute(lost)
  await page.getByText('部分信息加载失败，点击重试').click()
  await expect(page.getByLabel('文书编号')).toHaveValue(/应急检记/)
  await expect(page.getByText('点击重试')).toBeHidden()

  await page.getByText('安全管理').click()
  // The item is picked by its live result and not by its label.
  await page
    .locator('article')
    .filter({ has: page.locator('.auto') })
    .getByRole('button', { name: '编辑' })
    .click()
  await expect(page.getByText('当日甲烷传感器报警 2 次')).toBeVisible()
  await page.getByLabel('隐患描述').fill('传感器报警后未撤人')
  await page.getByRole('radio', { name: '否' }).click()
  await expect(page.getByLabel('隐患描述')).toBeHidden()
  await page.getByRole('radio', { name: '是' }).click()
  // Answering no only hides the description; changing back to yes must bring the same text again.
  await expect(page.getByLabel('隐患描述')).toHaveValue('传感器报警后未撤人')
  await page.getByText('隐患类型').click()
  await expect(page.getByText('现场作业')).toBeVisible()
})

test('a photo taken without a network goes out, also while the next record is written', async ({ page, signIn }) => {
  await signIn(phoneOf('何志强'))
  await page.goto('./#/slenc/inspectionPlan/planList?about=1')
  await button(page, '关联').first().click()
  await page.getByText('安全管理').click()
  await button(page, '编辑').first().click()
  await page.getByLabel('隐患描述').fill('风筒破损')
  const upload = '**/slenFile/uploadFile'
  await page.route(upload, (route) => route.abort())
  const photo = { name: '风筒.png', mimeType: 'image/png', buffer: readFileSync('docs/app.png') }
  await page.locator('input[type=file]').setInputFiles(photo)
  await expect(page.getByText('点击重试')).toBeVisible()
  // The item can be saved although its photo has not gone out. Until then the photo is known to
  // this page alone.
  await button(page, '保存').last().click()
  await expect(page.getByAltText('风筒.png')).toBeVisible()

  await button(page, '保存').click()
  // The record itself is not stored while an upload fails, so the photo cannot get lost unnoticed.
  await expect(page.getByText('上传失败')).toBeVisible()
  await page.unroute(upload)
  let goOn = () => {}
  const stalled = new Promise<void>((resolve) => {
    goOn = resolve
  })
  // The upload now hangs until goOn is called, which leaves time to change the record and to leave
  // it while it is being saved.
  await page.route(upload, (route) => stalled.then(() => route.continue()))
  await button(page, '保存').click()
  // dispatchEvent sends the click straight to the element. A normal click would wait for as long
  // as something lay over the button during the save.
  await button(page, '编辑').first().dispatchEvent('click')
  await page.getByLabel('隐患描述').fill('风筒破损两处')
  await button(page, '保存').dispatchEvent('click')
  await page.getByLabel('返回').first().dispatchEvent('click')
  await expect(button(page, '关联').first()).toBeVisible()
  await page.goto('./#/slenc/fieldRecord/add')
  // Set up before goOn, so the answer cannot slip by. It waits for the text changed during the
  // save: storing the first version would not do. Requests without a body have null here and count
  // as no match.
  const stored = page.waitForResponse((response) => response.request().postData()?.includes('风筒破损两处') ?? false)
  goOn()
  const record = (await stored).request().postData()
  expect(record).toContain('/vx-slen-c/files/')
  // A blob address is good only in the document that made it, so the stored record must carry the
  // server's path instead.
  expect(record).not.toContain('blob:')
  // The screen of the next record has to work as usual after the one before it was stored in the
  // background.
  await pickMine(page, /宏远煤矿/)
  await expect(page.getByLabel('法定代表人')).toHaveValue('陈永福')
})

test('a record outlasts the session in which it was written', async ({ page, signIn, app }) => {
  const inspector = phoneOf('何志强')
  await signIn(inspector)
  await page.goto('./#/slenc/fieldRecord/add?planId=4')
  await page.getByLabel('检查场所').fill('3101 工作面')
  // Drops the sessions on the side of the services while the page still holds its token, so the
  // next save is turned away and leads to the login.
  app.services.world.tokens.clear()
  await button(page, '保存').click()
  await page.waitForURL(/#\/login$/)

  await fillLogin(page, inspector, PASSWORD)
  await button(page, '登录').click()
  await page.waitForURL(/#\/platform\/main/)
  // The same plan is opened again, and its unsaved text has to come back with a notice.
  await page.goto('./#/slenc/fieldRecord/add?planId=4')
  await expect(page.getByText('已恢复未保存的内容')).toBeVisible()
  await expect(page.getByLabel('检查场所')).toHaveValue('3101 工作面')
})

test('writs are searched by their mine and state', async ({ page, signIn }) => {
  await signIn(phoneOf('何志强'))
  await page.goto('./#/slenc/document/manage')
  await button(page, '搜索').click()
  await pickMine(page, /宏远煤矿/, '检查对象')
  // The mine is chosen by name, but the search has to send its code.
  const asked = page.waitForRequest(/mineCode=53910101/)
  await button(page, '查询').click()
  await asked
  const found = page.locator('article').filter({ hasText: '宏远煤矿' })
  await expect(found).toBeVisible()
  await button(page, '搜索').click()
  await page.getByRole('radio', { name: '已完成' }).click()
  await button(page, '查询').click()
  await expect(page.getByText('暂无数据')).toBeVisible()
})

test('a saved plan that cannot be loaded cannot be saved over', async ({ page, signIn }) => {
  await signIn(phoneOf('何志强'))
  await page.route('**/slenCheckUpPlan/2', (route) => route.abort())
  await page.goto('./#/slenc/inspectionPlan/index')
  await page.getByText('新源煤矿安全执法检查').click()
  await expect(page.getByText('获取检查计划详情失败').first()).toBeVisible()
  // An empty form in place of the plan could overwrite it, so saving is withheld until the plan
  // has come.
  await expect(button(page, '保存')).toBeHidden()
  await page.unroute('**/slenCheckUpPlan/2')
  await button(page, '重试').click()
  await expect(page.getByText('新源煤业有限公司新源煤矿')).toBeVisible()
  await expect(button(page, '保存')).toBeVisible()

  await page.route('**/getMines?*', (route) => route.abort(), { times: 1 })
  // Both run at once because pickMine would otherwise get stuck: the first list of mines fails,
  // and its wait for the mine's button ends only after the retry has been clicked meanwhile.
  await Promise.all([pickMine(page, /金河煤矿/), button(page, '重试').click()])
  await expect(page.getByText('金河煤矿')).toBeVisible()
  await page.route('**/getUserInfoOfDept', (route) => route.abort(), { times: 1 })
  await page.getByText('行政执法人员', { exact: true }).click()
  await button(page, '重试').click()
  await expect(page.getByRole('heading', { name: '人员信息' })).toBeVisible()
})

test('a member of the group neither approves nor sees what is not his', async ({ page, signIn }) => {
  await signIn(phoneOf('何志强'))
  await page.route('**/getHomePageCount', (route) => route.fulfill({ json: { code: 0, data: null } }))
  await openInspections(page)
  // Null in place of the counts is reported as a failure, yet the rest of the screen still shows.
  await expect(page.getByText('获取首页指标失败', { exact: true })).toBeVisible()
  await expect(page.getByText('已签到 12天')).toBeVisible()
  await expect(page.getByText('计划审批')).toBeHidden()
  await button(page, '计划管理').click()
  await expect(button(page, '新增检查计划')).toBeVisible()
  // Checked once the button for a new plan shows, so the tab is missing on a loaded screen.
  await expect(page.getByRole('tab', { name: '审批' })).toBeHidden()
})

test('states count the same as numbers and as text', async ({ page, signIn, app }) => {
  await signIn(phoneOf('何志强'))
  // Lets the services answer and then swaps the type of each state in the text: "status":2 becomes
  // "status":"2", and "status":"2" becomes "status":2. Only digits match, so null stays as it is.
  await page.route(/slenCheckUp(Plan|Onsite)/, async (route) => {
    const response = await answerTo(route, app)
    const states = /"(status|confirmStatus|reexamineed)":("?)(\d+)"?/g
    // The quote group tells which way to turn: with a quote the bare digits are written, without
    // one JSON.stringify adds quotes.
    const turned = (_: string, name: string, quote: string, state: string) =>
      `"${name}":${quote ? state : JSON.stringify(state)}`
    await route.fulfill({ json: JSON.parse((await response.text()).replace(states, turned)) })
  })
  const row = page.locator('article').filter({ hasText: '宏远煤矿' })
  await page.goto('./#/slenc/document/manage')
  await expect(row).toContainText('待处理')
  await row.click()
  await expect(page.getByText('未确认')).toHaveCount(2)
  await page.goto('./#/slenc/fieldRecord/index')
  await row.click()
  await expect(button(page, '电子文书下载')).toBeVisible()
  await page.goto('./#/slenc/inspectionPlan/index')
  await expect(row).toContainText('审批通过')
  await page.locator('article').filter({ hasText: '暂存' }).click()
  // A draft has to be known as one in spite of the swapped type, or it would open without the
  // button to submit it.
  await expect(button(page, '保存并上报')).toBeVisible()
})
