import { readRecord } from '@/common/utils/readRecord'
import { textOf } from '@/common/utils/textOf'
import type { AbnormalEvent, Disposer, RunningAlarm } from '../api'
import type { LiveFeedEntry } from '../feed'

/** Something to choose; a line without a value only tells why there is nothing. */
export interface Choice {
  name: string
  /** What tells it from others of its name. */
  subname?: string
  value?: string
}

/** The rows that an address brings as JSON text; none from a broken one. */
export function rowsIn<Row>(text: unknown): Row[] {
  const { rows } = readRecord(`{"rows":${text}}`)
  return Array.isArray(rows) ? rows.filter((row) => row && typeof row === 'object') : []
}

const choiceOf = (name: unknown, value: unknown): Choice => ({ name: textOf(name) || '-', value: textOf(value) })

/** Alarms as choices: all of them, or those alone that `assignee` has to deal with. */
export function alarmChoices(alarms: (RunningAlarm | AbnormalEvent)[], assignee?: string) {
  const offered = alarms.filter(({ userId }) => assignee === undefined || (userId && String(userId) === assignee))
  const choices = offered.map(({ value, id }) => choiceOf(value, id))
  return alarms.length && !choices.length ? [{ name: '暂无您可以处置的异常数据' }] : choices
}

export const liveChoices = ({ num, list }: LiveFeedEntry['liveInfo'], assignee?: string) =>
  String(num) === '0' ? [{ name: '暂无异常数据' }] : alarmChoices(list ?? [], assignee)

/** The place of each among its equals, and 0 where it has none. */
function placesAmongEquals(keys: string[]) {
  const counts = new Map<string, number>()
  const places = keys.map((key) => {
    const place = (counts.get(key) ?? 0) + 1
    counts.set(key, place)
    return place
  })
  return places.map((place, index) => (counts.get(keys[index] as string) === 1 ? 0 : place))
}

/** Those of one name get what `tell` knows of each, and where that doesn't tell them apart, a number. */
export function toldApart(choices: Choice[], tell: (value: string) => string | undefined): Choice[] {
  const places = placesAmongEquals(choices.map(({ name }) => name))
  const words = choices.map(({ value }, index) => (places[index] && tell(value ?? '')) || '')
  const clashes = placesAmongEquals(choices.map(({ name }, index) => `${words[index]} ${name}`))
  return choices.map((choice, index) => {
    if (!places[index]) return choice
    const number = words[index] && !clashes[index] ? '' : `第${places[index]}个`
    return { ...choice, subname: `${words[index]} ${number}`.trim() }
  })
}

/** By their accounts: whoever has none can't be given anything. */
export const disposerChoices = (people: Disposer[]) =>
  toldApart(
    people.map(({ username, phone }) => choiceOf(username, phone)),
    (phone) => phone,
  )
