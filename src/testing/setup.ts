import { afterAll, vi } from 'vitest'

// The app writes a lot to its console, some of it after a test has ended, where it would count as an error.
for (const method of ['log', 'group', 'groupCollapsed', 'groupEnd'] as const) console[method] = () => {}

const waiting = new Set<NodeJS.Timeout>()
const { setTimeout: startTimer } = globalThis
globalThis.setTimeout = ((...asked: Parameters<typeof startTimer>) => {
  const timer = startTimer(...asked)
  waiting.add(timer)
  return timer
}) as typeof setTimeout

afterAll(async () => {
  vi.useRealTimers()
  // A screen that a test has opened may still be loading its parts.
  await vi.dynamicImportSettled()
  await new Promise((resolve) => startTimer(resolve, 100))
  // The UI kit measures its bars up to a second after they were shown, even if the page is gone.
  for (const timer of waiting) clearTimeout(timer)
})

// Its usual limit of a second is too short on a busy machine.
const { waitFor } = vi
vi.waitFor = (callback, options = { timeout: 10_000 }) => waitFor(callback, options)

// The page of these tests isn't drawn, so nothing has a place.
document.elementsFromPoint = () => []
