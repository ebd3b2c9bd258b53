import { expect, openTab, phoneOf, pressBack, test } from '../app'
import { button } from '../inspection/steps'

test.use({ edition: 'center' })

test('a region is followed down to one alarm, and back up step by step', async ({ page, signIn }) => {
  await signIn()
  await openTab(page, '一张图')
  const widget = page.locator('.vx-title-view').filter({ hasText: '报警煤矿数' })
  await expect(widget).toContainText('2座')
  await widget.getByText('更多').click()
  await page.getByRole('rowheader', { name: '青石县' }).click()
  await expect(page.locator('.vx-list-view').filter({ hasText: '宏远煤矿' })).toContainText('2')

  const asked: string[] = []
  page.on('request', (request) => request.url().includes('/services/') && asked.push(request.url()))
  await page.locator('.vx-list-view').click()
  await expect(page.locator('.mine-coal-name')).toContainText('宏远煤矿')
  await expect(page.getByText('批量处置')).toBeHidden()
  await page.locator('.alarm-row').first().click()
  await expect(page.getByText('传感器编号')).toBeVisible()
  await expect(button(page, '处置')).toBeHidden()

  asked.length = 0
  await page.getByLabel('返回').click()
  await expect(page.locator('.alarm-row').first()).toBeVisible()
  await page.getByLabel('返回').click()
  await expect(page.locator('.vx-list-view').filter({ hasText: '宏远煤矿' })).toBeVisible()
  await page.getByLabel('返回').click()
  await expect(page.getByRole('rowheader', { name: '青石县' })).toBeVisible()
  expect(asked.filter((url) => !url.includes('savelog'))).toEqual([])
  await page.getByLabel('返回').click()
  await expect(widget).toBeVisible()
})

test('an area’s figures come back in their order, and never under another name', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/alarmCenterCenter/home')
  const title = page.getByRole('columnheader', { name: '报警数' })
  await title.click()
  await page.getByLabel('筛选').click()
  await page.getByLabel('返回').click()
  await expect(title).toHaveAttribute('aria-sort', 'ascending')

  await page.getByRole('rowheader', { name: '云台县' }).click()
  await expect(page.getByRole('rowheader', { name: '青石县' })).toBeHidden()
  await openTab(page, '报警明细')
  await page.getByLabel('筛选').click()
  await page.getByLabel('返回').click()
  await expect(page.getByText('煤矿：')).toBeVisible()
  await pressBack(page)
  await openTab(page, '报警统计')
  await expect(page.locator('.pick-date-bar button').first()).toHaveText('安川市')
  await expect(page.getByRole('rowheader', { name: '青石县' })).toBeVisible()
})

test('an authority finds the alarms of one reason in all mines, and reads one of them', async ({ page, signIn }) => {
  await signIn(phoneOf('周建国'))
  const preset = encodeURIComponent(JSON.stringify({ stime: '2026-01-01' }))
  await page.goto(`./#/alarmCenterCenter/searchCenter?params=${preset}`)
  await button(page, '疑似真实报警').click()
  await expect(button(page, '未处理')).toHaveAttribute('aria-pressed', 'true')
  await expect(button(page, '真实报警')).toBeDisabled()
  await button(page, '确定').click()
  await expect(page.getByText('疑似真实报警').first()).toBeVisible()
  const alarm = page.locator('.alarm-row').filter({ hasText: '大坪煤矿' }).first()
  await alarm.click()
  await expect(page.getByText('传感器编号')).toBeVisible()
  await page.getByText('查看曲线').click()
  await expect(page.locator('.curve canvas')).toBeVisible()
})
