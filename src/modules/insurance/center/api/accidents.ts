/*
 * Describes accidents, their casualties and the casualties' stays in the pit, and fetches them
 * from the insurance service. A list row carries a few fields; the detail calls return the same
 * fields and more, found by the row's `uuid`.
 */
import { type Bare, path } from '@/common/request/service'
import type { BarePage } from '@/modules/insurance/shared/answers'
import { type Figure, type Id, type Query, type Text, zov } from './calls'

export interface AccidentRow {
  uuid: Id
  fashengDate?: Text
  shiguMineName?: Text
  accReason?: Text
}

/** A stay in the pit. */
export interface PitEntry {
  ps_mine_entertime?: Text
  ps_mine_outtime?: Text
  ps_person_post?: Text
  ps_person_dept?: Text
  ps_person_duty?: Text
  ps_class_code?: Text
}
/** Where a casualty was on the day of the accident, before and after it. */
export interface Victim {
  name?: Text
  /**
   * `workOf` takes post and shift from the first entry of these three lists, trying them in this
   * order, so each may be null or empty.
   */
  todayDatas?: PitEntry[] | null
  tenDaysBeforeDatas?: PitEntry[] | null
  thirtyDaysAfterDatas?: PitEntry[] | null
}

type AccidentField =
  | 'province'
  | 'city'
  | 'country'
  | 'companyType'
  | 'mineShiguType'
  | 'accGrade'
  | 'siwangRenshu'
  | 'zhongshangRenshu'
  | 'qingshangRenshu'
  | 'victims'
  | 'directLoss'
  | 'remarks'
  | 'claimsState'
  | 'isMonitor'
/**
 * `victims` is a plain figure or text to show, while the casualties' records are in `person`.
 */
export type Accident = AccidentRow & Partial<Record<AccidentField, Figure>> & { person?: Victim[] | null }

export const zovAccidentApi = {
  getAccidentList: (query: Query) => zov.get<Bare<BarePage<AccidentRow> | null>>(path`/zarov-app/dcmShigu/list`, query),
  getAccidentDetail: (uuid: string) =>
    zov.get<Accident | null>(path`/zarov-app/dcmShigu/detail`, { uuid, claimsCode: '' }),
  /** The accident for which a claim is paid. */
  getAccidentInfo: (uuid: string, claimsCode: string) =>
    zov.get<Accident | null>(path`/zarov-app/dcmShigu/shiguInfo`, { uuid, claimsCode }),
}
