/*
 * Follows special reports from writing to confirmation: blasting materials and digging figures as
 * a mine, then an electricity inquiry between the center and a mine in two browser contexts.
 * Drafts, lost requests and an ended session come in between, and what was entered must survive
 * them. Choosing a date matters to the order of steps, because it makes the app look up what is
 * known of that day. Locators such as `row` and `own` are looked up anew at each use, so they
 * follow the list as its states change.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, test } from '../app'
import { button, pickMine, signInAtMine } from './steps'

/**
 * Confirms the day that the picker proposes.
 */
async function chooseToday(page: Page) {
  await page.getByLabel('日期').click()
  await button(page, '确认').click()
}

test('a day of blasting materials is saved, gone on with, submitted, taken back and corrected', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.getByText('专项汇报').click()
  await page.getByText('火工品领销').click()
  await button(page, '写汇报').click()
  await chooseToday(page)
  await button(page, '添加工作面').click()
  await button(page, '确认').click()
  await page.getByLabel('领用人姓名').fill('李建军')
  await page.getByLabel('雷管领用量').fill('120')
  await button(page, '保存').click()
  await expect(page.getByText('请输入火药领用量')).toBeVisible()
  // The third decimal is cut off rather than rounded, so 36.555 comes back as 36.55 below.
  await page.getByLabel('火药领用量').fill('36.555')
  await button(page, '保存').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  await page.getByLabel('返回').click()

  await button(page, '写汇报').click()
  // Fails once, for the lookup that choosing the date sets off. Submitting afterwards must not
  // write over the saved day but offer the existing report.
  await page.route('**/getAllInfo/**', (route) => route.abort(), { times: 1 })
  await chooseToday(page)
  await expect(page.getByText('加载失败')).toBeVisible()
  await button(page, '提交').click()
  await button(page, '已有的汇报').click()
  await expect(page.getByLabel('火药领用量')).toHaveValue('36.55')
  await page.getByLabel('返回').click()

  await button(page, '写汇报').click()
  await chooseToday(page)
  await button(page, '已有的汇报').click()
  await expect(page.getByLabel('火药领用量')).toHaveValue('36.55')
  await page.getByRole('tab', { name: '库存' }).click()
  await page.getByLabel('雷管库存').last().fill('4000')
  // One failure is enough: the second tap on 提交 goes through with the same figures.
  await page.route('**/specReportFireDevice/add', (route) => route.abort(), { times: 1 })
  await button(page, '提交').click()
  await expect(page.getByText('提交失败')).toBeVisible()
  await button(page, '提交').click()

  const row = page.locator('article').first()
  await expect(row).toContainText('待确认')
  await row.click()
  // A report that waits for confirmation can't be submitted again; it has to be taken back first.
  await expect(button(page, '提交')).toBeHidden()
  await button(page, '撤回').click()
  await button(page, '确认').click()

  await expect(row).toContainText('已撤回')
  await row.click()
  await page.getByLabel('雷管领用量').fill('100')
  await button(page, '提交').click()
  await expect(row).toContainText('待确认')
  await row.click()
  await expect(page.getByLabel('雷管领用量')).toHaveValue('100')
  await page.getByRole('tab', { name: '库存' }).click()
  // The stock wasn't touched in the correction, so it must still be what the first submission
  // held.
  await expect(page.getByLabel('雷管库存').last()).toHaveValue('4000')
})

