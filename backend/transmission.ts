import { atBeijing, daysBefore, timeText } from './clock'
import { conditionOf } from './conditions'
import { count, type Mine, type World } from './world'

/** The systems whose data a mine sends to its authority. */
export const systems = [
  { code: 'MKAQJKXT', name: '安全监控', field: 'safe' },
  { code: 'MKJXZYRY', name: '人员定位', field: 'person' },
  { code: 'MKTXJSXT', name: '工业视频', field: 'video' },
] as const
export type SystemCode = (typeof systems)[number]['code']

/** "00" sends, "01" has stopped sending, "02" was never connected. */
export function linkOf(mine: Mine, system: string) {
  const { network, video = network } = conditionOf(mine)
  return system === 'MKTXJSXT' ? video : network
}

/** One state for all three systems: "01" as soon as one of them has stopped. */
export function worstLink(mine: Mine) {
  const links = systems.map(({ code }) => linkOf(mine, code))
  return links.find((link) => link === '01') ?? links[0] ?? '02'
}

const MINUTE = 60_000
const WHOLE_DAY = 1440
/** A system that has stopped is silent for this many days, today included. */
const SILENT = 3

/** A number of its own for each text. */
export const numberOf = (text: string) =>
  [...text].reduce((sum, letter) => (31 * sum + letter.charCodeAt(0)) % 1_000_003, 7)

export interface Interruption {
  start: string
  minutes: number
}

const minutesOf = (world: World, day: string) =>
  Math.min(WHOLE_DAY, Math.max(0, Math.floor((Number(world.now()) - atBeijing(`${day} 00:00:00`)) / MINUTE)))

/** The times at which a system sent nothing on a day. All rates and states follow from them. */
export function interruptionsOf(world: World, mine: Mine, system: string, day: string): Interruption[] {
  const link = linkOf(mine, system)
  const length = minutesOf(world, day)
  if (link === '02' || !length) return []
  const at = (minute: number) => timeText(atBeijing(`${day} 00:00:00`) + minute * MINUTE)
  if (link === '01' && day > daysBefore(world.today(), SILENT)) return [{ start: at(0), minutes: length }]
  const chance = numberOf(mine.code + system + day)
  // Now and then it fails for hours.
  if (chance % 9 === 0 && day !== world.today()) return [{ start: at(125), minutes: 260 + (chance % 300) }]
  return count(2 + (chance % 4), (index) => ({
    minute: 95 + 270 * index + (chance % 50),
    minutes: 2 + ((chance >> index) % 9),
  }))
    .filter(({ minute, minutes }) => minute + minutes < length)
    .map(({ minute, minutes }) => ({ start: at(minute), minutes }))
}

/** The share of a day in which a system sent. */
export function onlineRate(world: World, mine: Mine, system: string, day: string) {
  const length = minutesOf(world, day)
  if (linkOf(mine, system) === '02' || !length) return 0
  const silent = interruptionsOf(world, mine, system, day).reduce((sum, { minutes }) => sum + minutes, 0)
  return Math.round(10_000 * (1 - silent / length)) / 10_000
}

/** Below this rate a system counts as one that sent nothing on that day. */
export const DISTURBED = 0.9

/** How a system stood on a day. */
export function linkOn(world: World, mine: Mine, system: string, day: string) {
  const link = linkOf(mine, system)
  if (link === '02' || day === world.today()) return link
  return onlineRate(world, mine, system, day) < DISTURBED ? '01' : '00'
}

/** The newest data of a system. */
export function newestTime(world: World, mine: Mine, system: string) {
  const link = linkOf(mine, system)
  if (link === '02') return ''
  return link === '00' ? `${world.time().slice(0, 16)}:00` : `${daysBefore(world.today(), SILENT)} 23:59:00`
}
