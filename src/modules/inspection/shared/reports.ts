import { addDays } from '@/common/utils/days'

/** What an authority can ask a mine to report on. */
export interface ReportKind {
  code: string
  name: string
  icon: string
  /** What one report covers. */
  period: 'day' | 'month'
  /** How many days must pass before a day can be reported. Some figures are complete only on the next day. */
  delay?: number
  /** The path of the mine's list of these reports. */
  list: string
  /** The path at which an inspector reads such a report. */
  verification: string
}

/** Both sides show them in this order. */
export const reportKinds = [
  {
    code: '5',
    icon: 'underground',
    name: '井下人员情况',
    period: 'day',
    delay: 1,
    list: '/downholePerson/index',
    verification: '/slenc/specialPush/person',
  },
  {
    code: '1',
    icon: 'digging',
    name: '采掘情况',
    period: 'day',
    list: '/specReportDig/index',
    verification: '/slenc/specialPush/digging',
  },
  {
    code: '2',
    icon: 'blasting',
    name: '火工品领销',
    period: 'day',
    list: '/specReportFireDevice/index',
    verification: '/slenc/specialPush/firer',
  },
  {
    code: '3',
    icon: 'employment',
    name: '用工情况',
    period: 'month',
    list: '/specReportEmploy/index',
    verification: '/slenc/specialPush/user',
  },
  {
    code: '4',
    icon: 'electricity',
    name: '用电情况',
    period: 'month',
    list: '/specReportElecConsume/index',
    verification: '/slenc/specialPush/electricity',
  },
] as const satisfies ReportKind[]

export type ReportCode = (typeof reportKinds)[number]['code']

export const reportKind = (code: ReportCode): ReportKind =>
  reportKinds.find((kind) => kind.code === code) ?? reportKinds[0]

export const latestDay = ({ delay = 0 }: ReportKind) => addDays(new Date(), -delay)

/** The status of a report. Services send it as a number or as text. */
export const REPORT_STATUS = { saved: 0, open: 1, submitted: 2, refused: 3, confirmed: 999 }

interface StatusText {
  text: string
  colour: string
}

/** Each side reads the same status in its own words. */
const statusTexts: Record<number, { mine?: StatusText; inspector?: StatusText }> = {
  0: { mine: { text: '待汇报', colour: 'var(--warn)' } },
  1: {
    mine: { text: '已撤回', colour: 'var(--danger)' },
    inspector: { text: '已推送', colour: 'var(--accent-strong)' },
  },
  2: {
    mine: { text: '待确认', colour: 'var(--accent-strong)' },
    inspector: { text: '未核查', colour: 'var(--warn)' },
  },
  3: { mine: { text: '被打回', colour: 'var(--danger)' }, inspector: { text: '不通过', colour: 'var(--warn)' } },
  999: { mine: { text: '已确认', colour: 'var(--good)' }, inspector: { text: '已通过', colour: 'var(--good)' } },
}

/** Returns nothing if the status is missing. A missing status doesn't count as 0. */
export const reportStatus = (status: string | number | null, reader: 'mine' | 'inspector') =>
  statusTexts[Number.parseInt(String(status), 10)]?.[reader]
