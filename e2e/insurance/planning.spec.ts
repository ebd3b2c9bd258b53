/*
 * Plans a service as a firm, loses the save, restarts the app and sends the kept draft once. The
 * pickers are tried on the way with a refused date and an abandoned choice, so the request checked
 * at the end also shows which entries counted. The failing route is lifted before the restart, and
 * requests are recorded after it.
 */
import { expect, phoneOf, restart, test } from '../app'

test.use({ edition: 'center' })

test('a firm plans a service, which outlasts a lost save and a restart, and is added once', async ({
  page,
  signIn,
}) => {
  const add = '**/addSaveServicePlan'
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const field = (name: string) => page.getByText(name, { exact: true })
  const tick = (name: string) => page.getByRole('checkbox', { name }).click()
  await signIn(phoneOf('高志远'))
  await page.goto('./#/zarov/orderList/add')

  await field('服务类别').click()
  await button('确认').click()
  await field('服务开始日期').click()
  await button('确认').click()
  await field('服务结束日期').click()
  const year = (ahead: number) =>
    page.locator('.van-picker-column').getByText(String(new Date().getFullYear() + ahead), { exact: true })
  // The start is today's proposal, so a year earlier must be refused and leave the picker open.
  await year(-1).click()
  await button('确认').click()
  await expect(page.getByText('服务结束日期不可以在开始日期之前!')).toBeVisible()
  // A year on is always later, whatever day this is.
  await year(1).click()
  await button('确认').click()
  await page.getByPlaceholder('请输入服务地点').fill('青石县金河煤矿调度室')
  await field('服务专家').click()
  await button('W').click()
  await tick('魏东林')
  await button('选好了').click()
  await field('服务对象').click()
  await tick('金河煤矿')
  await tick('长兴煤矿')
  // Going back doesn't take the two mines into the form.
  await button('返回').last().click()
  await expect(field('金河煤矿')).toBeHidden()
  await field('服务对象').click()
  // The picker still has both ticks, so this tap takes 长兴煤矿 away and leaves 金河煤矿 alone.
  await tick('长兴煤矿')
  await button('选好了').click()
  await expect(field('金河煤矿')).toBeVisible()
  await page.getByPlaceholder('请输入服务详情').fill('查看采掘工作面')

  await page.route(add, (route) => route.abort())
  await button('保存').click()
  await expect(page.getByText('添加失败!')).toBeVisible()
  await page.unroute(add)
  await restart(page)
  await page.waitForURL(/#\/platform\/main/)
  await page.goto('./#/zarov/orderList/add')
  await button('继续上次的内容').click()
  await expect(field('魏东林')).toBeVisible()

  // Recording starts here, so the lost save isn't in the list.
  const sent: unknown[] = []
  page.on('request', (request) => request.url().includes('addSaveServicePlan') && sent.push(request.postDataJSON()))
  await button('保存').dblclick()
  await expect(page.getByText('添加成功!')).toBeVisible()
  await page.waitForURL(/#\/zarov\/orderList\/index/)
  // The list must hold exactly one request, though 保存 was tapped twice, with the one mine left
  // ticked.
  expect(sent).toEqual([
    expect.objectContaining({
      serviceTypeCode: '3001',
      servicePlanThirds: [expect.objectContaining({ name: '魏东林' })],
      servicePlanMines: [expect.objectContaining({ name: '金河煤矿' })],
      insureOrgName: '安川矿山安全技术服务有限公司',
    }),
  ])
})
