/*
 * Opens the account of one drilling site by its link and looks at its text and reports, its
 * drawing in space, and its answer on a phone without WebGL2. openAccount takes the site from the
 * running services and goes straight into the spatial view, so the first test has to step back
 * before it reads the account. greenIn judges the drawing by its pixels, because a canvas holds no
 * elements to look for. Init scripts are added before anything is loaded, since they take effect
 * with the next navigation.
 */
import type { Page } from '@playwright/test'
import { seamsOf } from '../../backend/modules/waterExploration/plan'
import { expect, pressBack, type Running, test } from '../app'

/** As the map opens it for a site whose holes have been measured. */
async function openAccount(page: Page, { services }: Running) {
  // Without such a site both fields would be undefined, JSON.stringify would drop them and the
  // link would carry {}.
  const site = seamsOf(services.world)[0]?.sites[1]
  const dillData = JSON.stringify({ drainId: site?.drainId, children: site?.holes })
  await page.goto(`./#/ts/survey/gisDetail?dillData=${encodeURIComponent(dillData)}`)
  await page.getByText('三维模型').click()
}

/** How much of the drawing is green, as the second hole is. */
async function greenIn(page: Page) {
  // A screenshot shows what is on the screen, while a WebGL canvas may read back empty after its
  // frame is shown. Base64 turns the bytes into a string that evaluate can hand to the page.
  const picture = (await page.locator('canvas').screenshot()).toString('base64')
  return page.evaluate(async (text) => {
    const bytes = Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0))
    const bitmap = await createImageBitmap(new Blob([bytes]))
    const pen = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d') as OffscreenCanvasRenderingContext2D
    pen.drawImage(bitmap, 0, 0)
    const { data } = pen.getImageData(0, 0, bitmap.width, bitmap.height)
    let found = 0
    // Four bytes make a pixel, and the fourth, its opacity, is not looked at.
    for (let at = 0; at < data.length; at += 4) {
      const [red = 0, green = 0, blue = 0] = data.subarray(at, at + 3)
      // Green has to be bright and lead both others by half: (60, 160, 80) counts, as 160 is above
      // 90 and 120, but grey (200, 200, 200) does not, as 200 is below 300.
      if (green > 100 && green > 1.5 * red && green > 1.5 * blue) found += 1
    }
    return found
  }, picture)
}

test("a site's account tells who drilled, and opens its reports on the phone", async ({ page, app, signIn }) => {
  await page.addInitScript({ path: 'backend/phone.js' })
  await signIn()
  await openAccount(page, app)
  await pressBack(page)
  await expect(page.getByText('三维轨迹')).toBeHidden()
  await expect(page.getByText('420米')).toBeVisible()
  await expect(page.getByText('张建军,刘海涛')).toBeVisible()
  await expect(page.getByText(/^\d{4}-\d\d-\d\d$/)).toBeVisible()

  await page.getByText('探水钻孔验收表').click()
  await page.waitForFunction('phone.document')
  const report = await page.request.get(await page.evaluate('phone.document'))
  expect(report.headers()['content-type']).toContain('pdf')

  const asked: string[] = []
  page.on('request', (request) => asked.push(request.url()))
  // The link breaks off inside its JSON, {"drainId, which cannot be parsed. The page has to say so
  // without asking for an account or a path.
  await page.goto('./#/ts/survey/gisDetail?dillData=%7B%22drainId')
  await expect(page.getByText('获取数据失败').first()).toBeVisible()
  expect(asked.filter((url) => /drainaccount|drillPath/.test(url))).toEqual([])
})

test('the holes stand in space, and give back all that they were drawn with', async ({ page, app, signIn }) => {
  await page.addInitScript(() => {
    const own = HTMLCanvasElement.prototype.getContext as (...args: unknown[]) => unknown
    const surfaces: unknown[] = []
    // A function and not an arrow, so that this is the canvas on which the native method must be
    // called.
    HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, ...args: unknown[]) {
      const surface = own.apply(this, args)
      if (surface instanceof WebGL2RenderingContext) surfaces.push(surface)
      return surface
    } as never
    Object.assign(window, { surfaces })
  })
  await signIn()
  // Without the measured paths the green pixels come from the designed ones, which gives the
  // measure for the comparison below.
  await page.route('**/drillPath?*', (route) => route.abort())
  await openAccount(page, app)
  await expect(page.getByText('实测轨迹未加载')).toBeVisible()
  await page.getByText('正视图').click()
  await expect.poll(() => greenIn(page)).toBeGreaterThan(0)
  const designed = await greenIn(page)

  const hole = page.getByRole('button', { name: '2#' })
  await hole.click()
  await expect.poll(() => greenIn(page)).toBe(0)
  await page.unroute('**/drillPath?*')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByText('实测轨迹未加载')).toBeHidden()
  // The hole was hidden before the measured paths came, and their arrival must not bring it back.
  expect(await greenIn(page)).toBe(0)
  await hole.click()
  // Designed and measured path together must show clearly more: after 1000 pixels, over 1200.
  await expect.poll(() => greenIn(page)).toBeGreaterThan(1.2 * designed)

  await pressBack(page)
  await expect(page.locator('canvas')).toHaveCount(0)
  // Taking a canvas out of the page does not by itself end its context. The single true means that
  // one context was noted and that it was given up.
  expect(await page.evaluate('surfaces.map((surface) => surface.isContextLost())')).toEqual([true])
  // Whoever still draws asks in each frame for the next one.
  const framesAskedFor = () =>
    page.evaluate(async () => {
      const { requestAnimationFrame: own } = window
      let frames = 0
      window.requestAnimationFrame = (run) => {
        frames += 1
        return own(run)
      }
      // The two frames are awaited through the native function, so the probe doesn't count its own
      // requests.
      for (let seen = 0; seen < 2; seen++) await new Promise(own)
      window.requestAnimationFrame = own
      return frames
    })
  await expect.poll(framesAskedFor).toBe(0)
})

test('a phone that draws nothing in space says so', async ({ page, app, signIn }) => {
  await page.addInitScript(() => {
    const own = HTMLCanvasElement.prototype.getContext as (...args: unknown[]) => unknown
    HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, kind: string, ...rest: unknown[]) {
      // Null is the standard answer for a kind of context that isn't supported. Other kinds still
      // work.
      return kind === 'webgl2' ? null : own.call(this, kind, ...rest)
    } as never
  })
  await signIn()
  await openAccount(page, app)
  await expect(page.getByText('此设备无法显示三维图形')).toBeVisible()
})
