import type { Page } from '@playwright/test'

/** Stops the tests' clock a minute from now, so that all timers of the page have ended by then. */
export async function stopClock(page: Page) {
  const now = await page.evaluate(() => Date.now())
  await page.clock.pauseAt(now + 60_000)
}
