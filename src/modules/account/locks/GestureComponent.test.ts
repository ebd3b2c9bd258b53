/*
 * Checks that a pattern takes effect only once its slow work has finished, and only if screen,
 * drawing and session are still the same. The canvas lock is replaced by a class that hands its
 * callback to `draw`, and the record functions wait until the test releases them. In between, each
 * case may unmount, reset or log out.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import { routerKey } from 'vue-router'
import { dbLocal } from '@/common/storage/moduleDb'
import { phoneOf, signInForTest, startForTest } from '@/testing'
import { account } from '../module'
import { useAuthorization } from '../store'
import GestureComponent from './GestureComponent.vue'
import * as records from './gestureRecord'

let draw = (_: string) => {}
// Vitest hoists this call above the `let`; that works because `draw` is assigned only when a lock
// is constructed.
vi.mock('./gestureLock', () => ({
  GestureLock: class {
    constructor(_: unknown, __: unknown, onComplete: typeof draw) {
      draw = onComplete
    }
    show() {}
    fade() {}
    reset() {}
  },
}))

beforeAll(async () => {
  await startForTest()
})

type Pad = ReturnType<typeof mount<typeof GestureComponent>>
const KEPT = { username: phoneOf('陈永福'), patternSalt: '', patternDigest: '' }

/** A slow phone: what a pattern is asked for is known when the returned function is called. */
function holdWork() {
  let finish = () => {}
  // Both mocks wait for this one promise, so a single `finish` serves setting and opening alike.
  const finished = new Promise<void>((resolve) => {
    finish = resolve
  })
  vi.spyOn(records, 'recordOf').mockReturnValue(finished.then(() => KEPT))
  vi.spyOn(records, 'isOwnGesture').mockReturnValue(finished.then(() => true))
  return async () => {
    finish()
    await flushPromises()
  }
}

const leave = (pad: Pad) => pad.unmount()
const logOut = () => useAuthorization().logout()
it.each([
  ['sets a pattern when it is kept, and not before', true, () => {}, true],
  ['sets none of which he has left the screen', true, leave, false],
  ['sets none after he has begun anew', true, (pad: Pad) => pad.vm.reset(), false],
  ['sets none for a session that has ended', true, logOut, false],
  ['opens what his pattern locks', false, () => {}, true],
  ['opens nothing after he has changed the account', false, logOut, false],
])('%s', async (_, isSetGesture, meanwhile, succeeds) => {
  await signInForTest()
  // An empty record to start with shows afterwards whether anything was kept.
  dbLocal(account).dbSet('gesture', '')
  const finish = holdWork()
  const back = vi.fn()
  const pad = mount(GestureComponent, { props: { isSetGesture }, global: { provide: { [routerKey]: { back } } } })
  // Success is exactly one step back or one `gestureRes` event; two of the same would not count.
  const hasSucceeded = () => [back.mock.calls.length, pad.emitted('gestureRes')?.length ?? 0].includes(1)

  // A new pattern has to be drawn twice, while opening takes one drawing.
  for (const pattern of isSetGesture ? ['1236', '1236'] : ['1236']) draw(pattern)
  await flushPromises()
  // While the work is pending, the pad shows no message and has not succeeded.
  expect(pad.text()).toBe('')
  expect(hasSucceeded()).toBe(false)
  await meanwhile(pad)
  await finish()
  expect(hasSucceeded()).toBe(succeeds)
  expect(useAuthorization().loginFunc.includes('GESTURE')).toBe(succeeds && isSetGesture)
  expect(dbLocal(account).dbGet('gesture')).toEqual(succeeds && isSetGesture ? KEPT : '')
  vi.restoreAllMocks()
  await logOut()
})
