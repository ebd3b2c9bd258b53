/*
 * Checks the overview in which a company sees its mines, their machines and their alarms. Each
 * test starts signed in and opens the overview itself, after replacing those answers of the
 * service that it needs to be different. The four counts come from more than one call, so the
 * tests refuse or lose single calls and look at which counts turn into a dash. Leaving during a
 * load, long lists and reloads are covered as well.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, test } from '../app'

const OVERVIEW = './#/keyEquipment/KeyEquipmentMain'
const counts = (page: Page) => page.locator('.status-band b')
const mines = (page: Page) => page.locator('.mine-row')
/**
 * The visible filter leaves out rows of a tab that is not shown, which may still be in the
 * document.
 */
const rows = (page: Page) => page.locator('.row-cells:not(.head)').locator('visible=true')
const alarms = (page: Page) => page.locator('.vx-list-view')

/** What the service of the machines answers to one of its open calls. */
const answer = (page: Page, call: string, data: unknown, code: unknown = '200', times?: number) =>
  page.route(`**/statistics/${call}/?*`, (route) => route.fulfill({ json: { code, data } }), { times })

test.beforeEach(({ signIn }) => signIn(phoneOf('高建平')))

test('a company sees which of its mines send, what alarms there, and the machines of each', async ({ page }) => {
  await page.goto(OVERVIEW)
  await expect(counts(page)).toHaveText(['1', '1', '1', '6'])
  // The second pattern ends right after the word for offline: such a mine shows neither a number
  // of machines nor a count of alarms.
  await expect(mines(page)).toHaveText([
    /宏远煤矿\s*设备状态：\s*6\/10 \(运行\/总数\)\s*在线\s*实时报警数：6条/,
    /新源煤矿\s*设备状态：\s*离线$/,
  ])

  const search = page.getByPlaceholder('请输入煤矿名称')
  const found = async (text: string) => {
    await search.fill(text)
    await page.getByText('搜索', { exact: true }).click()
  }
  await found('长兴')
  await expect(page.getByText('暂无数据')).toBeVisible()
  await found('新源')
  await expect(mines(page)).toHaveCount(1)
  await found('')
  await expect(mines(page)).toHaveCount(2)

  await page.getByRole('button', { name: '预报警(条)' }).click()
  await expect(alarms(page)).toHaveCount(6)
  await page.getByLabel('返回').click()
  await page.getByRole('button', { name: '未接入(座)' }).click()
  // One pattern instead of a list also demands that there is exactly one row, as toHaveText fails
  // on a locator that matches several.
  await expect(rows(page)).toHaveText(/^宏远煤矿\d\d:\d\d:\d\d$/)
  await page.getByRole('tab', { name: '离线' }).click()
  await expect(rows(page)).toHaveText(/^新源煤矿\d\d:\d\d:\d\d2小时30分钟$/)
  await page.getByLabel('返回').click()

  await mines(page).last().click()
  await expect(page).toHaveURL(/KeyEquipmentBusinessSystem\?UserID=53910201$/)
})

test('a refused part stays unknown by itself, a lost one takes all with it', async ({ page }) => {
  // The number is another code than the text.
  await answer(page, 'online', { online_count: 7 }, 200, 1)
  await page.goto(OVERVIEW)
  await expect(counts(page)).toHaveText(['-', '-', '-', '6'])
  await expect(mines(page)).toHaveCount(2)
  // Now a call is lost instead of refused. The message changes to the general one, but the two
  // mines loaded before stay in the list.
  await page.route('**/statistics/mine/?*', (route) => route.abort(), { times: 1 })
  await page.getByText('加载在线状态失败，点击重试').click()
  await expect(page.getByText('点击重试')).toHaveText('加载失败，点击重试')
  await expect(mines(page)).toHaveCount(2)
  await page.getByText('加载失败，点击重试').click()
  await expect(counts(page)).toHaveText(['1', '1', '1', '6'])

  await page.goto('./#/platform/main')
  // The old list has to be gone first, so that the rows and counts checked later come from the new
  // visit.
  await expect(mines(page)).toHaveCount(0)
  await page.route('**/statistics/realalarm/?*', (route) => route.abort(), { times: 1 })
  await page.goto(OVERVIEW)
  const retry = page.getByRole('button', { name: '重试' })
  await expect(retry).toBeVisible()
  // On a first load nothing is left from before, so one lost call leaves all four counts unknown.
  await expect(counts(page)).toHaveText(['-', '-', '-', '-'])
  await retry.click()
  await expect(counts(page)).toHaveText(['1', '1', '1', '6'])
  await expect(mines(page)).toHaveCount(2)
})

