import { randomUUID } from 'node:crypto'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { test as base, expect, type Page, type Route } from '@playwright/test'
import { builtApp, type FrontEnd, serveApp, sourceApp } from '../backend/serve'
import { sampleSettings } from '../backend/settings'
import { PASSWORD, people, phoneOf, type WorldOptions } from '../backend/world'
import { AppInfoRepo, type EditionKey } from '../src/common/config/editions'

export { expect, phoneOf }

/** Phones underground are old: what their web views lack is taken away before the app runs. */
function forgetNewFeatures() {
  const old: [object, string[]][] = [
    [globalThis, ['structuredClone']],
    [Array.prototype, ['at', 'findLast', 'findLastIndex', 'toSorted', 'toReversed', 'with']],
    [String.prototype, ['at']],
    [Object, ['hasOwn', 'groupBy']],
    [Crypto.prototype, ['randomUUID']],
  ]
  for (const [owner, names] of old) for (const name of names) delete (owner as Record<string, unknown>)[name]
}

/** Workers lack the same: each runs `forget` before its own code. */
function forgetInWorkers(forget: string) {
  const { Worker } = window
  const asFile = (code: string) => URL.createObjectURL(new Blob([code], { type: 'text/javascript' }))
  window.Worker = class extends Worker {
    constructor(address: string | URL, options?: WorkerOptions) {
      const parts = [asFile(forget), new URL(address, document.baseURI).href]
      super(asFile(parts.map((part) => `import ${JSON.stringify(part)};`).join('')), options)
    }
  }
}

export type Running = Awaited<ReturnType<typeof serveApp>>

/** Old web views don't say that a finger clicked. The app would take quick clicks for a double tap. */
function tellPointer() {
  if ('pointerType' in MouseEvent.prototype) return
  let last = ''
  window.addEventListener('pointerdown', ({ pointerType }) => (last = pointerType), true)
  Object.defineProperty(MouseEvent.prototype, 'pointerType', { get: () => last })
}

/** Sheets open and close at once. Waiting for them would take a third of the tests' time. */
function withoutFading() {
  const sheet = new CSSStyleSheet()
  sheet.replaceSync(`
    :root { --van-duration-base: 0s !important; --van-duration-fast: 0s !important }
    .vx-button-group { animation: none !important }
    .van-toast { pointer-events: none !important }
  `)
  document.adoptedStyleSheets = [sheet]
}

/** What a phone's owner has chosen, against the usual size. */
function withTextSize(percent: number) {
  const sheet = new CSSStyleSheet()
  sheet.replaceSync(`body { -webkit-text-size-adjust: ${percent}% !important }`)
  document.adoptedStyleSheets = [...document.adoptedStyleSheets, sheet]
}

interface Fixtures {
  textSize: number
  edition: EditionKey
  world: WorldOptions
  /** Keeps the animations, for tests about taps during them. */
  fading: boolean
  /** The app with services of this test's own. */
  app: Running
  /** Opens the app with a session from its last run, and waits for the main screen. */
  signIn: (phone?: string) => Promise<void>
}

/** Leaves on the phone what a login leaves there; the app renews it as it starts. */
async function storeSession(page: Page, { services: { world } }: Running, phone: string) {
  const person = people.find((person) => person.phone === phone)
  if (!person) throw new Error(`nobody has the number ${phone}`)
  const [accessToken, refreshToken] = [randomUUID(), randomUUID()]
  world.tokens.set(accessToken, person)
  world.refreshTokens.set(refreshToken, person)
  await page.goto('./settings.json')
  const { edition } = await page.evaluate<{ edition: EditionKey }>(async () => (await fetch('./settings.json')).json())
  const account = `[${AppInfoRepo[edition].packageName}]-[UNION_APP]`
  const stored = JSON.stringify({ accessToken, refreshToken, accountInfo: { username: phone } })
  await page.evaluate(
    ([account, stored]) => {
      sessionStorage.clear()
      localStorage.setItem(account, stored)
    },
    [account, stored] as const,
  )
}

