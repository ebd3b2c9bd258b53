import type { AlarmRecordFilter } from '../api'

export interface Days {
  start: string
  end: string
}

/** What the two rows of chips stand for. */
export interface Choice {
  first: string
  second: string
}

interface ListKind {
  name: 'running' | 'waiting' | 'handled'
  /** The field that the first row of chips narrows; the second one is always the sensor's type. */
  narrows: 'transducerCode' | 'suspectedtestState' | 'alarmDisposalTypeCode'
  base: (days: Days) => AlarmRecordFilter
  /** Why the chips are missing. */
  failure: string
  /** What several alarms at once are called, and what has to be chosen for it. */
  batch?: { state: string; missing: string }
  /** What the search is told of the list. */
  search: (choice: Choice) => object
}

/** One for each state, in the order in which the services count them. */
export const listKinds = [
  {
    name: 'running',
    narrows: 'transducerCode',
    base: ({ start, end }) => ({ startDate: start, endDate: end, alarmRootCode: 'SA000', suspectedtestState: '' }),
    failure: '获取列表失败',
    batch: { state: '正在报警', missing: '请选择传感器' },
    search: ({ first }) => ({ mineRootCode: 'SA000', transducerType: first, alarmStatus: 'SA000' }),
  },
  {
    name: 'waiting',
    narrows: 'suspectedtestState',
    base: ({ start, end }) => ({ startDate: start, endDate: end, alarmRootCode: '0' }),
    failure: '获取信息失败',
    batch: { state: '未处理报警', missing: '请选择类型' },
    search: ({ first, second }) => ({
      reasonClass: first,
      transducerType: second,
      dealStatus: '0',
      alarmStatus: '1',
    }),
  },
  {
    name: 'handled',
    narrows: 'alarmDisposalTypeCode',
    // By when they were handled, not by when they began.
    base: ({ start, end }) => ({ startHandleDate: start, endHandleDate: end, alarmRootCode: '2' }),
    failure: '获取信息失败',
    search: ({ first, second }) => ({ dealClass: first, transducerType: second, dealStatus: '2' }),
  },
] as const satisfies ListKind[]
export type AlarmListKind = ListKind

const sensorType = (code: string) => ({ transducerCode: code ? [code] : [] })

export function filterOf({ narrows, base }: ListKind, days: Days, { first, second }: Choice): AlarmRecordFilter {
  const filter = base(days)
  return narrows === 'transducerCode'
    ? { ...filter, ...sensorType(first) }
    : { ...filter, [narrows]: first, ...sensorType(second) }
}
