import type { AlarmRecordFilter } from '../api'

export interface Days {
  start: string
  end: string
}

/** The codes of the chosen chips, one for each row; empty for all. */
export interface Choice {
  first: string
  second: string
}

interface ListKind {
  name: 'running' | 'waiting' | 'handled'
  /** The field that the first row of chips stands for. A second row always stands for the type of the sensor. */
  narrows: 'transducerCode' | 'suspectedtestState' | 'alarmDisposalTypeCode'
  base: (days: Days) => AlarmRecordFilter
  /** What is told when the chips fail to load. */
  failure: string
  /** For a batch: `state` says in words which alarms it is about, `missing` asks for the chip that has to be chosen. */
  batch?: { state: string; missing: string }
  /** The chips in the words of the search, which begins with them. */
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
    // These days say when the alarms were handled, not when they began.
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
