import { dateFormat } from '@/common/utils/dateFormat'
import { figureOf } from '@/common/utils/figureOf'
import { momentOf } from '@/common/utils/momentOf'

/** A time above this is in milliseconds, one below it in seconds. */
const MILLISECONDS = 100_000_000_000

/** This service counts seconds since 1970; readings may also tell milliseconds or a date. */
export function momentIn(time: string | number | null | undefined) {
  const count = figureOf(time)
  if (count === undefined) return momentOf(time ?? '')
  return new Date(count < MILLISECONDS ? count * 1000 : count)
}

/** A time of this service as a text. The service sends 0 for a time that is missing. */
export function secondsText(seconds: unknown, pattern = 'MM-dd hh:mm:ss') {
  const count = figureOf(seconds)
  return count ? dateFormat(count * 1000, pattern) : ''
}
export const timeOf = (seconds: unknown) => secondsText(seconds) || '-'

const units: [name: string, seconds: number][] = [
  ['天', 86_400],
  ['小时', 3600],
  ['分钟', 60],
  ['秒', 1],
]

/** "2天3小时": the two largest units tell enough. */
export function durationText(seconds: unknown) {
  let rest = figureOf(seconds)
  // Below 0, the clock of the mine is ahead.
  if (rest === undefined || rest < 0) return ''
  const parts: string[] = []
  for (const [name, size] of units) {
    const count = Math.floor(rest / size)
    rest -= count * size
    parts.push(count ? count + name : '')
  }
  const first = parts.findIndex(Boolean)
  return first < 0 ? '0秒' : parts.slice(first, first + 2).join('')
}
