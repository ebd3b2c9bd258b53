import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from '@playwright/test'
import vue from '@vitejs/plugin-vue'
import { VantResolver } from 'unplugin-vue-components/resolvers'
import components from 'unplugin-vue-components/vite'
import { build } from 'vite'
import { builtApp, serveApp } from '../backend/serve'
import { PASSWORD } from '../backend/world'
import { fillLogin, phoneOf } from '../e2e/app'
import { findChromium } from '../scripts/chromium'

const RUNS = 7
/** How many milliseconds an answer takes in a mine's yard. */
const YARD = 400

interface Start {
  script: number
  style: number
  time: number
}

const folder = mkdtempSync(join(tmpdir(), 'bench-'))
const outputs = { app: join(folder, 'app'), bare: join(folder, 'bare') }
await build({ logLevel: 'error', build: { outDir: outputs.app } })
// The bare page takes the framework as it comes, without what the app's own build leaves out.
await build({
  logLevel: 'error',
  configFile: false,
  root: 'bench/bare',
  plugins: [vue(), components({ dirs: [], dts: false, resolvers: [VantResolver()] })],
  build: { outDir: outputs.bare, target: 'chrome87' },
})

const browser = await chromium.launch({ executablePath: findChromium() })

/** A first visit on a slow phone: what arrives, and how long it takes, until the login button can be tapped. */
async function measureStart(output: string, latency: number): Promise<Start> {
  const app = await serveApp('mine', builtApp(output))
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Network.enable')
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 6 })
  const network = { offline: false, latency, downloadThroughput: -1, uploadThroughput: -1 }
  await devtools.send('Network.emulateNetworkConditions', network)
  const kinds = new Map<string, 'script' | 'style'>()
  const start: Start = { script: 0, style: 0, time: 0 }
  devtools.on('Network.responseReceived', ({ requestId, type }) => {
    if (type === 'Script') kinds.set(requestId, 'script')
    if (type === 'Stylesheet') kinds.set(requestId, 'style')
  })
  devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    const kind = kinds.get(requestId)
    if (kind) start[kind] += encodedDataLength
  })
  const began = performance.now()
  await page.goto(app.url)
  await page.getByRole('button', { name: '登录', exact: true }).click({ trial: true })
  start.time = performance.now() - began
  await context.close()
  app.close()
  return start
}

function median(starts: Start[]): Start {
  const middle = (of: keyof Start) => starts.map((start) => start[of]).sort((a, b) => a - b)[starts.length >> 1] ?? 0
  return { script: middle('script'), style: middle('style'), time: middle('time') }
}

/** The app and the bare page in turns: what else this machine does slows both. */
async function compareStarts(latency = 0) {
  const app: Start[] = []
  const bare: Start[] = []
  for (let run = 0; run < RUNS; run++) {
    app.push(await measureStart(outputs.app, latency))
    bare.push(await measureStart(outputs.bare, latency))
  }
  return { app: median(app), bare: median(bare) }
}

/** A region with 20,000 people in 1,500 organisations, on the same slow phone. */
async function measureAddressBook() {
  const { url, close } = await serveApp('center', builtApp(outputs.app), { people: 20_000 })
  const page = await (await browser.newContext({ viewport: { width: 390, height: 844 } })).newPage()
  await page.goto(url)
  await fillLogin(page, phoneOf('周建国'), PASSWORD)
  const loaded = page.waitForResponse(/getPhoneBookTree/)
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await (await loaded).finished()
  await page.waitForTimeout(1000)
  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 6 })

  /** The longest time in which the page couldn't answer a finger while something was done. */
  const longestPause = async (act: () => Promise<unknown>) => {
    await page.evaluate(() => {
      const pauses: number[] = []
      Object.assign(window, { pauses })
      new PerformanceObserver((list) => pauses.push(...list.getEntries().map(({ duration }) => duration))).observe({
        type: 'longtask',
      })
    })
    await act()
    await page.waitForTimeout(300)
    return page.evaluate(() => Math.max(0, ...(window as unknown as { pauses: number[] }).pauses))
  }

  const open = await longestPause(async () => {
    await page.getByRole('tab', { name: '通讯录' }).click()
    await page.getByText(/^青石县（\d{4}）/).waitFor()
  })
  const search = await longestPause(async () => {
    await page.getByRole('button', { name: '搜索' }).click()
    await page.getByPlaceholder('搜索').fill('王')
    await page.getByText(/^王/).first().waitFor()
  })
  const scroll = await longestPause(async () => {
    for (let step = 0; step < 20; step++) {
      await page.mouse.move(200, 500)
      await page.mouse.wheel(0, 1200)
      await page.waitForTimeout(50)
    }
  })
  close()
  return { open, search, scroll }
}

const near = await compareStarts()
const yard = await compareStarts(YARD)
const book = await measureAddressBook()
await browser.close()
rmSync(folder, { recursive: true })

const kB = (bytes: number) => `${(bytes / 1000).toFixed(0)} kB`
const bytes = ({ script, style }: Start) => script + style
const weight = ({ script, style }: Start) => `${kB(script)} script + ${kB(style)} style`
const time = ({ time }: Start) => `${time.toFixed(0)} ms`
const ratio = (a: number, b: number) => `${(a / b).toFixed(2)} times`
console.log(`
Until the login screen can be used, against a bare page with the same framework and controls:
  bytes           ${ratio(bytes(near.app), bytes(near.bare))}   ${weight(near.app)}; bare: ${weight(near.bare)}   (goal: at most 1.40)
  time            ${ratio(near.app.time, near.bare.time)}   ${time(near.app)}; bare: ${time(near.bare)}
  in a mine's yard, ${YARD} ms to each answer
                  ${ratio(yard.app.time, yard.bare.time)}   ${time(yard.app)}; bare: ${time(yard.bare)}   (goal: at most 1.50)

An address book of 20,000 people on a phone six times slower than this machine, longest pause while
  opening ${book.open.toFixed(0)} ms, searching ${book.search.toFixed(0)} ms, scrolling ${book.scroll.toFixed(0)} ms`)
