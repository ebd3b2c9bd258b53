import type { PeopleShift } from './people'

/** A choice by its name; its code is what the services want. */
export interface Option {
  label: string
  code: string
}

/** People know the names alone: of two alike the first counts. */
export function optionsOf<Entry>(entries: Entry[], read: (entry: Entry) => [label: unknown, code: unknown]) {
  const options = entries.map(read).map(([label, code]): Option => ({ label: String(label ?? ''), code: String(code) }))
  return options.filter(({ label }, place) => options.findIndex((other) => other.label === label) === place)
}

export const labelOf = ({ label }: Option) => label

export const shiftsOf = (shifts: PeopleShift[]) =>
  optionsOf(shifts, ({ psClassName, psClassCode }) => [psClassName, psClassCode])

/** What can be searched, in the order of the tabs. */
export const searchTabs = ['实时人员数据', '历史人员数据', '历史人员报警']

export const duties = [
  { code: '1', name: '领导' },
  { code: '2', name: '其他' },
]

/** The two sides call the last of them by different names. */
export const alarmTypes = (inRestrictedArea: string) => [
  { code: '2', name: '求救' },
  { code: '1', name: '超时' },
  { code: '3', name: inRestrictedArea },
]
