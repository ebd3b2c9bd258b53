import { addDays } from '@/common/utils/days'
import type { ReportFilter } from './api'

/** The kinds of gas that are reported, with the codes of their sensors. */
export const gasKinds = [
  { name: '瓦斯', codes: ['M0101', 'M9901', 'M9902', 'M9903'] },
  { name: '一氧化碳', codes: ['M0104', 'M0905'] },
]
export const kindsIn = ({ ssTransducerTypes }: ReportFilter) =>
  gasKinds.filter(({ codes: [first = ''] }) => ssTransducerTypes.includes(first))

/** A report can only be had of days that are over. */
export const yesterday = () => addDays(new Date(), -1)

export const reportOf = (day: string, ssTransducerTypes: string[], more: Partial<ReportFilter> = {}): ReportFilter => ({
  csMineCodes: [],
  startDateTime: `${day} 00:00:00`,
  endDateTime: `${day} 23:59:59`,
  ssTransducerTypes,
  ...more,
})

export const dayName = (day: string) => day.replace(/^(\d+)-(\d+)-(\d+).*/, '$1年$2月$3日')
