import { shallowRef } from 'vue'
import { appConfig } from '@/common/config/appConfig'
import { tell } from '@/common/dialog'
import { longNumbersAsText } from '@/common/utils/longNumbers'
import type { MonitorPoint, RunningAlarm } from './api'
import { useIdentity } from './identity'
import { hosts } from './module'
import { useSocket } from './socket'

type Figure = string | number | null

export interface LiveFeedEntry {
  liveInfo: Pick<MonitorPoint, 'configId' | 'num' | 'liveUrlHls'> & { list?: RunningAlarm[] | null }
  /** The names of the rules that watch the point. */
  businessRole?: string[] | null
}

/** The state of all points. Each message replaces the one before. */
export interface LiveFeedMessage {
  monitorAbnormalNum?: Figure
  monitorNum?: Figure
  droppedNum?: Figure
  accessNum?: Figure
  abnormalCount?: Figure
  info: LiveFeedEntry[]
  /** No newer message has come for too long: the state may have changed since. */
  isStale?: boolean
}

function messageIn(frame: unknown): LiveFeedMessage | undefined {
  try {
    const message = JSON.parse(longNumbersAsText(String(frame)))
    // A mine without cameras sends null.
    const info = message?.info === null ? [] : message?.info
    if (!Array.isArray(info)) return undefined
    return { ...message, info: info.filter((entry) => entry?.liveInfo) }
  } catch {
    return undefined
  }
}

/** The newest message. `hear` gets every message for as long as its screen is open. */
export function useLiveFeed(hear?: (message: LiveFeedMessage) => void) {
  const newest = shallowRef<LiveFeedMessage>()
  if (!('WebSocket' in window)) {
    tell('您的浏览器不支持socket')
    return newest
  }
  const name = encodeURIComponent(useIdentity().userId)
  useSocket({
    address() {
      const host = appConfig.getHost(hosts.heidengHost)
      return host && `${host.replace(/^http/i, 'ws')}/socket/${name}`
    },
    read: messageIn,
    hear(message) {
      newest.value = message
      hear?.(message)
    },
    miss() {
      newest.value = { ...(newest.value ?? { info: [] }), isStale: true }
    },
  })
  return newest
}

/** The part of a message about one point. Its id is text in an address, and can be a number in a message. */
export const entryOf = ({ info }: LiveFeedMessage, configId: string | number) =>
  info.find(({ liveInfo }) => String(liveInfo.configId) === String(configId))
