import { readRecord } from '@/common/utils/readRecord'
import { textOf } from '@/common/utils/textOf'
import type { AbnormalEvent, Disposer, RunningAlarm } from '../api'
import type { LiveFeedEntry } from '../feed'

/** Something to choose. Without a value it can't be chosen, and only says why there is nothing. */
export interface Choice {
  name: string
  /** Tells it from others with the same name. */
  subname?: string
  value?: string
}

/** Reads rows from the JSON text in an address. A broken text has none. */
export function rowsIn<Row>(text: unknown): Row[] {
  const { rows } = readRecord(`{"rows":${text}}`)
  return Array.isArray(rows) ? rows.filter((row) => row && typeof row === 'object') : []
}

const choiceOf = (name: unknown, value: unknown): Choice => ({ name: textOf(name) || '-', value: textOf(value) })

/** With an `assignee`, only the alarms that were given to him. */
export function alarmChoices(alarms: (RunningAlarm | AbnormalEvent)[], assignee?: string) {
  const offered = alarms.filter(({ userId }) => assignee === undefined || (userId && String(userId) === assignee))
  const choices = offered.map(({ value, id }) => choiceOf(value, id))
  return alarms.length && !choices.length ? [{ name: '暂无您可以处置的异常数据' }] : choices
}

export const liveChoices = ({ num, list }: LiveFeedEntry['liveInfo'], assignee?: string) =>
  String(num) === '0' ? [{ name: '暂无异常数据' }] : alarmChoices(list ?? [], assignee)

/** Numbers the equal keys: a, b, a gives 1, 0, 2. A key without an equal gets 0. */
function placesAmongEquals(keys: string[]) {
  const counts = new Map<string, number>()
  const places = keys.map((key) => {
    const place = (counts.get(key) ?? 0) + 1
    counts.set(key, place)
    return place
  })
  return places.map((place, index) => (counts.get(keys[index] as string) === 1 ? 0 : place))
}

/** Adds to choices of the same name what `tell` says of each. Where that is the same too, they are numbered. */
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

/** The value is the phone number, which is the account. Who has none can't be chosen. */
export const disposerChoices = (people: Disposer[]) =>
  toldApart(
    people.map(({ username, phone }) => choiceOf(username, phone)),
    (phone) => phone,
  )
