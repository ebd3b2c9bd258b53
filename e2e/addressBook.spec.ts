/*
 * Tests the address book: finding a contact, calling him by video, and pages whose data is late or
 * broken. For calls, a helper signs in on a pretend phone with the call component switched on and
 * its permissions refused; the tests grant them later in the running page. Time is then stopped,
 * so that taps surely fall before the call starts and the clock decides when it does.
 */
import type { Page } from '@playwright/test'
import { answerTo, expect, openTab, phoneOf, pressBack, type Running, test } from './app'
import { stopClock } from './clock'

test('a contact is found, and not called in vain', async ({ page, signIn }) => {
  await signIn()
  await page.getByText('通讯录').click()
  // The number of people is left open in the pattern, so the test doesn't depend on how many there
  // are.
  await page.getByText(/^调度室（\d+）/).click()
  await expect(page.getByRole('button', { name: '孙丽' })).toBeVisible()
  await pressBack(page)
  await expect(page.getByText(/^安全科（\d+）/)).toBeVisible()

  await page.getByText('搜索').click()
  const field = page.getByPlaceholder('搜索')
  await field.fill('欧阳')
  await expect(page.getByText('找不到关于"欧阳"的联系人')).toBeVisible()
  await field.fill('秀英')
  await page.getByText('李秀英').click()
  await expect(page.getByText(phoneOf('李秀英'))).toBeVisible()
  // Here the phone has no call component, so the button must answer with a notice instead of
  // staying silent.
  await page.getByText('视频通话').click()
  await expect(page.getByText('抱歉，您暂未开通此功能')).toBeVisible()
})

/** Runs in the page, whose pretend phone then grants or refuses what calls need. */
function answerPermissions(hasPermission: boolean) {
  const { cordova } = window as unknown as { cordova: { plugins: object } }
  // Answers at once and gives the same verdict whatever names are asked for.
  const requestPermissions = (_names: string[], answer: (given: object) => void) => answer({ hasPermission })
  Object.assign(cordova.plugins, { permissions: { requestPermissions } })
}

/** In milliseconds, on the pretend phone, which doesn't show a call for long. */
const CALL_STARTS = 300

/**
 * Must be called before the action that causes the message, since earlier console output is not
 * reported again.
 */
const told = (page: Page, text: string) => page.waitForEvent('console', (message) => message.text().includes(text))

/** Signs in on a phone that has the call component, but not yet the permissions for it. */
async function signInToCall(page: Page, app: Running, signIn: () => Promise<void>) {
  // The clock has to be in place before the app loads, or its timers could not be stopped later.
  await page.clock.install()
  await page.addInitScript({ path: 'backend/phone.js' })
  await page.addInitScript(answerPermissions, false)
  // Passes on the service's own configuration with one entry added, so everything else in it stays
  // as usual.
  await page.route('**/loadConfig/**', async (route) => {
    const answer = await (await answerTo(route, app)).json()
    answer.data.appConfigList.push({ code: 'enable_ec_communication', value: '00' })
    await route.fulfill({ json: answer })
  })
  // The message may come while signing in, so both are awaited together. After that the refusal
  // has surely been dealt with.
  await Promise.all([told(page, '未授予权限'), signIn()])
}

test('a call waits for its permissions, and two taps place one call', async ({ page, signIn, app }) => {
  await signInToCall(page, app, signIn)
  await openTab(page, '通讯录')
  await page.getByText(/^矿领导（/).click()
  // This contact can't be called himself, which has to be told apart from the user's own lack of
  // the function.
  await page.getByText('王大勇').click()
  const video = page.getByRole('button', { name: '视频通话' })
  await video.click()
  await expect(page.getByText('抱歉，对方暂未开通此功能')).toBeVisible()

  await page.getByLabel('返回').click()
  await page.getByText(/^矿领导（/).click()
  await page.getByText('李秀英').click()
  await video.click()
  const question = page.getByText('是否前往设置开启？')
  await expect(question).toBeVisible()
  await page.getByRole('button', { name: '取消' }).click()
  // With the clock stopped it would lie over the button for ever.
  await expect(question).toBeHidden()

  await page.evaluate(answerPermissions, true)
  await stopClock(page)
  // With time stopped, both taps come before the call starts. Moving on by 300 ms then shows one
  // call, not two.
  await video.dblclick()
  await page.clock.runFor(CALL_STARTS)
  await expect(page.getByText('正在与李秀英视频通话')).toHaveCount(1)
})

test('nobody is called any more once the user has turned away', async ({ page, signIn, app }) => {
  await signInToCall(page, app, signIn)
  await openTab(page, '通讯录')
  await page.getByText(/^矿领导（/).click()
  await page.getByText('李秀英').click()
  await page.evaluate(answerPermissions, true)
  // Listening begins before the tap, but is awaited only after the clock has run: the component
  // has become ready by then, so the missing call isn't due to its absence.
  const ready = told(page, '初始化通讯组件成功')
  await stopClock(page)
  await page.getByRole('button', { name: '视频通话' }).click()
  await page.getByLabel('返回').click()
  await page.clock.runFor(CALL_STARTS)
  await ready
  // Counts once without retrying, as an assertion that waits could outlast a call shown in the
  // meantime.
  expect(await page.getByText('正在与李秀英视频通话').count()).toBe(0)
})

test('the app can be used while the address book loads, which says when it fails', async ({ page, signIn }) => {
  let refuse = () => {}
  const refused = new Promise<void>((resolve) => {
    refuse = resolve
  })
  await page.route('**/getUserListByOrgIds*', async (route) => {
    await refused
    // The request itself succeeds; the failure lies in the code of the answer, which the app has
    // to check.
    await route.fulfill({ json: { code: 1 } })
  })
  await signIn()
  await openTab(page, '通讯录')
  await expect(page.getByText('通讯录加载中...')).toBeVisible()
  refuse()
  await expect(page.getByText('获取通讯录失败')).toBeVisible()
  await page.unroute('**/getUserListByOrgIds*')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByText(/^矿领导（\d+）/)).toBeVisible()
})

test('a broken address shows the page without a contact', async ({ page, signIn }) => {
  await signIn()
  // The item is JSON cut off in the middle, so parsing it fails; the page must still draw its
  // labels.
  await page.goto('./#/platform/addressDetail?item={"cut')
  await expect(page.getByText('电话号码')).toBeVisible()
})
