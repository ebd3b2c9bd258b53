/*
 * Compares two builds by the bytes of script and style they send and the time until their login
 * button can be tapped. Each run serves its build and opens it in a new browser context, so
 * nothing is cached from the run before. The two builds take turns, and each reported figure is
 * the median over the runs.
 */
import type { Browser } from '@playwright/test'
import { builtApp, serveApp } from '../backend/serve'

const RUNS = 7

export interface Start {
  script: number
  style: number
  time: number
}

/** A first visit on a slow phone: what arrives, and how long it takes, until the login button can be tapped. */
async function measureStart(browser: Browser, output: string, latency: number): Promise<Start> {
  const app = await serveApp('mine', builtApp(output))
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Network.enable')
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 6 })
  // A throughput of -1 sets no limit, so the network slows a run through latency alone.
  const network = { offline: false, latency, downloadThroughput: -1, uploadThroughput: -1 }
  await devtools.send('Network.emulateNetworkConditions', network)
  // The type of a resource comes with its response, its encoded size only once loading has
  // finished, so the request id joins the two events. Other types are not counted.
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
  // A trial click waits until the button is visible, stable, enabled and uncovered, but doesn't
  // press it.
  await page.getByRole('button', { name: '登录', exact: true }).click({ trial: true })
  start.time = performance.now() - began
  await context.close()
  app.close()
  return start
}

function median(starts: Start[]): Start {
  // With 7 runs, 7 >> 1 picks index 3, the fourth smallest. Each figure is sorted by itself, so
  // the three may come from different runs; an empty list gives 0.
  const middle = (of: keyof Start) => starts.map((start) => start[of]).sort((a, b) => a - b)[starts.length >> 1] ?? 0
  return { script: middle('script'), style: middle('style'), time: middle('time') }
}

/** The app and the bare page in turns: what else this machine does slows both. */
export async function compareStarts(browser: Browser, outputs: Record<'app' | 'bare', string>, latency = 0) {
  const app: Start[] = []
  const bare: Start[] = []
  for (let run = 0; run < RUNS; run++) {
    app.push(await measureStart(browser, outputs.app, latency))
    bare.push(await measureStart(browser, outputs.bare, latency))
  }
  return { app: median(app), bare: median(bare) }
}
