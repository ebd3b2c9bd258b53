import { availableParallelism } from 'node:os'
import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/chromium'

/** Frames follow each other without a pause as long as something changes: a walk would else wait for most of its time. */
const withoutFrameLimit = ['--disable-frame-rate-limit', '--disable-gpu-vsync']
const TOUR = '**/tour.spec.ts'
/** Tests and services live by the clock of the phone that they serve, whatever the machine is set to. */
const timezoneId = 'Asia/Shanghai'
process.env.TZ = timezoneId

const launchOptions = { executablePath: findChromium() }

export default defineConfig({
  testDir: 'e2e',
  outputDir: process.env.E2E_OUTPUT ?? '.run/e2e',
  fullyParallel: true,
  // Each keeps a browser and its services busy, which take more than a core.
  workers: Math.max(1, Math.round(availableParallelism() / 1.3)),
  // On a busy machine a test may lose a race that no user runs; what passes only then is listed as flaky.
  retries: 1,
  // They end what hangs: a busy machine may take ten times as long as a free one.
  timeout: 120_000,
  expect: { timeout: 30_000 },
  reporter: [['list']],
  projects: [
    // The longest tests first, so that no core waits for them at the end.
    { name: 'tour', testMatch: TOUR, use: { launchOptions: { ...launchOptions, args: withoutFrameLimit } } },
    { name: 'ways', testIgnore: TOUR },
  ],
  use: {
    browserName: 'chromium',
    launchOptions,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    timezoneId,
    permissions: ['geolocation'],
    geolocation: { longitude: 102.71, latitude: 25.62, accuracy: 20 },
    screenshot: 'only-on-failure',
  },
})
