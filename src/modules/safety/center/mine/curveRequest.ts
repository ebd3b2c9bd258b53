import { dateFormat } from '@/common/utils/dateFormat'
import { momentOf } from '@/common/utils/momentOf'
import { curveOf, type TransducerRecord } from '@/components/sensors/sensors'
import type { MineSensorCount } from '../api'

/** Whose curve is wanted, and of when. */
export interface SafeCurveQuery extends ReturnType<typeof curveOf> {
  mineCode: string
  mineName: string
  /** Empty for a sensor that has never sent. */
  startTime: string
  endTime: string
}

const DAY = 86_400_000

/** The day until the newest reading, or the time that was searched. */
function timeOf(read: string | null | undefined, searched?: { sDateStr: string; eDateStr: string }) {
  if (searched?.sDateStr) return { startTime: `${searched.sDateStr}:00`, endTime: `${searched.eDateStr}:00` }
  const end = Number(momentOf(read ?? ''))
  if (!read || Number.isNaN(end)) return { startTime: '', endTime: '' }
  return {
    startTime: `${dateFormat(end - DAY, 'yyyy-MM-dd hh:mm')}:00`,
    endTime: dateFormat(end, 'yyyy-MM-dd hh:mm:ss'),
  }
}

export const curveRequest = (
  { csMineCode, orgFullName }: MineSensorCount,
  sensor: TransducerRecord,
  searched?: { sDateStr: string; eDateStr: string },
): SafeCurveQuery => ({
  ...curveOf(sensor),
  mineCode: String(csMineCode ?? ''),
  mineName: orgFullName ?? '',
  ...timeOf(sensor.cs_date_timeStr, searched),
})
