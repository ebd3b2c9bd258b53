/*
 * Disposes of alarms in the default `mine` edition: one with photo and voice note, one whose
 * answer gets lost, one sent twice in different words, and two at once. The disposal call
 * `alarmRecordHandle` is made to fail in two ways. Aborted at once, it never reaches the service;
 * fetched and then aborted, it is recorded there while the app sees a failure. Afterwards the
 * tests read the alarm again from the lists, and check that each step back lands where the user
 * came from.
 */
import type { Page } from '@playwright/test'
import { expect, phoneOf, restart, test } from '../app'
import { stopClock } from '../clock'
import { button } from '../inspection/steps'

// An init script runs in every document that the page opens, before the page's own scripts, so it
// is in place after `restart` as well. It has to be registered before the first `goto`.
test.beforeEach(({ page }) => page.addInitScript({ path: 'backend/phone.js' }))

/**
 * The name matches as a part, so the count inside the button doesn't disturb it. The search stays
 * within the navigation because other buttons on the screen can contain the same words.
 */
const state = (page: Page, name: string) => page.getByRole('navigation').getByRole('button', { name })

/**
 * Holds the record button down for a time measured by the page's clock, not by the real one, so
 * the note's length is exact: 1.2 gives 1200 ms and is shown as "1.2s". The page's clock must have
 * been installed before the app was opened. The touches go through a CDP session, which Chromium
 * alone offers, since a `tap()` would let go at once.
 */
async function recordNote(page: Page, seconds: number) {
  await button(page, '录音').click()
  const microphone = button(page, '按住录音')
  // Until it stands still.
  await microphone.click({ trial: true })
  // The position is measured once and used for a raw touch, which waits for nothing. A button
  // still moving would be missed.
  const box = await microphone.boundingBox()
  // A point 40 pixels inside the corner: a box at 100, 500 is touched at 140, 540.
  const at = { x: (box?.x ?? 0) + 40, y: (box?.y ?? 0) + 40 }
  const finger = await page.context().newCDPSession(page)
  await stopClock(page)
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at] })
  await page.clock.runFor(1000 * seconds)
  // The protocol wants an empty list here: it names the fingers that remain. The clock goes on
  // afterwards, so no further time counts as recording.
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await page.clock.resume()
}

test('an alarm is disposed of in a tunnel, and read again with its photo and voice note', async ({ page, signIn }) => {
  // Before `signIn`, so that the app's timers and dates belong to this clock from the start;
  // `recordNote` stops and moves it.
  await page.clock.install()
  await signIn()
  await page.getByText('正在报警').first().click()
  await expect(state(page, '正在报警')).toContainText('2')
  await page.locator('.alarm-row').first().click()
  await button(page, '处置').click()
  await button(page, '真实报警').click()
  await button(page, '提交').click()
  await expect(page.getByText('请输入报警原因')).toBeVisible()
  await page.getByLabel('报警原因').fill('割煤速度过快')
  await page.getByLabel('处理措施').fill('已停止割煤')
  await button(page, '图片').click()
  await page.getByText('拍照', { exact: true }).click()
  await expect(button(page, '照片1')).toBeVisible()
  await recordNote(page, 1.2)
  await expect(page.getByText('1.2s')).toBeVisible()

  const uploads: string[] = []
  page.on('request', (request) => request.url().includes('uploadByName') && uploads.push(request.url()))
  // Aborted before it reaches the service, so the alarm is still open and the next attempt is a
  // first one there.
  await page.route('**/alarmRecordHandle', (route) => route.abort())
  await button(page, '提交').click()
  await expect(page.getByText('处理失败')).toBeVisible()
  await page.unroute('**/alarmRecordHandle')
  await button(page, '提交').click()
  await expect(page.getByText('请于24小时内向属地监管部门提交书面分析报告。')).toBeVisible()
  // Two submissions with a photo and a note would make four uploads. Two means that the second
  // attempt uses the files that the first had already sent.
  expect(uploads).toHaveLength(2)

  await button(page, '返回报警中心').click()
  await expect(state(page, '正在报警')).toContainText('1')
  await state(page, '已处理报警').click()
  // Loading the files fails while the record itself arrives: the text must be readable, with a
  // retry offered for the rest.
  await page.route('**/viewBusinessUploadFile*', (route) => route.abort())
  await page.locator('.alarm-row').filter({ hasText: '陈永福' }).first().click()
  await expect(button(page, '重试')).toBeVisible()
  await expect(page.getByText('割煤速度过快')).toBeVisible()
  await page.unroute('**/viewBusinessUploadFile*')
  await button(page, '重试').click()
  await expect(button(page, '照片1')).toBeVisible()
  await button(page, '播放录音').click()
  await expect(button(page, '停止播放')).toBeVisible()

  await page.getByText('人员数据').click()
  await page.getByLabel('呼叫李秀英').click()
  await page.getByText('语音通话').click()
  // It needs to be in the document, not in sight.
  await expect(page.getByText(`正在语音呼叫 +86${phoneOf('李秀英')}`)).toBeAttached()
})

