/*
 * Provides the shifts with which an underground report of a day begins. Located shifts are renamed
 * to the report's fields; otherwise three usual ones stand in.
 */
import { unwrap } from '@/common/request/unwrap'
import type { ShiftReport } from '@/modules/inspection/shared/reportRecords'
import { type LocatedShift, specialReportApi } from '../api'

/** Where the person-location system knows no shift of the day. */
const usualShifts = (): ShiftReport[] =>
  ['早班', '午班', '晚班'].map((shiftName, index) => ({ shiftName, shiftCode: String(index), operatorDetailList: [] }))

const reportOf = ({ psClassName, psClassCode, psTHistoryResultList, personNum }: LocatedShift): ShiftReport => ({
  shiftName: psClassName,
  shiftCode: psClassCode,
  operatorDetailList: psTHistoryResultList,
  operatorPosNum: personNum,
})

/**
 * Null and an empty list count alike: both give the usual shifts, coded "0" to "2" and without
 * people.
 */
export async function shiftsOf(day: string) {
  const located = (await unwrap(specialReportApi.getPersonDetail(day), '获取详情失败')) ?? []
  return located.length ? located.map(reportOf) : usualShifts()
}
