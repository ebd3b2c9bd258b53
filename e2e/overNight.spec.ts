/*
 * Checks that screens left open over midnight move on to the new day by themselves. The browser's
 * clock starts at 23:30 on the last day of 2026 and is pushed forward by hand, which makes timers
 * run that were due meanwhile. Most tests compare the days or requests before and after the push;
 * some also let the network come back late, or choose days that must then stay. Tables of screens
 * produce several similar tests each.
 */
import type { Page } from '@playwright/test'
import { expect, openTab, phoneOf, queriesOf, test } from './app'
import { button } from './inspection/steps'

/** The phone sleeps on New Year's Eve and wakes in the morning: timers that were due run once, and late. */
const sleep = (page: Page) => page.clock.fastForward('08:00:00')
const EVENING = new Date('2026-12-31T23:30:00+08:00')
test.use({ world: { now: () => EVENING } })
// Installed before anything is opened, so that the pages read this time from their first line on
// and their timers obey the jumps.
test.beforeEach(({ page }) => page.clock.install({ time: EVENING }))

/** In the morning its network is back later than its user. */
async function wakeTooEarly(page: Page) {
  await page.context().setOffline(true)
  // The wait starts before the clock jumps, because the failing request may follow at once.
  // Awaiting it makes sure that the page has tried and failed while offline.
  const failed = page.waitForEvent('requestfailed')
  await sleep(page)
  await failed
}

const days = (page: Page) => page.locator('.date-choice')

test.describe('for an authority', () => {
  test.use({ edition: 'center' })

  // Takes the product first and answers a function that only needs the page, so it fits into the
  // tables below beside openTab.
  const choose = (product: string) => async (page: Page) => {
    await button(page, '安责险').click()
    await page.getByText(product).last().click()
  }
  const homes: Record<string, (page: Page) => Promise<void>> = {
    'the home': choose('监测预警'),
    'the overview': (page) => openTab(page, '一张图'),
  }
  for (const [name, open] of Object.entries(homes))
    test(`${name} counts the accidents of the new year`, async ({ page, signIn }) => {
      const asked = queriesOf(page, '/getAccidentChartModel')
      await signIn()
      await open(page)
      await expect.poll(() => asked.at(-1)?.year).toBe('2026')
      await sleep(page)
      // Eight hours after 23:30 it is 07:30 on the first of January, so the latest request must
      // carry the next year without any tap.
      await expect.poll(() => asked.at(-1)?.year).toBe('2027')
    })

  // For each screen, how to get there and where its figures stand.
  const figures: Record<string, [open: (page: Page) => Promise<void>, figure: string]> = {
    'the home': [choose('监测预警'), '.folding-figures strong'],
    'the overview': [
      async (page) => {
        await openTab(page, '一张图')
        // All code has come by then.
        await page.locator('canvas').last().waitFor()
      },
      '.counts strong',
    ],
    'the home of inspections': [choose('执法检查'), '.folding-figures strong'],
    'the home of insurance': [choose('安责险'), '.folding-figures strong'],
  }
  for (const [name, [open, figure]] of Object.entries(figures))
    test(`${name} gets its figures by itself when the network comes back late`, async ({ page, signIn }) => {
      // Asking for a digit leaves out figures that are still unknown, so the locator finds
      // something only when a number has arrived.
      const first = page.locator(figure).filter({ hasText: /\d/ }).first()
      await signIn()
      await open(page)
      await expect(first).toBeVisible()
      await wakeTooEarly(page)
      // The old number must disappear first. Otherwise the last check could pass with the figures
      // of the evening.
      await expect(first).toBeHidden()
      await page.context().setOffline(false)
      await expect(first).toBeVisible()
    })

  for (const [level, screen, list] of [
    ['areas', 'index', '/getProcessingAreaCountVoList'],
    ['mines', 'xian', '/getProcessingMineCountVoPage'],
  ] as const)
    test(`the list of ${level} is as new as the cards above it`, async ({ page, signIn }) => {
      const asked = queriesOf(page, list)
      await signIn()
      await page.goto(`./#/alarmCenterCenter/${screen}`)
      await page.getByRole('button', { name: '未处理报警' }).click()
      // Exactly one request before the night makes the second one afterwards the work of the
      // waking page.
      await expect.poll(() => asked.length).toBe(1)
      await sleep(page)
      await expect.poll(() => asked.length).toBe(2)
    })

  test('handled alarms are those of today, until somebody chooses days', async ({ page, signIn }) => {
    const asked = queriesOf(page, '/getProcessedCount')
    await signIn()
    await page.goto('./#/alarmCenterCenter/home')
    await page.getByRole('button', { name: '已处理报警' }).click()
    await expect(days(page)).toHaveText(['2026-12-31', '2026-12-31'])
    await sleep(page)
    await expect(days(page)).toHaveText(['2027-01-01', '2027-01-01'])
    await expect.poll(() => asked.at(-1)).toMatchObject({ startDate: '2027-01-01', endDate: '2027-01-01' })

    await days(page).first().click()
    // Picking only the year turns 2027-01-01 into 2026-01-01. The end of the range moves along to
    // 2026-01-03, so the choice covers three days.
    await page.locator('.van-picker-column').first().getByText('2026', { exact: true }).click()
    await button(page, '确认').click()
    await expect(days(page)).toHaveText(['2026-01-01', '2026-01-03'])
    // Another midnight passes, but days that somebody chose are no longer tied to today.
    await page.clock.fastForward('24:00:00')
    await expect(days(page)).toHaveText(['2026-01-01', '2026-01-03'])
  })
})

test('a mine’s alarms are those until today, also for whoever comes back from one of them', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.goto('./#/alarmCenter/mine')
  await expect(days(page).last()).toHaveText('2026-12-31')
  await page.locator('.alarm-row').first().click()
  await expect(page.getByText('传感器编号')).toBeVisible()
  // The night falls while a single alarm is open, so the list has to notice the new day on return.
  await sleep(page)
  await button(page, '返回').click()
  await expect(days(page).last()).toHaveText('2027-01-01')
  await expect(page.locator('.alarm-row')).not.toHaveCount(0)

  // Waits from before the jump, which leads from 07:30 on the first to 07:30 on the second of
  // January. This time the list itself is open and must ask again.
  const list = page.waitForRequest('**/alarmRecordPage?*')
  await page.clock.fastForward('24:00:00')
  expect((await list).postDataJSON()).toMatchObject({ endDate: '2027-01-02' })
  await expect(days(page).last()).toHaveText('2027-01-02')
})

test('the sign-ins of a mine’s leader are those of today', async ({ page, signIn }) => {
  await signIn(phoneOf('陈永福'))
  await page.goto('./#/signIn/statistics')
  await expect(days(page)).toHaveText('2026-12-31')
  await sleep(page)
  await expect(days(page)).toHaveText('2027-01-01')
  // There is no going beyond today, so the button is off as long as the shown day is the current
  // one.
  await expect(button(page, '后一天')).toBeDisabled()
  // Stepping back is a choice of the 31st, which the next midnight leaves alone. By then today is
  // the second of January, so two steps forward are possible before the button is off again.
  await button(page, '前一天').click()
  await page.clock.fastForward('24:00:00')
  await expect(days(page)).toHaveText('2026-12-31')
  for (let step = 0; step < 2; step++) await button(page, '后一天').click()
  await expect(days(page)).toHaveText('2027-01-02')
  await expect(button(page, '后一天')).toBeDisabled()
})
