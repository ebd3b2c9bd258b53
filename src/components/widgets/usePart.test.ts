/*
 * Settles calls by hand, late or out of order, to see what reaches the part and the toast. An
 * effect scope takes the place of a component, and stopping it is leaving the screen.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { toast } from '@/common/toast'
import { usePart } from './usePart'

it('shows and tells nothing of a former choice, nor of any once its screen is left', async () => {
  const fail = vi.spyOn(toast, 'fail')
  const calls: { answer: (text: string) => void; fail: (error: Error) => void }[] = []
  const scope = effectScope()
  const call = () => new Promise<string>((answer, fail) => calls.push({ answer, fail }))
  const { part, load } = scope.run(() => usePart(call)) as ReturnType<typeof usePart<string>>

  for (let round = 0; round < 3; round++) load()
  // The newest is answered first, so the two older ones come late, one with a text and one with an
  // error.
  calls[2]?.answer('河湾县')
  calls[1]?.answer('青石县')
  calls[0]?.fail(new Error('offline'))
  await flushPromises()
  expect(part).toEqual({ loaded: '河湾县' })

  load()
  expect(part.loaded).toBeUndefined()
  scope.stop()
  calls[3]?.fail(new Error('offline'))
  await flushPromises()
  expect(fail).not.toHaveBeenCalled()
})

it('asks for what is missing, but not for what is on its way', async () => {
  vi.spyOn(toast, 'fail').mockReturnValue()
  const answers = [Promise.reject(new Error('offline')), Promise.resolve('河湾县')]
  const call = vi.fn(() => answers.shift() as Promise<string>)
  const { part, complete } = effectScope().run(() => usePart(call)) as ReturnType<typeof usePart<string>>
  // The first round fails, the second asks again and succeeds, and the third finds the part
  // loaded.
  for (const expected of [1, 2, 2]) {
    complete()
    // Finds the call of the line before still running.
    complete()
    await flushPromises()
    expect(call).toHaveBeenCalledTimes(expected)
  }
  expect(part.loaded).toBe('河湾县')
})