export async function fillLogin(page: Page, phone: string, password: string) {
  await page.getByPlaceholder('请输入手机号').fill(phone)
  await page.getByPlaceholder('请输入密码').fill(password)
}

/** On the login screen, as a phone's first user does. */
export async function logIn(page: Page, phone: string) {
  await page.goto('./')
  await fillLogin(page, phone, PASSWORD)
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.waitForURL(/#\/platform\/main/)
}

/** A restart of the phone's app: unlike a reload, it ends the session storage and begins at the first address. */
export async function restart(page: Page, whileClosed?: () => void) {
  await page.evaluate(() => sessionStorage.clear())
  await page.goto('about:blank')
  whileClosed?.()
  await page.goto('./')
}

/** The phone forgets its last user, as if it were another one. */
export async function takeAnotherPhone(page: Page) {
  await page.goto('./settings.json')
  await page.evaluate(() => {
    localStorage.clear()
    sessionStorage.clear()
  })
}

/** The app starts in this edition from the next start on, with the same services. */
export async function runAs(page: Page, { url }: Running, edition: string) {
  const settings = sampleSettings(new URL(url).origin, edition)
  await page.unroute('**/settings.json')
  await page.route('**/settings.json', (route) => route.fulfill({ json: settings }))
}

/** The real answer to a request, for a test that changes it. `route.fetch()` may never return. */
export async function answerTo(route: Route, { services }: Running) {
  const asked = route.request()
  return services.app.fetch(new Request(asked.url(), { headers: asked.headers() }))
}

/** The queries of the requests for a call, one by one as they are sent. */
export function queriesOf(page: Page, call: string) {
  const queries: Record<string, string>[] = []
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url())
    if (pathname.endsWith(call)) queries.push(Object.fromEntries(searchParams))
  })
  return queries
}

export const pressBack = (page: Page) => page.evaluate(() => document.dispatchEvent(new Event('backbutton')))

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click()

export async function expectSignedIn(page: Page, name: string) {
  await openTab(page, '我的')
  await expect(page.getByText(name)).toBeVisible()
}

/** On the app's own number keyboard. */
export async function typeDigits(page: Page, digits = '') {
  for (const digit of digits) await page.getByRole('button', { name: digit, exact: true }).tap()
}

export const test = base.extend<Fixtures, { frontEnd: FrontEnd }>({
  textSize: [100, { option: true }],
  edition: ['mine', { option: true }],
  world: [{}, { option: true }],
  fading: [false, { option: true }],

  // A build where there is one, or else the source, so that one module's tests run without a build.
  frontEnd: [
    // biome-ignore lint/correctness/noEmptyPattern: the test runner reads the fixtures' names from the pattern
    async ({}, use) => {
      if (process.env.APP_BUILD) return use(builtApp(process.env.APP_BUILD))
      const cache = mkdtempSync(join(tmpdir(), 'app-'))
      await use(sourceApp(cache, false))
      rmSync(cache, { recursive: true, force: true })
    },
    { scope: 'worker' },
  ],

  app: async ({ edition, world, frontEnd }, use) => {
    const app = await serveApp(edition, frontEnd, world)
    await use(app)
    app.close()
    expect(app.services.unknownRequests, 'requests that no service knows').toEqual([])
  },

  baseURL: async ({ app }, use) => use(app.url),

  page: async ({ page, fading, textSize }, use) => {
    const errors: Error[] = []
    page.on('pageerror', (error) => errors.push(error))
    await page.addInitScript(forgetNewFeatures)
    await page.addInitScript(tellPointer)
    await page.addInitScript(forgetInWorkers, `(${forgetNewFeatures})()`)
    if (!fading) await page.addInitScript(withoutFading)
    if (textSize !== 100) await page.addInitScript(withTextSize, textSize)
    await use(page)
    expect(errors, 'errors that nobody handled').toEqual([])
  },

  signIn: async ({ page, app, edition }, use) =>
    use(async (phone = phoneOf(edition === 'center' ? '周建国' : '陈永福')) => {
      await storeSession(page, app, phone)
      await page.goto('./')
      await page.waitForURL(/#\/platform\/main/)
    }),
})
