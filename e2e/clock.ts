import type { Page } from '@playwright/test'

/** Stops the tests' clock, a minute from now: what the page was still waiting for has happened by then. */
export async function stopClock(page: Page) {
  const now = await page.evaluate(() => Date.now())
  await page.clock.pauseAt(now + 60_000)
}