test('whoever leaves during a load hears nothing of its loss', async ({ page }) => {
  // The Promise constructor runs its function at once, so the real resolve has replaced this empty
  // one before anything can call it.
  let lose = () => {}
  const left = new Promise<void>((resolve) => {
    lose = resolve
  })
  // Every request of the overview hangs until lose() is called, and is then aborted. That puts the
  // loss after the moment of leaving.
  await page.route('**/statistics/*/?*', (route) => left.then(() => route.abort()))
  // Waiting begins before the page is opened, since a request sent earlier than the wait would be
  // missed.
  const asked = page.waitForRequest('**/statistics/realalarm/?*')
  await page.goto(OVERVIEW)
  await asked
  await page.goto('./#/platform/main')
  await expect(page.getByText('重大设备监测')).toBeHidden()
  lose()
  // Waits for the handlers that are still running, so that each held request has really been
  // aborted before the check.
  await page.unrouteAll({ behavior: 'wait' })
  // What is answered next finds the page done with that loss.
  await page.evaluate(() => fetch('./settings.json'))
  // Looks once, without retrying. An expectation that retries would also pass if the message had
  // appeared and gone again.
  expect(await page.getByText('加载失败').isVisible()).toBe(false)
})

test('mines that nobody registered come 20 at a time, by their names where these are known', async ({ page }) => {
  // One code whose name is known and 44 numbers from 60000001 to 60000044 make 45, as a mix of
  // text and numbers.
  const out = ['53910302', ...Array.from({ length: 44 }, (_, index) => 60_000_001 + index)]
  await answer(page, 'online', { out_count: 45, out })
  await page.goto(OVERVIEW)
  await page.getByRole('button', { name: '未接入(座)' }).click()
  await expect(page.getByText('暂无在线煤矿')).toBeVisible()
  await page.getByRole('tab', { name: '未注册' }).click()
  await expect(rows(page)).toHaveCount(20)
  await expect(rows(page).first()).toHaveText('长兴煤矿')
  const end = page.getByText('已加载全部数据').locator('visible=true')
  // From 20 rows the last one brought into view leads to 40, then to the remaining 5. The closing
  // line must stay hidden until all 45 are there.
  for (const count of [40, 45]) {
    await expect(end).toBeHidden()
    await rows(page).last().scrollIntoViewIfNeeded()
    await expect(rows(page)).toHaveCount(count)
  }
  await expect(end).toBeVisible()

  await page.reload()
  await page.getByRole('tab', { name: '未注册' }).click()
  await expect(rows(page).first()).toHaveText('长兴煤矿')
})

test('alarms are told from warnings, and what is not in memory any more reads as unknown', async ({ page }) => {
  // Date.parse answers milliseconds, while the service counts in seconds, hence the division by
  // 1000.
  const alarm = { mine_code: 53910201, name: '1号水泵流量', start: Date.parse('2026-03-04T08:05:09+08:00') / 1000 }
  // Covers each way a value can come: the text 3.14159 is rounded to 3.142, the number 12 is
  // filled up to 12.000, and null reads as two dashes, as does a start of 0. The unknown mine 777
  // is shown by its code, and a kind of alarm without a known limit by the plain word.
  const list = [
    { ...alarm, alarm: 'warn_low', value: '3.14159' },
    { ...alarm, alarm: 'alarm_up', value: 12, mine_code: '777' },
    { ...alarm, alarm: 'torn_belt', value: null, start: 0 },
  ]
  await answer(page, 'realalarm', { real_alarm: 3, real_alarm_list: list })
  await page.goto(OVERVIEW)
  await page.getByRole('button', { name: '预报警(条)' }).click()
  await expect(alarms(page)).toHaveText([
    /^新源煤矿.*1号水泵流量低限预警: ?3\.142报警时间: ?03-04 08:05:09/,
    /^777.*高限报警: ?12\.000/,
    /流量报警: ?--报警时间: ?--/,
  ])
  await expect(alarms(page).getByLabel('预警')).toHaveCount(1)
  // Labels match by part unless exact is set, so a longer label that contains this word would be
  // counted too.
  await expect(alarms(page).getByLabel('报警', { exact: true })).toHaveCount(2)

  // The alarms were handed over in memory only, so after a reload the list is empty and says that
  // they were not loaded.
  await page.reload()
  await expect(page.getByText('暂无实时报警数据')).toBeVisible()
  await expect(page.getByText('实时报警尚未加载')).toBeVisible()
})
