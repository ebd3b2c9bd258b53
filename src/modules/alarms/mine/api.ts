import { path, service } from '@/common/request/service'
import { fileForm, uploading } from '@/common/request/uploading'
import { curveCalls } from '@/components/curve/curveCalls'
import type { PageAnswer } from '@/components/lists/pagedList'
import type { AlarmRecord, Code, DictEntry, Figure } from '@/modules/alarms/shared/records'
import { searchCalls } from '@/modules/alarms/shared/search/searchCalls'
import { hosts } from './module'

const alarmCenter = service(hosts.alarmCenterLocation)
const userCenter = service(hosts.ucMineHost)

/** Narrows a list or a count. A screen sends only the fields that it needs. */
export interface AlarmRecordFilter {
  orgCode?: string
  startDate?: string
  endDate?: string
  startHandleDate?: string
  endHandleDate?: string
  alarmRootCode?: string
  suspectedtestState?: string
  transducerCode?: string[]
  alarmDisposalTypeCode?: string
  handStatusCode?: string
  /** 0 for those that have ended. */
  alarmTypeCode?: number
  alarmHandleBatchNo?: string
  userId?: string
}

export interface UploadedAttachment {
  uploadFileId: string
  attachmentCategoryGroup: string
  attachmentCategoryGroupName: string
  attachmentCategory: string | number
  attachmentCategoryName?: string
}

/** What a user says about one alarm, or about several of one kind at once. */
export interface AlarmDisposal {
  alarmRecordId?: string
  alarmRecordIds?: string[]
  orgCode?: string
  alarmDisposalTypeCode?: string | number
  alarmDisposalTypeName?: string
  alarmReason?: string
  handleMeasure?: string
  alarmHandleEndTime?: string
  situationDesc?: string
  superiorInspectFlag?: string
  businessUploadFiles?: UploadedAttachment[]
  alarmStartTime?: string
  alarmStartBeginTime?: string
  alarmStartEndTime?: string
  /** Only for an alarm without a sensor. */
  handStatusCode?: number
  /** Only for an alarm without a sensor. */
  handStatusName?: string
  /** Only for an alarm without a sensor. */
  content?: string
}

/** The disposal is stored. With a `returnValueType` other than 0 there is also a notice for the user. */
export type DisposalAnswer = { returnValueType?: Code; [text: string]: unknown } | null

export interface AlarmHandleInfo {
  alarmRecordHandleId?: string
  handStatusCode?: Code
  handStatusName?: string | null
  alarmDisposalTypeCode?: Code
  alarmDisposalTypeName?: string | null
  alarmReason?: string | null
  handleMeasure?: string | null
  situationDesc?: string | null
  superiorInspectFlag?: Code
  alarmHandleUserName?: string | null
  alarmHandleTime?: string | null
  supplementNote?: string | null
  /** "1" when several alarms were disposed of together. */
  batchAlarmHandleFlag?: Code
  alarmHandleBatchNo?: string | null
  batchCount?: Figure
  minDate?: string | null
  maxDate?: string | null
  alarmTypeName?: string | null
  transducerName?: string | null
}

export interface StatusCount {
  code: string
  name: string
  count: Figure
  /** The earliest time of an alarm in this state. */
  minTime?: string | null
}

/** A choice that narrows a list. The first one has an empty code and stands for all. */
export interface Chip {
  code: string | null
  name: string
}

export interface Responsible {
  realname?: string | null
  phone?: string | null
}

/** Who was underground when an alarm began. */
export interface PeopleAtStart {
  personNum?: Figure
  leadPerson?: Responsible[] | null
  firebossPerson?: Responsible[] | null
}

export interface FileGroup {
  uploadFileVOS?: { originType?: string | null; viewUrl: string }[] | null
}

export const mineAlarmCenterApi = {
  alarmRecordPage: (filter: AlarmRecordFilter, page: { current: number; size: number }) =>
    alarmCenter.post<PageAnswer<AlarmRecord> | null>(path`/bs-pitmon/alarmRecord/alarmRecordPage`, filter, {
      query: page,
    }),
  viewAlarmRecordTransducer: (filter: AlarmRecordFilter) =>
    alarmCenter.post<Chip[] | null>(path`/bs-pitmon/alarmRecord/viewAlarmRecordTransducer`, filter),
  AlarmRecordPreClass: (filter: AlarmRecordFilter) =>
    alarmCenter.post<Chip[] | null>(path`/bs-pitmon/alarmRecord/viewAlarmRecordPreClass`, filter),
  AlarmRecordRootStatus: (filter: AlarmRecordFilter) =>
    alarmCenter.post<StatusCount[] | null>(path`/bs-pitmon/alarmRecord/viewAlarmRecordRootStatus`, filter),
  /** The day on which a user first disposed of an alarm in this way. */
  AlarmRecordDoneEarliestTime: (query: { userId: string; alarmDisposalTypeCode: string }) =>
    alarmCenter.get<string | null>(path`/bs-pitmon/alarmRecord/getAlarmRecordDoneEarliestTime`, query),
  getAlarmRecordInfo: (id: string, start: string) =>
    alarmCenter.get<AlarmRecord | null>(path`/bs-pitmon/alarmRecord/viewAlarmRecordInfo/${id}/${start}`),
  getViewAlarmRecordHandleInfo: (id: string, start: string) =>
    alarmCenter.get<AlarmHandleInfo | null>(
      path`/bs-pitmon/alarmRecordHandle/viewAlarmRecordHandleInfo/${id}/${start}`,
    ),

  getAlarmRecordHandle: (disposal: AlarmDisposal) =>
    alarmCenter.post<DisposalAnswer>(path`/bs-pitmon/alarmRecordHandle`, disposal),
  getAlarmRecordBatch: (disposal: AlarmDisposal) =>
    alarmCenter.post<DisposalAnswer>(path`/bs-pitmon/alarmRecordHandle/batchAlarmRecordHandleInfo`, disposal),

  /** The kinds of disposal that a sensor allows. */
  getDictCode: (sensor: { transducerCode?: string; transducerTypeCode?: Code }) =>
    alarmCenter.get<DictEntry[] | null>(path`/bs-pitmon/alarmRecord/findAlarmRecordHandleDict`, sensor),
  GET_CURRENT_INFO: (ssAlarmTime: string) =>
    alarmCenter.get<PeopleAtStart | null>(path`/stoneowl-app/psTRealResult/currentInfoByTime`, { ssAlarmTime }),

  getFile: (query: { businessKey: string; attachmentCategoryGroup: string; attachmentCategory: string | number }) =>
    alarmCenter.get<FileGroup[] | null>(
      path`/enterprisee-services/fileOperator/bussinessUploadFile/viewBusinessUploadFile`,
      query,
    ),
  uploadByName: (file: File, name: string) =>
    alarmCenter.post<string>(
      path`/enterprisee-services/fileOperator/uploadByName`,
      fileForm(new File([file], name, { type: file.type }), { name: 'stoneowl-app' }),
      uploading,
    ),

  getEcInfo: (phone: string) =>
    userCenter.get<{ ECAccount?: string; ECBindno?: string } | null>(path`/admin/uc/getEcInfo`, { phone }),

  ...searchCalls(alarmCenter),
  ...curveCalls(alarmCenter),
}
