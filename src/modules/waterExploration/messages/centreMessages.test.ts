/*
 * Tests the message centre against test services that are started once, so what one test marks as
 * read stays read for the next.
 */
import { beforeAll, expect, it } from 'vitest'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import { isOwnScreen, useMessages } from './centreMessages'

let services: Services

beforeAll(async () => {
  services = await startForTest()
  await signInForTest()
})

it('shows every unread message once, though those that are read leave the list of the service', async () => {
  const { source, readMc, markRead } = useMessages()
  readMc.value = '0'
  await source.restart()
  const first = source.list.rows
  expect(first).toHaveLength(10)
  // Five of the 12 unread messages leave the service's list, and 7 remain. The next load therefore
  // asks for page 1 again and skips the 5 still shown, which yields the 2 missing ones; asking for
  // page 2 would yield none.
  for (const message of first.slice(2, 7)) await markRead(message)
  await source.loadNext()
  const ids = source.list.rows.map(({ id }) => id)
  expect([ids.length, new Set(ids).size]).toEqual([12, 12])
  expect(source.list.finished).toBe(true)
})

it('takes a message for read only once the service has agreed, and then asks no more', async () => {
  const { source, readHere, markRead } = useMessages()
  await source.restart()
  const unread = source.list.rows.find(({ readMc }) => readMc === '0')
  if (!unread) throw new Error('no message is unread')
  // The refusal comes as a code in the answer, and markRead must reject before it notes the id.
  const refusing = answer(services, '/normalMessage/read', { code: 1, msg: '系统维护中' })
  await expect(markRead(unread)).rejects.toThrow('系统维护中')
  expect(readHere.size).toBe(0)
  refusing.mockRestore()

  await markRead(unread)
  const asking = answer(services, '/normalMessage/read', { code: 0 })
  // The message itself still says "0"; it is `readHere` that prevents a second request.
  await markRead(unread)
  await markRead({ id: 'other', readMc: '1' })
  expect(asking).not.toHaveBeenCalled()
})

// The part before "?" must equal a route's path exactly, so a trailing slash or a host in front
// rules an address out.
it.each([
  ['/ts/survey/gisDetail?dillData=%7B%7D', true],
  ['/ts/normal', true],
  ['/ts/normal/', false],
  ['/platform/main', false],
  ['https://elsewhere.test/ts/normal', false],
  ['', false],
  [null, false],
])('leads to %s: %s', (address, leads) => {
  expect(isOwnScreen(address)).toBe(leads)
})
