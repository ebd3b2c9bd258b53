/*
 * Lets seven rows ask at once and ends their questions by hand, to see in which order useTurn lets
 * them begin and what is left when their scope stops.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { effectScope, ref } from 'vue'
import { useTurn } from './useTurn'

it('asks for a few at a time, those on the screen first, and for nothing once they have gone', async () => {
  const asked: { top: number; end: () => void; signal: AbortSignal }[] = []
  // With a height of 90, the row at -100 ends 10 above the screen and the one at -200 ends 110
  // above it, so -100 comes next.
  const tops = [-300, -200, -100, 0, 100, 200, 5000]
  const scope = effectScope()
  scope.run(() => {
    for (const top of tops) {
      const row = document.createElement('div')
      row.getBoundingClientRect = () => new DOMRect(0, top, 100, 90)
      useTurn(ref(row))((signal) => new Promise<void>((end) => asked.push({ top, end, signal }))).catch(() => {})
    }
  })
  const order = () => asked.map(({ top }) => top)
  await flushPromises()
  expect(order()).toEqual([0, 100, 200])
  asked[1]?.end()
  await flushPromises()
  expect(order()).toEqual([0, 100, 200, -100])

  scope.stop()
  // Stopping aborts the signal of the ended question, too.
  expect(asked.map(({ signal }) => signal.aborted)).toEqual([true, true, true, true])
  for (const { end } of asked) end()
  await flushPromises()
  // Ended questions free their places, but the waiting rows have been taken out and none may
  // begin.
  expect(asked).toHaveLength(4)
})
