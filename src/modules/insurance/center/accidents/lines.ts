import { shortText } from '@/common/utils/shortFigure'
import type { Accident, PitEntry, Victim } from '../api'
import type { Line } from '../records/lines'

export const accidentLines: Line<Accident>[] = [
  ['事故日期', 'fashengDate'],
  ['事故类型', 'mineShiguType'],
  ['事故等级', 'accGrade'],
  ['死亡(人)', 'siwangRenshu'],
  ['重伤(人)', 'zhongshangRenshu'],
  ['轻伤(人)', 'qingshangRenshu'],
  ['伤亡人员姓名', 'victims'],
  ['直接损失(元)', 'directLoss', '未知', shortText],
  ['事故原因', 'accReason'],
  ['备注', 'remarks'],
]

/** When a casualty was in the pit. */
export const pitTables = [
  ['事故当天下井数据', 'todayDatas'],
  ['事故发生前10天下井数据', 'tenDaysBeforeDatas'],
  ['事故发生后30天下井数据', 'thirtyDaysAfterDatas'],
] as const

/** Post and shift come from the first table that has an entry. */
export const workOf = (victim: Victim): PitEntry =>
  pitTables.map(([, field]) => victim[field]?.[0]).find((entry) => entry) ?? {}

export const workLines: Line<PitEntry>[] = [
  ['岗位', 'ps_person_post'],
  ['区队班组', 'ps_person_dept'],
  ['职务', 'ps_person_duty'],
  ['班次', 'ps_class_code'],
]
