/*
 * Checks how `useLiveFeed` keeps a screen supplied with messages, with `Socket` in place of the
 * browser's class and with fake timers. `listen` runs the feed in an effect scope, `say` hands a
 * frame to the newest socket, and `Socket.opened` keeps the sockets of a test in order, so that
 * their `isOpen` flags show which were given up. Time passes only where a test advances it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { appConfig } from '@/common/config/appConfig'
import { useAuthorization } from '@/modules/account/store'
import { useLiveFeed } from './feed'

class Socket {
  static OPEN = 1
  static opened: Socket[] = []
  readyState = 0
  onmessage?: ((event: { data: unknown }) => void) | null
  onclose?: (() => void) | null
  isOpen = true
  constructor(readonly url: string) {
    // Throws before the socket is recorded, so `opened` holds only sockets that came into being.
    if (url.includes('nowhere')) throw new SyntaxError(url)
    Socket.opened.push(this)
  }
  /**
   * Calls `onclose` at once, so a test can also use it to lose the connection from outside.
   */
  close() {
    this.isOpen = false
    this.onclose?.()
  }
}
const last = () => Socket.opened[Socket.opened.length - 1] as Socket

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('WebSocket', Socket)
  Socket.opened = []
  // The space shows that the account gets encoded: `1 3` becomes `1%203` in the address.
  useAuthorization().SET_ACCOUNT_INFO({ username: '1 3' })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/**
 * Stopping the scope stands for leaving the screen. Advancing by 0 runs the timers already due, so
 * that `last()` finds a socket.
 */
function listen(host = 'http://mine:8080/hd') {
  vi.spyOn(appConfig, 'getHost').mockReturnValue(host)
  const heard: unknown[] = []
  const scope = effectScope()
  const message = scope.run(() => useLiveFeed((news) => heard.push(news.monitorNum)))
  vi.advanceTimersByTime(0)
  return { heard, message, leave: () => scope.stop() }
}
const say = (message: unknown) => last().onmessage?.({ data: JSON.stringify(message) })

it.each([
  ['http://mine:8080/hd', 'ws://mine:8080/hd/socket/1%203'],
  ['https://mine', 'wss://mine/socket/1%203'],
])('reaches the feed of %s at %s', (host, address) => {
  listen(host).leave()
  expect(last().url).toBe(address)
})

it('hears on after a lost connection, a silent one and frames that mean nothing', () => {
  const { heard, leave } = listen()
  say({ monitorNum: 1, info: [] })
  last().close()
  vi.advanceTimersByTime(10_000)
  expect(Socket.opened).toHaveLength(2)
  // None of these has an `info` that is a list or null, so `messageIn` drops them and 2 is never
  // heard. Entries without `liveInfo` are only filtered out, and a null `info` counts as empty, so
  // 3 and 0 arrive.
  for (const odd of ['{', 'null', '5', '[]', '{"monitorNum":2}']) last().onmessage?.({ data: odd })
  say({ monitorNum: 3, info: [null, {}] })
  say({ monitorNum: 0, info: null })

  vi.advanceTimersByTime(100_000)
  expect(Socket.opened.map(({ isOpen }) => isOpen)).toEqual([false, false, true])
  say({ monitorNum: 4, info: [] })
  expect(heard).toEqual([1, 3, 0, 4])
  leave()
})

it('says that the state is old while the feed can not be reached', () => {
  const { message, leave } = listen()
  say({ monitorNum: 1, info: [] })
  // Loses the newest connection every 5 seconds. After 15 seconds, which is three losses, the
  // state still counts as current; 10 more make it stale.
  const seconds = (count: number) => {
    for (let passed = 0; passed < count; passed += 5) {
      last().close()
      vi.advanceTimersByTime(5000)
    }
  }
  seconds(15)
  expect(message?.value).toMatchObject({ monitorNum: 1 })
  expect(message?.value?.isStale).toBeUndefined()
  seconds(10)
  expect(message?.value).toMatchObject({ monitorNum: 1, isStale: true })
  say({ monitorNum: 2, info: [] })
  expect(message?.value).toEqual({ monitorNum: 2, info: [] })
  leave()
})

it('waits longer for the first word of a connection that is open', () => {
  const { message, leave } = listen()
  last().readyState = Socket.OPEN
  vi.advanceTimersByTime(60_000)
  expect(message?.value).toBeUndefined()
  // After 100 silent seconds `miss` marks an empty state as stale, as there is no earlier message
  // to keep.
  vi.advanceTimersByTime(40_000)
  expect(message?.value?.isStale).toBe(true)
  leave()
})

it('asks anew as soon as a phone that slept is looked at, and not once its screen is left', () => {
  const { leave } = listen()
  const look = () => {
    document.dispatchEvent(new Event('visibilitychange'))
    vi.advanceTimersByTime(0)
  }
  look()
  expect(Socket.opened.map(({ isOpen }) => isOpen)).toEqual([false, true])
  leave()
  look()
  expect(Socket.opened).toHaveLength(2)
})

it.each([
  ['an open connection', () => {}],
  ['a lost one', () => last().close()],
])('ends with its screen: %s', (_, happen) => {
  const { leave } = listen()
  happen()
  // A retry that was still waiting must end here too, or a second socket would appear in the list.
  leave()
  vi.advanceTimersByTime(200_000)
  expect(Socket.opened.map(({ isOpen }) => isOpen)).toEqual([false])
})

it('lets the screen open where the address leads nowhere', () => {
  vi.spyOn(appConfig, 'getHost').mockReturnValue('nowhere')
  const scope = effectScope()
  expect(() => scope.run(() => useLiveFeed(() => {}))).not.toThrow()
  scope.stop()
})
