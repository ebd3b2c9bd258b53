/*
 * Follows alarm figures in the `center` edition from a region down to a single alarm and back, by
 * taps and by addresses that carry a preset. The tests compare what one screen shows with what the
 * next one makes of it: counts, days, sort order, region and search conditions. Each test has its
 * own services through the `app` fixture, so nothing that one test does reaches another. Calls are
 * watched as well as screens, because a screen can look right and still have asked for the wrong
 * thing.
 */
import { daysBefore, dayText } from '../../backend/clock'
import { expect, openTab, phoneOf, pressBack, test } from '../app'
import { button } from '../inspection/steps'

// This reaches the server and `signIn` alike: the app is served in this edition, and the default
// phone number becomes that of another person.
test.use({ edition: 'center' })

test('a region is followed down to one alarm, and back up step by step', async ({ page, signIn }) => {
  await signIn()
  await openTab(page, '一张图')
  // A locator is looked up anew at each use, so this one still works after the screen was left and
  // opened again.
  const widget = page.locator('.vx-title-view').filter({ hasText: '报警煤矿数' })
  await expect(widget).toContainText('2座')
  await widget.getByText('更多').click()
  await page.getByRole('rowheader', { name: '青石县' }).click()
  await expect(page.locator('.vx-list-view').filter({ hasText: '宏远煤矿' })).toContainText('2')

  // Listening starts once the mine's row is there, and the short form with `&&` keeps just the
  // addresses that contain `/services/`.
  const asked: string[] = []
  page.on('request', (request) => request.url().includes('/services/') && asked.push(request.url()))
  await page.locator('.vx-list-view').click()
  await expect(page.locator('.mine-coal-name')).toContainText('宏远煤矿')
  // `toBeHidden` also passes for an element that doesn't exist yet. The mine's name has to be
  // awaited first, or this would pass on a screen that isn't drawn.
  await expect(page.getByText('批量处置')).toBeHidden()
  await page.locator('.alarm-row').first().click()
  await expect(page.getByText('传感器编号')).toBeVisible()
  await expect(button(page, '处置')).toBeHidden()

  // Drops what the way down has asked for, so that the check below sees the way back alone. The
  // array must stay the same one, as the listener pushes into it.
  asked.length = 0
  await page.getByLabel('返回').click()
  await expect(page.locator('.alarm-row').first()).toBeVisible()
  await page.getByLabel('返回').click()
  await expect(page.locator('.vx-list-view').filter({ hasText: '宏远煤矿' })).toBeVisible()
  await page.getByLabel('返回').click()
  await expect(page.getByRole('rowheader', { name: '青石县' })).toBeVisible()
  // Three steps back ask for nothing but log entries: the lists are shown again from what the app
  // has kept. The fourth step comes after this check and may load.
  expect(asked.filter((url) => !url.includes('savelog'))).toEqual([])
  await page.getByLabel('返回').click()
  await expect(widget).toBeVisible()

  // It leads to the region that it counts.
  const region = page.locator('.area-choice').first()
  await region.click()
  await page.locator('.van-popup').getByText('云台县').click()
  await page.getByText('确认', { exact: true }).click()
  await expect(region).toHaveText('云台县')
  await widget.getByText('更多').click()
  await expect(page.locator('.status-cards')).toBeVisible()
  await expect(region).toHaveText('云台县')
})

test('a mine’s handled alarms are those of the days that its authority looked at', async ({ page, signIn }) => {
  await signIn()
  const today = dayText(Date.now())
  // Both ends lie in the past, so a screen that falls back to today shows other days and fails.
  const [start, end] = [daysBefore(today, 5), daysBefore(today, 4)]
  await page.goto(`./#/alarmCenterCenter/xian?id=9001&targetCurrent=2&start=${start}&end=${end}`)
  const mine = page.locator('.vx-list-view').filter({ hasText: '宏远煤矿' })
  // The expected number is read from the row instead of written here, so the test holds for
  // whatever the sample data contain. The two figures of the next screen must equal it.
  const handled = await mine.locator('strong').innerText()
  await mine.click()
  await expect(page.locator('.date-span')).toContainText(new RegExp(`${start}.*${end}`))
  // The number is tied to the start of the text: with 3 handled alarms "3 已处理报警" matches, but "13
  // 已处理报警" doesn't.
  await expect(page.getByRole('button', { name: '已处理报警' })).toHaveText(new RegExp(`^\\s*${handled}\\s*已`))
  await expect(page.getByText('报警数量总计')).toHaveText(`报警数量总计：${handled}`)
})

