/** The rows whose choices depend on each other. */
export type Row = 'handled' | 'state' | 'reason' | 'operation'

interface Rule {
  row: Row
  /** Applies when the row takes this value. Without it, the rule applies to every value that no other rule names. */
  value?: string
  /** Applies to every value but an empty one. */
  chosen?: boolean
  sets?: Partial<Record<Row | 'impliedState', string>>
  clears?: (Row | 'impliedState')[]
  greys?: Row[]
  frees?: Row[]
}

/** How the search of a mine, or of an authority, names its fields and values. */
export interface SearchKind {
  /** The name of each row's field. */
  keys: Record<Row | 'impliedState', string>
  states: { code: string; name: string }[]
  /** The state of alarms that go on: the other rows say nothing about those. */
  running: string
  rules: Rule[]
}

const HANDLED = '2'
const UNHANDLED = '0'
export const handledStates = [
  { code: UNHANDLED, name: '未处理' },
  { code: HANDLED, name: '已处理' },
]
/** A reason belongs to alarms that wait, a kind of disposal to handled ones. */
const follow: Rule[] = [
  { row: 'reason', chosen: true, sets: { handled: UNHANDLED } },
  { row: 'operation', chosen: true, sets: { handled: HANDLED } },
]

export const centerSearch: SearchKind = {
  keys: {
    handled: 'handleStatusCode',
    state: 'alarmStatusCode',
    reason: 'alarmReasonCode',
    operation: 'alarmHandleTypeCode',
    impliedState: 'alarmStatus',
  },
  states: [
    { code: '1', name: '正在报警' },
    { code: '0', name: '报警已结束' },
  ],
  running: '1',
  rules: [
    {
      row: 'handled',
      value: HANDLED,
      sets: { impliedState: '1' },
      clears: ['reason'],
      greys: ['reason'],
      frees: ['operation'],
    },
    {
      row: 'handled',
      value: UNHANDLED,
      sets: { impliedState: '1' },
      clears: ['operation'],
      greys: ['operation'],
      frees: ['reason'],
    },
    {
      row: 'state',
      value: '1',
      // A state of handling has set `impliedState` to ended alarms: with that, none that goes on would be found.
      clears: ['handled', 'operation', 'reason', 'impliedState'],
      greys: ['handled', 'reason', 'operation'],
    },
    { row: 'state', frees: ['handled', 'reason', 'operation'] },
    ...follow,
  ],
}

export const mineSearch: SearchKind = {
  keys: {
    handled: 'dealStatus',
    state: 'alarmStatus',
    reason: 'reasonClass',
    operation: 'dealClass',
    impliedState: '',
  },
  states: [
    { code: 'SA000', name: '正在报警' },
    { code: '1', name: '报警已结束' },
  ],
  running: 'SA000',
  rules: [
    { row: 'handled', value: HANDLED, clears: ['reason'], greys: ['reason'], frees: ['operation'] },
    { row: 'handled', value: UNHANDLED, clears: ['operation'], greys: ['operation'], frees: ['reason'] },
    { row: 'state', value: 'SA000', sets: { handled: UNHANDLED }, greys: ['operation', 'handled'] },
    { row: 'state', frees: ['operation', 'handled'] },
    ...follow,
  ],
}

/** Its fields stand in the order in which they were first set. */
export type Search = Record<string, unknown>

export interface Choices {
  search: Search
  greyed: Row[]
}

/** Puts values into a search, and applies the rules in their order until none changes anything. */
export function choose({ keys, rules }: SearchKind, before: Choices, change: Search): Choices {
  const search: Search = { ...before.search, ...change }
  const greyed = new Set(before.greyed)
  const settled: Search = { ...before.search }
  const chosenIn = (row: Row) => String(search[keys[row]] ?? '')

  const isDue = (rule: Rule) => {
    const value = chosenIn(rule.row)
    if (value === String(settled[keys[rule.row]] ?? '')) return false
    if (rule.value !== undefined) return value === rule.value
    return rule.chosen ? value !== '' : !rules.some((other) => other.row === rule.row && other.value === value)
  }
  // A row is settled before its rule changes others: each change is followed once.
  for (let rule = rules.find(isDue); rule; rule = rules.find(isDue)) {
    settled[keys[rule.row]] = search[keys[rule.row]]
    for (const [row, value] of Object.entries(rule.sets ?? {})) search[keys[row as Row]] = value
    for (const row of rule.clears ?? []) if (keys[row]) search[keys[row]] = undefined
    for (const row of rule.greys ?? []) greyed.add(row)
    for (const row of rule.frees ?? []) greyed.delete(row)
  }
  return { search, greyed: [...greyed] }
}
