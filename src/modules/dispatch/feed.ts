import { onScopeDispose, shallowRef } from 'vue'
import { appConfig } from '@/common/config/appConfig'
import { tell } from '@/common/dialog'
import { onReturn } from '@/platform/shell'
import type { MonitorPoint, RunningAlarm } from './api'
import { useIdentity } from './identity'
import { hosts } from './module'

type Figure = string | number | null

export interface LiveFeedEntry {
  liveInfo: Pick<MonitorPoint, 'configId' | 'num' | 'liveUrlHls'> & { list?: RunningAlarm[] | null }
  /** The rules that watch the point. */
  businessRole?: string[] | null
}

/** How all points stand now; each message replaces the one before. */
export interface LiveFeedMessage {
  monitorAbnormalNum?: Figure
  monitorNum?: Figure
  droppedNum?: Figure
  accessNum?: Figure
  abnormalCount?: Figure
  info: LiveFeedEntry[]
  /** Nothing has been heard since, though it was asked for: things may stand otherwise by now. */
  isStale?: boolean
}

/** In milliseconds: a phone that was out of reach hears of the next alarm soon after. */
const AGAIN = 5000
/** A connection may be dead without either side knowing. A new one brings the whole state. */
const SILENCE = 90_000
/** So long a connection may take to open. */
const PATIENCE = 15_000

function messageIn(frame: unknown): LiveFeedMessage | undefined {
  try {
    const message = JSON.parse(String(frame))
    // A mine without cameras.
    const info = message?.info === null ? [] : message?.info
    if (!Array.isArray(info)) return undefined
    return { ...message, info: info.filter((entry) => entry?.liveInfo) }
  } catch {
    return undefined
  }
}

/** The newest message. Its screen hears of every alarm for as long as it stands. */
export function useLiveFeed(hear?: (message: LiveFeedMessage) => void) {
  const newest = shallowRef<LiveFeedMessage>()
  if (!('WebSocket' in window)) {
    tell('您的浏览器不支持socket')
    return newest
  }
  const name = encodeURIComponent(useIdentity().userId)
  let socket: WebSocket | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  function connectIn(time: number) {
    clearTimeout(timer)
    timer = setTimeout(connect, time)
  }
  function end() {
    clearTimeout(timer)
    if (!socket) return
    socket.onmessage = null
    socket.onclose = null
    socket.close()
    socket = undefined
  }
  let doubt: ReturnType<typeof setTimeout> | undefined
  /** One that is open may take its time until it speaks, but no longer than between two messages. */
  function doubtAfter(waited: number) {
    doubt = setTimeout(() => {
      if (socket?.readyState === WebSocket.OPEN && waited < SILENCE) doubtAfter(waited + PATIENCE)
      else newest.value = { ...(newest.value ?? { info: [] }), isStale: true }
    }, PATIENCE)
  }
  function connect() {
    end()
    // One for all tries in a row.
    if (!doubt) doubtAfter(PATIENCE)
    // Before the address is used, which may be one that no socket takes.
    connectIn(AGAIN)
    const host = appConfig.getHost(hosts.heidengHost)
    if (!host) return
    socket = new WebSocket(`${host.replace(/^http/i, 'ws')}/socket/${name}`)
    connectIn(SILENCE)
    socket.onmessage = ({ data }) => {
      connectIn(SILENCE)
      const message = messageIn(data)
      if (!message) return
      clearTimeout(doubt)
      doubt = undefined
      newest.value = message
      hear?.(message)
    }
    socket.onclose = () => connectIn(AGAIN)
  }
  /** While the phone slept, neither the clock nor the connection need have gone on. */
  const stopWaking = onReturn(() => connectIn(0))
  // The screen opens whatever becomes of it.
  connectIn(0)
  onScopeDispose(() => {
    stopWaking()
    clearTimeout(doubt)
    end()
  })
  return newest
}

/** What a message tells of one point. Its id comes from an address as text, and from a service as a number too. */
export const entryOf = ({ info }: LiveFeedMessage, configId: string | number) =>
  info.find(({ liveInfo }) => String(liveInfo.configId) === String(configId))
