/*
 * Reads documents in the app: a file of two hundred pages, a report that fails at first, and a
 * notice made of HTML. The links come from the samples of the services, by path. The viewer tells
 * a single tap from a double one by time, so the first test installs a fake clock before it loads
 * anything, and its taps go through tapAlone and tapTwice. The notice is shown once as served and
 * once with content that reaches beyond its own sheet.
 */
import type { Locator, Page } from '@playwright/test'
import { samples } from '../../backend/services'
import { expect, pressBack, test } from '../app'
import { stopClock } from '../clock'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const open = (page: Page, path: string) => page.goto(`./#${path}?${new URLSearchParams(samples[path]?.query)}`)

/** So long after the last tap that it isn't the second half of a double one. */
async function tapAlone(target: Locator) {
  // Works with the installed clock, which is moved on without any real waiting.
  await target.page().clock.fastForward(500)
  await target.click()
}

/** Both at one moment, however slow this machine is, and long after the last tap. */
async function tapTwice(target: Locator) {
  await stopClock(target.page())
  await target.dblclick()
  // Timers would stand still for the rest of the test if the clock weren't set going again.
  await target.page().clock.resume()
}

test('two hundred pages are stepped, leapt and linked through, and looked at closely', async ({ page, signIn }) => {
  await page.clock.install()
  await signIn()
  const asking = page.waitForRequest('**/files/**')
  await open(page, '/ts/designPdf')
  // The file is fetched without the session's header.
  expect((await asking).headers()).not.toHaveProperty('authorization')

  const sheet = page.locator('canvas')
  // Stepping back from the first page leads to page 200, and forward from there to page 1 again.
  await button(page, '上一页').click()
  await tapAlone(sheet)
  await expect(button(page, '第200页')).toBeVisible()
  await button(page, '下一页').click()
  await tapAlone(button(page, '第1页'))
  const number = page.getByPlaceholder('请输入页码')
  // A fraction, the numbers just outside 1 to 200, a leading space and nothing at all are refused,
  // and what was typed stays. 007 is taken as 7.
  for (const refused of ['2.5', '0', '201', ' 3', '']) {
    await number.fill(refused)
    await button(page, '确定').click()
    await expect(page.getByText('请输入[1-200]的数字')).toBeVisible()
    await expect(number).toHaveValue(refused)
  }
  await number.fill('007')
  await button(page, '确定').click()
  await tapAlone(sheet)
  await tapAlone(button(page, '第7页'))
  await expect(number).toHaveValue('')
  await number.fill('1')
  // The back key drops the 1 that was typed but not confirmed, so the viewer is still at page 7.
  await pressBack(page)
  await expect(number).toBeHidden()

  // Six steps back from page 7 reach page 1, which holds the link to page 27.
  for (let steps = 0; steps < 6; steps++) await button(page, '上一页').click()
  await tapAlone(button(page, '转到第27页'))
  await expect(button(page, '第27页')).toBeVisible()

  const drawn = page.locator('.sheet:not(.waiting) canvas')
  const width = async () => (await drawn.boundingBox())?.width ?? 0
  const narrow = await width()
  // A missing canvas counts as 0, and twice 0 would satisfy the doubling below.
  expect(narrow).toBeGreaterThan(0)
  await tapTwice(sheet)
  await expect.poll(width).toBe(2 * narrow)
  await expect(button(page, '下一页')).toBeHidden()
  await tapTwice(sheet)
  await expect.poll(width).toBe(narrow)
  await expect(button(page, '上一页')).toBeVisible()

  await button(page, '返回').click()
  // Leaving the viewer has to end its workers too.
  await expect.poll(() => page.workers()).toEqual([])
})

test('a lost document says so, and comes with the next try', async ({ page, signIn }) => {
  await signIn()
  await page.route('**/GetReport?*', (route) => route.abort())
  await open(page, '/ts/explorationView')
  await expect(page.locator('.vx-no-result')).toContainText('获取pdf失败')
  await page.unroute('**/GetReport?*')
  await button(page, '重试').click()
  await expect(page.locator('canvas')).toBeVisible()
  await expect(button(page, '下一页')).toBeHidden()
})

/**
 * Tries what a notice must not do to the app: load from outside, hide the action bar, cover the
 * screen and run scripts in five ways, numbered by their alerts. The red cell, the wide table and
 * the unbroken line are looks that must survive.
 */
const hostile = `<html><head><style><!--
  @import "http://outside.example/a.css";
  td { color: rgb(200, 0, 0); background: url(http://outside.example/a.png) }
  .vx-action-bar { display: none }
  .cover { position: fixed; inset: 0; z-index: 99 }
--></style></head><body onload="alert(1)"><script>alert(2)</script>
<table width="900"><tr><td onclick="alert(3)">撤出人员</td></tr></table>
<div style="width: 900px; white-space: nowrap">${'孔号 '.repeat(40)}</div>
<p><a href="javascript:alert(4)">详情</a></p><img src="data:," onerror="alert(5)"><div class="cover"></div></body></html>`

/** Draws two fingers apart, each by 100 px. */
async function spread(page: Page) {
  const fingers = await page.context().newCDPSession(page)
  // A finger's id is its place in the list, so it stays the same finger from one event to the
  // next. The gap grows from 100 over 200 to 300 px, three times its start.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    fingers.send('Input.dispatchTouchEvent', { type, touchPoints: places.map((x, id) => ({ x, y: 300, id })) })
  await touch('touchStart', 150, 250)
  await touch('touchMove', 100, 300)
  await touch('touchMove', 50, 350)
  await touch('touchEnd')
}

test('a notice keeps its looks to itself, and is as wide as the screen until fingers draw it wider', async ({
  page,
  signIn,
}) => {
  await signIn()
  await open(page, '/ts/planNotice')
  await expect(page.getByText('设计孔深(米)')).toBeVisible()
  // A form that is printed wider breaks its lines: drawn smaller, its order could hardly be read.
  await expect(page.locator('.notice-sheet > .sheet')).toHaveCSS('zoom', '1')

  const outside: string[] = []
  page.on('request', (request) => outside.push(...(request.url().includes('outside.example') ? [request.url()] : [])))
  await page.route('**/getContent?*', (route) => route.fulfill({ json: { statusCode: 200, data: hostile } }))
  // The replaced answer takes effect when the page asks again.
  await page.reload()
  const cell = page.getByRole('cell', { name: '撤出人员' })
  await expect(cell).toHaveCSS('color', 'rgb(200, 0, 0)')
  const sheet = page.locator('.notice-sheet')
  // The notice lives in a shadow root, which the innerHTML of the outer sheet would not include.
  const left = await sheet.evaluate(({ firstElementChild: host }) => host?.shadowRoot?.innerHTML)
  expect(left).toContain('<img')
  // Handlers, scripts and links are gone, while the image stays without its onerror.
  expect(left).not.toMatch(/\son\w+=|<script|href|alert/)
  // How far the content reaches past the sheet: 800 px in a sheet of 390 gives 410. Up to 1 is
  // allowed for rounding.
  const beyond = () => sheet.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)
  await expect.poll(beyond).toBeLessThanOrEqual(1)
  await spread(page)
  await expect.poll(beyond).toBeGreaterThan(390)

  await button(page, '返回').click()
  await expect(cell).toBeHidden()
  // Checked last, so requests made while zooming or leaving count as well.
  expect(outside).toEqual([])
})
