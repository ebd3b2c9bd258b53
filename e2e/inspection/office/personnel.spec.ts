/*
 * Drives the personnel files of the center edition in a browser, from adding and correcting a file
 * to searching and reading a member's file from his group. Fields are reached by their label:
 * `row` finds the form row, and `field`, `choose` and `pickToday` build on it. Steps within a test
 * depend on their order, since values entered early are expected again later. Routes on the page
 * stand in for failing or unusual answers of the services.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, pressBack, test } from '../../app'
import { button, openInspections } from '../steps'

test.use({ edition: 'center' })

/**
 * The label has to match as a whole, or '职位' would also find '最高职位'.
 */
const row = (page: Page, label: string) =>
  page.locator('.van-field').filter({ has: page.locator('.van-field__label').getByText(label, { exact: true }) })
const field = (page: Page, label: string) => row(page, label).locator('input, textarea')

/**
 * Opens the popup of a field and taps one choice for each level, so '云岭省', '安川市', '河湾县' makes
 * three taps. Toasts are popups in Vant too and are left out, or a refusal still on screen would
 * be taken for the list of choices.
 */
async function choose(page: Page, label: string, ...way: string[]) {
  await row(page, label).click()
  const choices = page.locator('.van-popup:not(.van-toast)').filter({ visible: true })
  // A text can be there more than once, and a click on several matches fails, so the last one in
  // the document is taken.
  for (const choice of way) await choices.getByText(choice, { exact: true }).last().click()
  // The popup must be gone before the next step, or it could cover the field that comes next.
  await expect(choices).toHaveCount(0)
}

/**
 * Confirms the date that the picker opens with, without turning a column.
 */
async function pickToday(page: Page, label: string) {
  await row(page, label).click()
  await button(page, '确认').click()
}

test('a leader adds somebody with his jobs, finds his file and corrects it', async ({ page, signIn }) => {
  test.slow()
  await signIn(phoneOf('林晓梅'))
  await page.goto('./#/slenc/personnelFiles/index')
  await button(page, '新增').click()
  const save = button(page, '保存')
  // Looks inside the toast, so that a placeholder with the same words can't pass for the refusal.
  const expectRefusal = async (text: string) => {
    await save.click()
    await expect(page.locator('.van-toast').getByText(text)).toBeVisible()
  }

  await expectRefusal('请输入姓名')
  await field(page, '姓名').fill('尹秋实')
  await choose(page, '性别', '男')
  await choose(page, '在职状态', '在职')
  // Stopping at the whole country can be confirmed in the picker, but saving still asks for the
  // region until a county is chosen.
  await row(page, '户籍所在地').click()
  await page.getByText('全国', { exact: true }).click()
  await button(page, '确认').click()
  // Ten digits, one too few. The region is refused first, so this shows up once the region is
  // complete.
  await field(page, '手机号码').fill('1360000000')
  await expectRefusal('请选择户籍所在地')
  await choose(page, '户籍所在地', '云岭省', '安川市', '河湾县')
  await expectRefusal('手机号码长度不为11位')
  await field(page, '手机号码').fill('13600000009')
  await choose(page, '学历', '硕士研究生')
  await choose(page, '专业类型', '通风')
  await choose(page, '职称', '工程师')
  // A small x at the end is refused, while the same number with a capital X goes through.
  await field(page, '身份证号').fill('11010519491231002x')
  await expectRefusal('身份证格式错误')
  await field(page, '身份证号').fill('11010519491231002X')
  await field(page, '证件号码').fill('20260001')
  await field(page, '微信手机号').fill('13600000009')
  await field(page, '最高职位').fill('监察员')
  await page.getByText('新增工作经历').click()
  await page.getByText('新增工作经历').click()
  const removals = page.getByRole('button', { name: '删除' })
  // Of two jobs, a double tap on the first removal must take away one and leave one.
  await removals.first().dblclick()
  await expect(removals).toHaveCount(1)
  await pickToday(page, '入职时间')
  await expectRefusal('请选择离职时间')

  // The app ends before the job is written down.
  await field(page, '公司名称').fill('青石县宏远煤业有限公司')
  // The reload takes the place of the app ending; the half-written job has to come back from what
  // was kept.
  await page.reload()
  await expect(field(page, '公司名称')).toHaveValue('青石县宏远煤业有限公司')
  await pickToday(page, '离职时间')
  await field(page, '职位').last().fill('技术员')
  await field(page, '部门').fill('通风科')
  await field(page, '主要工作内容').fill('日常测风')
  // With the request cut off, the form must stay filled in, because the next save sends it without
  // another entry.
  await page.route('**/addExpert?*', (route) => route.abort())
  await expectRefusal('添加失败')
  await page.unroute('**/addExpert?*')
  await save.click()
  await expect(page.getByText('添加成功')).toBeVisible()

  await button(page, 'Y').click()
  await page.getByText('尹秋实').click()
  await expect(page.getByText('日常测风')).toBeVisible()
  await button(page, '编辑').click()
  await expect(field(page, '户籍所在地')).toHaveValue('全国-云岭省-安川市-河湾县')
  await field(page, '最高职位').fill('副科长')
  // The wait begins before the tap, or the request could be gone before anybody looks for it.
  const sent = page.waitForRequest('**/updateExpert?*')
  await save.click()
  // Just the listed properties are compared; others in the request don't matter.
  expect((await sent).postDataJSON()).toMatchObject({ county: '河湾县', expertEdu: '硕士研究生', expertPhone: '' })
  await expect(page.getByText('编辑成功')).toBeVisible()
  await expect(page.getByText('13600000009').first()).toBeVisible()
})

