import { readRecord } from '@/common/utils/readRecord'
import { textOf } from '@/common/utils/textOf'
import type { AbnormalEvent, Disposer, RunningAlarm } from '../api'
import type { LiveFeedEntry } from '../feed'

/** Something to choose; a line without a value only tells why there is nothing. */
export interface Choice {
  name: string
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

/** By their accounts: whoever has none can't be given anything. */
export const disposerChoices = (people: Disposer[]) => people.map(({ username, phone }) => choiceOf(username, phone))
