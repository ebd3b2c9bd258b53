import { momentOf } from '@/common/utils/momentOf'
import type { Option } from '@/modules/people/shared/options'

/** What the people underground are narrowed to. */
export interface RealCriteria {
  psName: string
  psDuty: string
  alarmType: string
  area?: Option
  station?: Option
  shift?: Option
}

/** What the descents of a time are narrowed to, or its alarms. */
export interface PastCriteria {
  psName: string
  psDuty: string
  alarmType: string
  shift?: Option
  sdate?: string
  edate?: string
}

const named = (name: string, choice?: Option) => ({
  [`${name}Name`]: choice?.label ?? '',
  [`${name}Code`]: choice?.code ?? '',
})

export const realQuery = ({ area, station, shift, ...texts }: RealCriteria) => ({
  ...texts,
  ...named('area', area),
  ...named('station', station),
  ...named('class', shift),
})

export const pastQuery = ({ shift, psName, psDuty, alarmType, sdate, edate }: PastCriteria, isAlarms: boolean) => ({
  ...(isAlarms ? { alarmType } : { psName, psDuty }),
  ...named('class', shift),
  sdate,
  edate,
  isAlarmSearch: (isAlarms ? 1 : 0) as 0 | 1,
})

/** The same day of the next month, or its last one where it is shorter. */
function monthAfter(moment: Date) {
  const next = new Date(moment)
  next.setMonth(next.getMonth() + 1)
  if (next.getDate() !== moment.getDate()) next.setDate(0)
  return next
}

/** What keeps a time from being searched. */
export function problemIn({ sdate = '', edate = '' }: Pick<PastCriteria, 'sdate' | 'edate'>) {
  if (sdate === edate) return '开始时间与结束时间不能相同'
  const [start, end] = [momentOf(sdate), momentOf(edate)]
  if (end > monthAfter(start)) return '所选时间范围最多为一个月'
  // One of them is missing, or they stand the other way round.
  return end >= start ? '' : '结束时间不能小于开始时间'
}