test('files are searched by several things, and a second tap takes a choice back', async ({ page, signIn }) => {
  await signIn(phoneOf('何志强'))
  await page.goto('./#/slenc/personnelFiles/index')
  // Waiting for a person first gives the next line its meaning: on a page still loading, the
  // missing button would prove nothing.
  await expect(page.locator('.person').first()).toBeVisible()
  await expect(button(page, '新增')).toHaveCount(0)

  await button(page, '查询').click()
  await button(page, '离职').click()
  await button(page, '离职').click()
  await field(page, '姓名').fill('林晓')
  await page.getByText('所属机构').click()
  await button(page, '确认').click()
  await button(page, '确定').click()
  // A list with one pattern also demands exactly one person.
  await expect(page.locator('.person')).toHaveText([/林晓梅/])
  await button(page, '查询').click()
  // The search form opens empty again, yet going back keeps the earlier result.
  await expect(field(page, '姓名')).toHaveValue('')
  await pressBack(page)
  await expect(page.locator('.person')).toHaveText([/林晓梅/])

  // The answer arrives normally, and its code of 1 makes it a failure. The earlier people must
  // then give way to the retry button.
  await page.route('**/getExperts', (route) => route.fulfill({ json: { code: 1, msg: '系统维护中' } }))
  await button(page, '查询').click()
  await button(page, '确定').click()
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await expect(page.locator('.person')).toHaveCount(0)

  // Going straight to the address avoids the hidden button, so the page itself has to refuse.
  await page.goto('./#/slenc/personnelFiles/add')
  await expect(page.getByText('您没有编辑个人档案的权限')).toBeVisible()
  await expect(button(page, '保存')).toHaveCount(0)
})

test("a group's portrait leads to the files of its members", async ({ page, signIn }) => {
  await signIn(phoneOf('林晓梅'))
  await openInspections(page)
  await page.getByText('档案管理').click()
  await page.getByText('安全监察科').click()
  // The three figures are read as one text, such as 12次现场检查3次现场复查5座检查煤矿.
  await expect(page.locator('.figure-row').first()).toHaveText(/\d+次现场检查\d+次现场复查\d+座检查煤矿/)
  await page.getByText('组长').click()
  await expect(page.getByText('所属部门')).toBeVisible()
  await page.getByLabel('返回').click()

  // A successful answer without data means that there is no file; the notice appears and the group
  // stays on screen.
  await page.route('**/infExpert/detail?*', (route) => route.fulfill({ json: { code: 0, data: null } }))
  await page.getByText('组长').click()
  await expect(page.getByText('暂无编辑人员档案')).toBeVisible()
  await expect(page.getByText('小组档案详情')).toBeVisible()
})
