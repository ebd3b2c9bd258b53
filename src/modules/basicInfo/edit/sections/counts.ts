import { figureOf } from '@/common/utils/figureOf'
import type { MineRecord } from '@/modules/basicInfo/shared/records'

/** The sum of whole numbers: each count is rounded by itself, halves upward, and an empty one is none. */
export const sumOfCounts = (record: MineRecord, ...counts: string[]) =>
  counts.reduce((sum, count) => sum + Math.round(figureOf(record[count]) ?? 0), 0)

/** Whether more shafts lead air in and out than there are. Nobody knows before the shafts are listed. */
export const hasTooManyShafts = (record: MineRecord) =>
  sumOfCounts(record, 'csInwellNum', 'csReturnwellNum') > (figureOf(record.csShaftNum) ?? Number.POSITIVE_INFINITY)