test('the figures of a digging report outlast a lost network and the session', async ({ page, signIn, app }) => {
  // Used twice, as the second call signs in again after the session has ended.
  async function write() {
    await signIn()
    await page.getByText('专项汇报').click()
    await page.getByText('采掘情况').click()
    await button(page, '写汇报').click()
  }
  // Losing this request must not keep the form from opening, since a figure is entered before the
  // next failure.
  await page.route('**/getOperationAuth*', (route) => route.abort(), { times: 1 })
  await write()
  await page.getByLabel('今日掘进长度').first().fill('6')
  await page.route('**/getWorkfacesInfo?time=*', (route) => route.abort(), { times: 1 })
  await chooseToday(page)
  await expect(page.getByText('获取采掘情况基础数据失败').last()).toBeVisible()
  // Without the day's base figures the report can't be submitted; the figure of 6 is kept until
  // the retry brings them.
  await expect(button(page, '提交')).toBeHidden()
  await button(page, '重试').click()

  await expect(page.getByLabel('今日掘进长度').first()).toHaveValue('6')
  const cumulative = page.getByLabel('累计掘进长度').first()
  // The total on screen already holds today's 6. If it shows 106.00, 100 was there before, and the
  // later figure of 5.12 must give 105.12.
  const before = Number(await cumulative.inputValue()) - 6

  const day = page.getByLabel('日期')
  const today = await day.inputValue()
  await day.click()
  // Another year is a different day whatever the date is. The app asks before leaving the figures,
  // and going on with them puts the date back.
  const lastYear = String(Number(today.slice(0, 4)) - 1)
  await page.locator('.van-picker-column').first().getByText(lastYear, { exact: true }).click()
  await button(page, '确认').click()
  await button(page, '继续填写').click()
  await expect(day).toHaveValue(today)
  // Each figure is cut to 5.12, where rounding would give 5.13 and a different total.
  for (const field of await page.getByLabel(/今日(掘进|回采)长度|原煤产量/).all()) await field.fill('5.125')
  await expect(cumulative).toHaveValue((before + 5.12).toFixed(2))
  // Emptying the tokens of the service ends the session without the app knowing, so it learns of
  // it from the refused submission.
  app.services.world.tokens.clear()
  await button(page, '提交').click()
  await expect(page.getByText('请求未授权')).toBeVisible()

  await write()
  await expect(cumulative).toHaveValue((before + 5.12).toFixed(2))
  await button(page, '提交').click()
  await expect(page.locator('article').first()).toContainText('待确认')
})

test.describe('center', () => {
  test.use({ edition: 'center' })

  test('an inquiry is answered, sent back, corrected and passed', async ({ page, signIn, browser, app }) => {
    test.slow()
    await signIn(phoneOf('何志强'))
    await page.goto('./#/slenc/specialPush/add')
    await pickMine(page, /宏远煤矿/, '煤矿名称')
    await page.getByText('用电情况').click()
    await button(page, '推送').click()
    // The page changes once the inquiry is sent; without this wait the mine could look for it too
    // early.
    await page.waitForURL(/#\/platform\/main/)

    const mine = await signInAtMine(browser, app.url, '陈永福')
    const own = mine.locator('article').first()
    await mine.getByText('专项汇报').click()
    await mine.getByText('用电情况').click()
    // The new inquiry reaches the mine in the state 已撤回, which lets it be filled in.
    await expect(own).toContainText('已撤回')
    await own.click()
    await chooseToday(mine)
    await mine.getByRole('radio', { name: '工用' }).click()
    await mine.getByLabel('用电量').fill('1234.567')
    await button(mine, '提交').click()
    await expect(own).toContainText('待确认')

    // Starts from the home page each time, so the list is loaded anew. The exact consumption
    // proves that the right version is open before the verdict: 1234.567 was entered and 1234.56
    // is expected.
    async function verify(consumption: string, verdict: string) {
      await page.goto('./#/slenc/home')
      await page.getByText('专项确认').first().click()
      await page.locator('article').filter({ hasText: '宏远煤矿' }).filter({ hasText: '用电情况' }).first().click()
      await expect(page.getByText(consumption, { exact: true })).toBeVisible()
      await button(page, verdict).click()
      await expect(page.getByText('审批成功')).toBeVisible()
    }
    // Leaves the list and enters it again, so that it shows the verdict given on the other phone.
    async function openAgain() {
      await button(mine, '返回').click()
      await mine.getByText('用电情况').click()
    }
    await verify('1234.56', '不通过')
    await openAgain()
    await expect(own).toContainText('被打回')
    await own.click()
    await mine.getByLabel('用电量').fill('1243.5')
    await button(mine, '提交').click()
    await expect(own).toContainText('待确认')
    await verify('1243.5', '通过')

    await openAgain()
    await expect(own).toContainText('已确认')
    await expect(own).toContainText('何志强')
  })
})
