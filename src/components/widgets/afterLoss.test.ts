/*
 * Runs the retries on mocked time, an hour at a go, and counts the calls.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { LoggedOut } from '@/common/session'
import { afterLoss } from './afterLoss'

const lost = new LoggedOut()
const refusal = new Error('没有权限')
beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

it.each([
  ['the answer', () => Promise.resolve()],
  ['a refusal', () => Promise.reject(refusal)],
])('asks again after a while, though no phone tells of its network, until %s comes', async (_, answer) => {
  // The first call gets lost and the second is answered, which ends the loop: the online event
  // after it finds no listener.
  const load = vi.fn(answer).mockRejectedValueOnce(lost)
  afterLoss(lost, load, () => true)
  await vi.advanceTimersByTimeAsync(3_600_000)
  window.dispatchEvent(new Event('online'))
  await vi.advanceTimersByTimeAsync(3_600_000)
  expect(load).toHaveBeenCalledTimes(2)
})

it('gives up after some tries, and begins anew once the network or the user is back', async () => {
  const load = vi.fn().mockRejectedValue(lost)
  let isWanted = true
  afterLoss(lost, load, () => isWanted)
  await vi.advanceTimersByTimeAsync(3_600_000)
  // One call after 4 seconds and one after 15 more; then no pause is left, and only a sign can
  // wake it.
  expect(load).toHaveBeenCalledTimes(2)
  for (const [target, sign] of [
    [window, 'online'],
    [document, 'visibilitychange'],
  ] as const) {
    load.mockClear()
    target.dispatchEvent(new Event(sign))
    await vi.advanceTimersByTimeAsync(3_600_000)
    // A sign loads at once and sets the tries back to 0, so both pauses follow again: 1 + 2 = 3.
    expect(load).toHaveBeenCalledTimes(3)
  }
  isWanted = false
  load.mockClear()
  window.dispatchEvent(new Event('online'))
  await vi.advanceTimersByTimeAsync(1)
  expect(load).not.toHaveBeenCalled()
})
