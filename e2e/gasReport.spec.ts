/*
 * Walks the gas reports of the centre edition from the search form to a mine's report and back.
 * What was searched for is checked in the page and in the body of the request that opens a mine.
 * Going back has to restore the former state: the results, the scroll position, the ticks and the
 * form. The last test cuts off the list of mines and then asks for it again.
 */
import { expect, phoneOf, test } from './app'
import { scrollTo } from './lists'

test.use({ edition: 'center' })

test('a search finds the mines whose gas was high, and the way back from a report leads to them', async ({
  page,
  signIn,
}) => {
  await signIn(phoneOf('周建国'))
  await page.getByRole('button', { name: '安责险' }).click()
  await page.getByText('监测预警', { exact: true }).click()
  await page.getByRole('button', { name: '运行报告' }).click()
  await page.getByLabel('筛选').click()
  await page.getByRole('button', { name: '确定' }).click()
  // Confirming at once shows that a sensor type is required before a search can go on.
  await expect(page.getByText('请选择传感器类型')).toBeVisible()
  await page.getByLabel('传感器类型').click()
  // The picker is confirmed as it opens, so the type it offers first is taken; the request below
  // carries four codes for it.
  await page.getByRole('button', { name: '确认' }).click()
  await page.getByLabel('传感器最大值').fill('0.5')
  await page.getByRole('button', { name: '确定' }).click()

  await expect(page.getByText('0.5以上')).toBeVisible()
  // Waiting starts before the click, or a quick request could be missed.
  const asked = page.waitForRequest('**/getCentReportMineOneDayVoPage?*')
  await page.getByText('宏远煤矿').click()
  expect((await asked).postDataJSON()).toMatchObject({
    csMineCodes: ['53910101'],
    ssTransducerTypes: ['M0101', 'M9901', 'M9902', 'M9903'],
    ssTransducerValue: '0.5',
    current: 1,
  })
  // Either text will do: the report has loaded to its end, with rows or without.
  await expect(page.getByText(/没有更多了|暂无数据/)).toBeVisible()
  await page.getByLabel('返回').click()
  await expect(page.getByText('0.5以上')).toBeVisible()

  // The home speaks of its own day and kind, whatever was searched for.
  await page.getByLabel('返回').click()
  await page.getByLabel('返回').click()
  const usual = page.waitForRequest('**/getCentReportMineOneDayVoPage?*')
  await page.getByText('宏远煤矿').click()
  expect((await usual).postDataJSON()).not.toHaveProperty('ssTransducerValue')
  await expect(page.getByText('没有更多了')).toBeVisible()
})

test.describe('with thousands of mines', () => {
  test.use({ world: { large: true } })

  test('whoever has read a report finds the mine again, what he ticked and what he searched for', async ({
    page,
    signIn,
  }) => {
    await signIn(phoneOf('周建国'))
    await page.goto('./#/runReport/Index')
    const far = page.getByText('200号煤矿')
    await scrollTo(far)
    await far.click()
    await expect(page.getByText('没有更多了')).toBeVisible()
    await page.getByLabel('返回').click()
    // Being in the document is not enough. The mine has to be on the screen, so the scroll
    // position must have come back.
    await expect(far).toBeInViewport()

    await page.getByRole('button', { name: '查看多家煤矿日报表' }).click()
    await page.getByLabel('金河煤矿').check()
    await page.getByRole('button', { name: '确定' }).click()
    await expect(page.getByText('安装地点')).toBeVisible()
    await page.getByLabel('返回').click()
    await expect(page.getByLabel('金河煤矿')).toBeChecked()
    await expect(page.getByLabel('宏远煤矿')).not.toBeChecked()

    await page.getByLabel('返回').click()
    await page.getByLabel('筛选').click()
    await page.getByLabel('传感器类型').click()
    await page.getByRole('button', { name: '确认' }).click()
    await page.getByLabel('传感器最大值').fill('0.5')
    await page.getByRole('button', { name: '确定' }).click()
    await expect(page.getByText('0.5以上')).toBeVisible()
    await page.getByLabel('返回').click()
    await expect(page.getByLabel('传感器最大值')).toHaveValue('0.5')
    await expect(page.getByLabel('传感器类型')).toHaveValue('瓦斯')
  })
})

test('while the mines are unknown, nothing leads to a screen that would have none', async ({ page, signIn }) => {
  await signIn(phoneOf('周建国'))
  await page.route('**/getCentComOrgModelVo*', (route) => route.abort())
  await page.goto('./#/runReport/Index')
  const several = page.getByRole('button', { name: '查看多家煤矿日报表' })
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await expect(several).toBeDisabled()
  // Checked after the retry button shows, so that it speaks of the failed state and not of a page
  // still loading.
  await expect(page.getByLabel('筛选')).toHaveCount(0)
  await page.unroute('**/getCentComOrgModelVo*')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(several).toBeEnabled()
})
