import { afterAll, vi } from 'vitest'

// The app tells its console a lot, some of it after a test has ended, when nobody can take it any more.
for (const method of ['log', 'group', 'groupCollapsed', 'groupEnd'] as const) console[method] = () => {}

// A screen that a test has opened may still be loading its parts.
afterAll(() => vi.dynamicImportSettled())

// By itself it gives up after a second, which a busy machine may take.
const { waitFor } = vi
vi.waitFor = (callback, options = { timeout: 10_000 }) => waitFor(callback, options)

// Nothing has a place in a page that isn't drawn.
document.elementsFromPoint = () => []
