/*
 * Types the requests for inspection records, the writs made from them, re-examinations and lists
 * of documents. Each call names a path and its parameters and hands on the request, and the caller
 * decides what counts as success, for instance through listOf in livePanels. Four calls for a
 * mine's live data go through `live`, which adds the ticket, while loadRealTimeProblem gets its
 * ticket from the caller. A record is saved first and submitted by its id, and a writ is prepared
 * from a record before it is sent.
 */
import { type Bare, path } from '@/common/request/service'
import type { SortedDangers, StoredOpinion } from '@/modules/inspection/shared/buckets'
import type { OnsiteRecord, StoredWrit } from '@/modules/inspection/shared/records'
import { type Page, type PageOf, sharedCalls, slenc } from './api'

export interface RecordRow {
  id: string
  onsiteCode: string
  status: number
  startDate: string
  mineName: string
  members: string
}

/** A decision or an order. All that the service sends of it is sent back, whether the app knows it or not. */
export interface Writ extends StoredWrit {
  /**
   * 1 is a decision and 2 an order, going by the keys under which the tests read
   * writKindsOfRecord.
   */
  handType?: number
  status?: number
  /**
   * Derived from the legalList of the service: one entry with accidentId '2' gives '2'.
   */
  legal?: string
  /**
   * writOf leaves this out of what it sends, unlike the unknown fields that go back.
   */
  legalListName?: unknown
  /**
   * The two parts of reviewOrg, which the service holds as one text with a comma between them. '甲'
   * and '' are sent as '甲,'.
   */
  reviewOrg1?: string
  reviewOrg2?: string
  reexamineName?: string
}

/** The services of live data take a ticket instead of the access token. It may be missing. */
const live = <Answer>(to: ReturnType<typeof path>, query: object) =>
  slenc.get<Answer>(to, { ...query, ticket: localStorage.getItem('KEY_TOKEN') ?? undefined }, { anon: true })

export const slencOnsiteApi = {
  recordList: (page: Page) =>
    slenc.get<PageOf<RecordRow>>(path`/vx-slen-c/slenCheckUpOnsite/slenCheckUpOnsitePage`, page),
  detail: sharedCalls.record,
  /** A saved record as its editor wants it. */
  detailBack: (id: string) => slenc.get<OnsiteRecord>(path`/vx-slen-c/slenCheckUpOnsite/getEditCheckUpOnsite/${id}`),
  save: (record: object) => slenc.post<string>(path`/vx-slen-c/slenCheckUpOnsite/addSlenCheckUpOnsite`, record),
  // Sends the id alone, so changes on the screen have to go through save before this call.
  submit: (id: string) => slenc.get<string>(path`/vx-slen-c/slenCheckUpOnsite/submiteSlenCheckUpOnsite`, { id }),
  delete: (id: string) => slenc.delete(path`/vx-slen-c/slenCheckUpOnsite/${id}`),
  /** Deletes the writs that were made from a record, so that it can be edited again. */
  delAddEdSlenCheckUpOnsite: (id: string) =>
    slenc.get(path`/vx-slen-c/slenCheckUpOnsite/delAddEdSlenCheckUpOnsite`, { id }),

  /** The number of the next record. */
  getCode: (id?: string) => slenc.get<string>(path`/vx-slen-c/slenHandlingDecision/getHandCode`, { type: 4, id }),
  // The path is addSlenHandDec, from which prepareWrit takes the beginnings of a new writ. A
  // stored writ is read through another path, which the tests answer as getSlenHdById.
  getSlenHdById: (query: { id: string; handType: number }) =>
    slenc.get<Writ>(path`/vx-slen-c/slenHandlingDecision/addSlenHandDec`, query),
  reexamineInfo: sharedCalls.writ,
  addSlenOnsiteHandlingDecision: (writ: Writ) =>
    slenc.post<string>(path`/vx-slen-c/slenHandlingDecision/addSlenOnsiteHandlingDecision`, writ),
  submitSlenOnsite: (writ: Writ) => slenc.post<string>(path`/vx-slen-c/slenHandlingDecision/submitSlenOnsite`, writ),

  // itemIds is one text with commas: the items 12 and 15 are asked for as "12,15".
  loadRealTimeProblem: (query: { itemIds: string; mineCode: string; ticket: string }) =>
    slenc.get<{ id: string; question?: string }[]>(path`/Syn/SLENApi/LoadSlenItemQctualityList`, query),
  // Asks for page 1 with 10 rows, and nothing here asks for a second page.
  loadCheckItemDetailMineLeader: (mineCode: string) =>
    live<MineLeader[]>(path`/Syn/SLENApi/LoadLeaderInfoLst`, { mineCode, page: 1, rows: 10 }),
  loadCheckItemDetailAlarm: (mineCode: string, checkDate: string) =>
    live<MineAlarm[]>(path`/Syn/SLENApi/LoadHistoryAlarms`, { mineCode, checkDate, page: 0, rows: 0 }),
  // The list comes bare, without a code around it, so the caller has to check that the answer is
  // an array.
  loadCheckItemDetailSupervisorLeader: (mineCode: string, checkDate: string) =>
    live<Bare<Shift[]>>(path`/Syn/SLENApi/LoadNoLeaderListHis`, { mineCode, checkDate }),
  loadCheckItemDetailSpecialWorker: (mineCode: string) =>
    live<SpecialWorker[]>(path`/Syn/SLENApi/LoadRealSpecexpLst`, { mineCode, page: 1, rows: 10 }),
}

