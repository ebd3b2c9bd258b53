/*
 * Runs the host with made-up requests to see that a load survives failures, and that only the
 * latest load writes answers.
 */
import { expect, it, vi } from 'vitest'
import { answered, useWidgetHost } from './widgetHost'

const reply =
  (data: unknown, code = 0) =>
  async () => ({ data: { code, data } })

it('goes on after a request that fails, and starts empty for the next place', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { resData, load } = useWidgetHost('onePic')
  await load([
    ['lost', () => Promise.reject(new Error('offline'))],
    ['refused', reply(7, 1)],
    ['count', reply(3)],
  ])
  expect(['lost', 'refused', 'count'].map((key) => answered(resData.value, key))).toEqual([undefined, undefined, 3])
  // A widget that waits for an answer must learn that none will come.
  expect('lost' in resData.value).toBe(true)

  // Without awaiting, this sees the state before the first answer: load empties the data before it
  // first waits.
  load([['other', reply(1)]])
  expect(resData.value).toEqual({})
})

it('drops what the place shown before still answers', async () => {
  const { resData, load } = useWidgetHost('onePic')
  let answerLate = (_: unknown) => {}
  // This load hangs in its only request until answerLate is called, when a newer load has already
  // finished.
  const former = load([['count', () => new Promise((resolve) => (answerLate = resolve))]])
  await load([['count', reply(2)]])
  answerLate({ data: { code: 0, data: 99 } })
  await former
  expect(answered(resData.value, 'count')).toBe(2)
})
