import { afterAll, vi } from 'vitest'

// The app tells its console a lot, some of it after a test has ended, when nobody can take it any more.
for (const method of ['log', 'group', 'groupCollapsed', 'groupEnd'] as const) console[method] = () => {}

/** The UI kit measures its bars again after so long, whether they are still there or not. */
const LATE_LOOK = 100

// A screen that a test has opened may still be loading its parts.
afterAll(async () => {
  vi.useRealTimers()
  await vi.dynamicImportSettled()
  await new Promise((resolve) => setTimeout(resolve, LATE_LOOK))
})

// By itself it gives up after a second, which a busy machine may take.
const { waitFor } = vi
vi.waitFor = (callback, options = { timeout: 10_000 }) => waitFor(callback, options)

// Nothing has a place in a page that isn't drawn.
document.elementsFromPoint = () => []
