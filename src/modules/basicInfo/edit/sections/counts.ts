import { figureOf } from '@/common/utils/figureOf'
import type { MineRecord } from '@/modules/basicInfo/shared/records'

/** The sum of some fields. Each is rounded before it is added, and an empty one counts as 0. */
export const sumOfCounts = (record: MineRecord, ...counts: string[]) =>
  counts.reduce((sum, count) => sum + Math.round(figureOf(record[count]) ?? 0), 0)

/** Whether the air shafts are more than all shafts together. Until the shafts are counted, the answer is no. */
export const hasTooManyShafts = (record: MineRecord) =>
  sumOfCounts(record, 'csInwellNum', 'csReturnwellNum') > (figureOf(record.csShaftNum) ?? Number.POSITIVE_INFINITY)
