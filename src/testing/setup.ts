import { afterAll, vi } from 'vitest'

// The app writes a lot to its console, some of it after a test has ended, where it would count as an error.
for (const method of ['log', 'group', 'groupCollapsed', 'groupEnd'] as const) console[method] = () => {}

/** The UI kit measures its bars once more after this time, even if they are gone. */
const LATE_LOOK = 100

// A screen that a test has opened may still be loading its parts.
afterAll(async () => {
  vi.useRealTimers()
  await vi.dynamicImportSettled()
  await new Promise((resolve) => setTimeout(resolve, LATE_LOOK))
})

// Its usual limit of a second is too short on a busy machine.
const { waitFor } = vi
vi.waitFor = (callback, options = { timeout: 10_000 }) => waitFor(callback, options)

// The page of these tests isn't drawn, so nothing has a place.
document.elementsFromPoint = () => []