test('an area’s figures come back in their order, and never under another name', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/alarmCenterCenter/home')
  const title = page.getByRole('columnheader', { name: '报警数' })
  await title.click()
  // Opening the filter and coming back draws the table again, which must not lose the order chosen
  // above.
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
  // Name and rows are checked together: the city's name has to stand over the city's counties, not
  // over what was left of the county chosen before.
  await expect(page.locator('.area-choice').first()).toHaveText('安川市')
  await expect(page.getByRole('rowheader', { name: '青石县' })).toBeVisible()
})

test('an authority finds the alarms of one reason in all mines, and reads one of them', async ({ page, signIn }) => {
  await signIn(phoneOf('周建国'))
  // Quotes and braces of the JSON have to be encoded to pass through the query of an address.
  const preset = encodeURIComponent(JSON.stringify({ stime: '2026-01-01' }))
  await page.goto(`./#/alarmCenterCenter/searchCenter?params=${preset}`)
  // The spaces are meant: the search must still find the mine's rows below.
  await page.getByLabel('煤矿名称').fill(' 大坪 ')
  await button(page, '疑似真实报警').click()
  // The reason brings its state with it: one button gets pressed and one that contradicts it is
  // locked, though neither was touched.
  await expect(button(page, '未处理')).toHaveAttribute('aria-pressed', 'true')
  await expect(button(page, '真实报警')).toBeDisabled()
  await button(page, '确定').click()
  await expect(page.getByText('疑似真实报警').first()).toBeVisible()
  const alarm = page.locator('.alarm-row').filter({ hasText: '大坪煤矿' }).first()
  await alarm.click()
  await expect(page.getByText('传感器编号')).toBeVisible()
  // The wait starts before the tap that causes the request and is awaited later. Begun after the
  // tap, it could miss a request already sent.
  const curve = page.waitForRequest('**/showLine2?*')
  await expect(page.getByText('查看曲线')).toBeVisible()
  await page.getByText('曲线：', { exact: true }).click()
  await expect(page.getByText('曲线查看(大坪煤矿)')).toBeVisible()
  await expect(page.locator('.curve canvas')).toBeVisible()
  // It is drawn around the alarm alone.
  const { searchParams } = new URL((await curve).url())
  // A parameter that is missing becomes an empty text, then `NaN`, and `NaN` is less than nothing,
  // so the check below fails instead of passing by chance.
  const [from, to] = ['startTime', 'endTime'].map((end) => Date.parse(searchParams.get(end) ?? ''))
  // Three hours are 10,800,000 ms: a span from 08:00 to 10:00 is 7,200,000 and passes, a whole day
  // doesn't.
  expect(Number(to) - Number(from)).toBeLessThan(3 * 3_600_000)
})

test('a search for alarms that go on asks for no first day, and can begin anew', async ({ page, signIn }) => {
  await signIn()
  const preset = encodeURIComponent(JSON.stringify({ alarmStatusCode: '1', logicOrgId: '9001' }))
  await page.goto(`./#/alarmCenterCenter/searchCenter?params=${preset}`)
  await expect(button(page, '未处理')).toBeDisabled()
  const search = page.waitForRequest('**/getAlarmDetailPage')
  await button(page, '确定').click()
  // The key itself has to be absent; a null would fail here too.
  expect((await search).postDataJSON()).not.toHaveProperty('stime')
  await page.getByLabel('返回').click()
  await expect(button(page, '未处理')).toBeDisabled()
  await button(page, '重置').click()
  // Counts locked and pressed buttons together: starting anew must lift the locks that came with
  // the preset, not just clear the choices.
  await expect(page.locator('.search-card :is(:disabled, [aria-pressed=true])')).toHaveCount(0)
  await expect(page.getByLabel('区域')).toHaveValue('安川市')
})