/**
 * ps_person_dutyname and ps_person_dutydate are the name and the day of a certificate, shown
 * together. The post is in ps_person_duty.
 */
export interface MineLeader {
  ps_person_duty: string
  ps_person_name: string
  ps_person_sex: string
  ps_person_edu: string
  ps_work_place: string
  ps_person_dutyname: string
  ps_person_dutydate: string
}

/**
 * The value may be text, so it needs converting before any calculation. The duration is shown in
 * seconds.
 */
export interface MineAlarm {
  ss_transducer_type_name: string
  ss_alarm_stime: string
  ss_transducer_value: number | string
  ss_transducer_point: string
  ss_alarm_duration: number
}

export interface Shift {
  enter_date: string
  ss_class_name: string
  /**
   * May also come as the text 'false', which a plain truth test would take for yes. Read it with
   * isTrue.
   */
  is_exist_leader: boolean
  HisLeaderInMineList?: {
    ps_person_name: string
    ps_person_post: string
    ps_person_card: string
    ps_mine_entertime: string
    ps_mine_outtime: string
    ps_enter_duration: string
  }[]
}

export interface SpecialWorker {
  ps_person_name: string
  ps_person_post: string
  ps_person_dept: string
  ps_person_card: string
  ps_person_duty: string
  ps_person_dutyname: string
  /** "2026/3/4" */
  ps_person_dutydateStr?: string
}

export interface OrderRow {
  id: string
  handCode: string
  createTime: string | number
  mineName: string
  nameList: string
}

/** A new opinion also has the dangers that are not decided yet. */
export interface Opinion extends StoredOpinion, SortedDangers {
  id?: string
  canBuildReexaminie?: boolean
  reexaminieAllDtos?: { reexamineId: string; reexamineCode: string }[]
}

/**
 * A re-examination begins with addSlenReexamineInfo, which only reads a first opinion for a
 * decision, and ends with submit, which posts the whole opinion.
 */
export const slencReexamineApi = {
  list: (page: Page & { type: boolean }) =>
    slenc.get<PageOf<OrderRow>>(path`/vx-slen-c/slenReexamineInfo/getApprovalReexaminie`, page),
  addSlenReexamineInfo: (decisionId: string) =>
    slenc.get<Opinion>(path`/vx-slen-c/slenReexamineInfo/getInitReexaminie`, { decisionId }),
  completeInfo: (handlingId: string) =>
    slenc.get<Opinion>(path`/vx-slen-c/slenReexamineInfo/getReexaminieCompleteInfo`, { handlingId }),
  detail: sharedCalls.opinion,
  submit: (opinion: Opinion) => slenc.post<string>(path`/vx-slen-c/slenReexamineInfo/submitSlenReexamineInfo`, opinion),
  personSubmit: (acceptance: object) => slenc.post(path`/vx-slen-c/slenReexamineRecord/confirmAccident`, acceptance),
  hiddenDetail: (id: string) =>
    slenc.get<{
      /**
       * Both parts may be missing, so a reader needs a fallback for each.
       */
      items?: { rectifyContent: string; rectifyMeasure: string; accomplishTime: string; accomplisherName: string }[]
      rectifyInfo?: { rectifyCharger?: string }
    }>(path`/vx-slen-c/slenReexamineInfo/getRectifyReportByID`, { id }),
}

export interface WritRow {
  id: string
  writType: string
  writCode: string
  mineName: string
  createTime: string | number
  status?: number | string
}

export interface RecordWrits {
  id: string
  onsiteCode: string
  mineName: string
  startDate: string
  nameList: string
  decisionId?: string
  /**
   * Null as well as missing has to be expected, since a record can be begun without a plan.
   */
  checkUpPlan?: { id: string; projectCode: string } | null
  writVoList: { id: string; writType: string; writCode: string; confirmStatus?: string }[]
  hasZL?: boolean
  hasXC?: boolean
  hasFC?: boolean
}

export const slencDocumentApi = {
  loadDocumentList: (search: Page & { writType: string[]; orgId: string }) =>
    slenc.post<PageOf<WritRow>>(path`/vx-slen-c/slenCheckUpOnsite/getWritPage`, search),
  // The rows have no status, unlike those of recordList, and carry reexamineed instead.
  loadManageList: (search: Page & { mineCode: string }) =>
    slenc.get<PageOf<Omit<RecordRow, 'status'> & { reexamineed: string }>>(
      path`/vx-slen-c/slenCheckUpOnsite/getOnsiteBookPage`,
      search,
    ),
  detail: (onsiteId: string) =>
    slenc.get<RecordWrits>(path`/vx-slen-c/slenCheckUpOnsite/getBooksByOnsite`, { onsiteId }),
}