test('what is said of an alarm waits on its sheet, and counts though its answer gets lost with the app', async ({
  page,
  signIn,
}) => {
  await signIn()
  const open = async (list: string) => {
    await page.goto('./#/alarmCenter/mine')
    await state(page, list).click()
    await page.locator('.alarm-row').first().click()
  }
  const situation = page.getByLabel('情况说明')
  await open('正在报警')
  await button(page, '处置').click()
  await button(page, '误报警').click()
  await situation.fill('传感器进水')
  // Leaves the sheet without submitting. The count of 2 shows that nothing was sent, and the text
  // must be there when the same alarm is opened again.
  await page.goBack()
  await expect(state(page, '正在报警')).toContainText('2')
  await page.locator('.alarm-row').first().click()
  await button(page, '处置').click()
  await expect(situation).toHaveValue('传感器进水')

  // The service receives and records the disposal, but its answer is thrown away: the app can't
  // tell this from a request that never arrived.
  await page.route('**/alarmRecordHandle', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await button(page, '提交').click()
  await expect(page.getByText('处理失败')).toBeVisible()
  // Session storage is gone after this, so the notice below can't depend on anything kept there.
  await restart(page)
  await page.getByRole('tab', { name: '我的' }).waitFor()
  await open('已处理报警')
  await expect(page.getByText('传感器进水')).toBeVisible()
  await expect(page.getByText(/已提交成功.*提示未能收到/)).toBeVisible()
})

test('a disposal that is sent again in other words leads to its own alarm, not to one that was read before', async ({
  page,
  signIn,
}) => {
  await signIn()
  await page.goto('./#/alarmCenter/mine')
  await state(page, '已处理报警').click()
  // This handled alarm is read first on purpose: it is the one that the confirmation at the end
  // could lead to by mistake.
  await page.locator('.alarm-row').first().click()
  await expect(page.getByText('查看曲线')).toBeVisible()
  await page.getByLabel('返回').click()
  await state(page, '正在报警').click()
  await page.locator('.alarm-row').first().click()
  await page.getByText('查看曲线').click()
  await page.getByLabel('返回').click()
  await button(page, '处置').click()
  await button(page, '误报警').click()
  await page.getByLabel('情况说明').fill('传感器进水')
  await page.route('**/alarmRecordHandle', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await button(page, '提交').click()
  await expect(page.getByText('处理失败')).toBeVisible()
  // The first words are already recorded at the service. The alarm opened after the confirmation
  // must show those, not these.
  await page.getByLabel('情况说明').fill('传感器标校')
  await button(page, '提交').click()
  await button(page, '确认').click()
  await expect(page.getByText('传感器进水')).toBeVisible()
  // One step back leads to the list that the disposal began from, not to the handled ones read
  // earlier.
  await page.getByLabel('返回').click()
  await expect(state(page, '正在报警')).toHaveAttribute('aria-pressed', 'true')
})

test('several alarms are disposed of at once, and a list returned to shows what was', async ({ page, signIn }) => {
  await signIn()
  await page.goto('./#/alarmCenter/mine')
  await state(page, '未处理报警').click()
  await button(page, '批量处置').click()
  await button(page, '确定').click()
  await expect(page.getByText('至少选择一项')).toBeVisible()
  const boxes = page.getByRole('checkbox')
  await boxes.nth(0).click()
  await boxes.nth(1).click()
  // In selection mode the checkbox selects and the row still opens the alarm. The two ticks have
  // to outlast that visit.
  await page.locator('.alarm-row').first().click()
  await expect(page.getByText('传感器编号')).toBeVisible()
  await page.getByLabel('返回').click()
  await expect(page.getByText('已选择 2 条')).toBeVisible()
  await button(page, '确定').click()
  await button(page, '误报警').click()
  await page.getByLabel('情况说明').fill('传感器进水')
  await button(page, '提交').click()
  await expect(page.getByText('数量：2')).toBeVisible()
  await button(page, '确认').click()
  await expect(page.getByText('批量处理成功')).toBeVisible()
  await expect(state(page, '未处理报警')).toHaveAttribute('aria-pressed', 'true')
  await expect(state(page, '未处理报警')).toContainText('3')

  await state(page, '已处理报警').click()
  await button(page, '误报警').click()
  await page.locator('.alarm-row').filter({ hasText: '陈永福' }).first().click()
  await page.getByText('是否为批量处置').click()
  const batch = page.locator('.van-cell').filter({ hasText: '报警数量总计' })
  await expect(batch).toContainText('2')
  await page.getByLabel('返回').click()
  const facts = page.locator('.vx-title-view').first()
  // `innerText` below is read once, without retrying, so the details must have arrived first.
  await expect(facts).toContainText('查看内容')
  const first = await facts.innerText()
  // Another one of the batch doesn't take the place of the first.
  await page.getByText('是否为批量处置').click()
  await batch.click()
  // The batch holds two alarms and the first was opened from the list, so the last row is expected
  // to be the other one; the comparison below proves it.
  await page.locator('.alarm-row').last().click()
  await expect(facts).toContainText('报警开始时间')
  expect(await facts.innerText()).not.toBe(first)
  // From here each step back undoes one step down: second alarm, list of the batch, its summary,
  // first alarm, and then the handled list.
  await page.getByLabel('返回').click()
  await expect(page.locator('.alarm-row')).toHaveCount(2)
  await page.getByLabel('返回').click()
  await expect(batch).toContainText('2')
  await page.getByLabel('返回').click()
  // `first` came from `innerText`, whose line breaks `textContent` lacks, so the comparison has to
  // read the same way.
  await expect(facts).toHaveText(first, { useInnerText: true })
  await page.getByLabel('返回').click()
  // Neither the state nor the chip has to be chosen again.
  await expect(button(page, '误报警')).toHaveAttribute('aria-pressed', 'true')

  // The search begins with the list's own days, and they can be changed.
  await page.getByText('报警数量总计').click()
  await page.locator('.date-choice').last().click()
  // One selected item in each of three columns: the picker opens on a whole date.
  await expect(page.locator('.van-picker-column__item--selected')).toHaveCount(3)
})
