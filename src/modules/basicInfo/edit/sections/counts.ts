import { figureOf } from '@/common/utils/figureOf'
import type { MineRecord } from '../../shared/records'

/** The sum of whole numbers: each count is rounded by itself, halves upward, and an empty one is none. */
export const sumOf = (record: MineRecord, ...counts: string[]) =>
  counts.reduce((sum, count) => sum + Math.round(figureOf(record[count]) ?? 0), 0)

/** Whether more shafts lead air in and out than there are. Nobody knows before the shafts are listed. */
export const hasTooManyShafts = (record: MineRecord) =>
  sumOf(record, 'csInwellNum', 'csReturnwellNum') > (figureOf(record.csShaftNum) ?? Number.POSITIVE_INFINITY)
