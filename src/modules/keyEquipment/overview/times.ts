import { dateFormat } from '@/common/utils/dateFormat'
import { figureOf } from '@/common/utils/figureOf'

/** A moment in seconds since 1970, written by a pattern; nothing for one that never was. */
export function secondsText(seconds: unknown, pattern: string) {
  const moment = figureOf(seconds)
  return moment ? dateFormat(moment * 1000, pattern) : ''
}

const units: [name: string, seconds: number][] = [
  ['天', 86_400],
  ['小时', 3600],
  ['分钟', 60],
  ['秒', 1],
]

/** "2天3小时": the two largest units tell enough. */
export function durationText(seconds: unknown) {
  let rest = figureOf(seconds)
  if (rest === undefined) return ''
  const parts: string[] = []
  for (const [name, size] of units) {
    const count = Math.floor(rest / size)
    rest -= count * size
    parts.push(count ? count + name : '')
  }
  const first = parts.findIndex(Boolean)
  return first < 0 ? '0秒' : parts.slice(first, first + 2).join('')
}
