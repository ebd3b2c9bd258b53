import { path, service } from '@/common/request/service'
import { uploading } from '@/common/request/uploading'
import { curveCalls } from '@/components/curve/curveCalls'
import type { PageAnswer } from '@/components/lists/pagedList'
import type { AlarmRecord, Code, DictEntry, DictTree, Figure } from '@/modules/alarms/shared/records'
import { hosts } from './module'

const alarmCenter = service(hosts.alarmCenterLocation)
const userCenter = service(hosts.ucMineHost)

/** What narrows a list or a count; a screen sends only what it needs. */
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

/** What is said of one alarm, or of several of one kind at once. */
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
  /** What is said of an alarm that no sensor has told. */
  handStatusCode?: number
  handStatusName?: string
  content?: string
}

/** `returnValueType` 0 or none: it is stored. Anything else comes with a notice for the user. */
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
  /** "1" when others went with it. */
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

/** What a list can be narrowed to; the first, with an empty code, stands for all. */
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
  /** The sensors' types, class by class. */
  findTreeInitDict: () =>
    alarmCenter.get<DictTree[] | null>(path`/enterprisee-services/dict/initDict/findTreeInitDict`, {
      parentDictCode: 'TRANSDUCER_TYPE',
    }),
  getInitDictByCode: (dictCode: 'ALARM_PREDICTION_CATEGORY' | 'ALARM_HANDLE_OPERATE') =>
    alarmCenter.get<DictEntry[] | null>(path`/enterprisee-services/dict/initDict/getInitDictByCode`, { dictCode }),
  GET_CURRENT_INFO: (ssAlarmTime: string) =>
    alarmCenter.get<PeopleAtStart | null>(path`/stoneowl-app/psTRealResult/currentInfoByTime`, { ssAlarmTime }),

  getFile: (query: { businessKey: string; attachmentCategoryGroup: string; attachmentCategory: string | number }) =>
    alarmCenter.get<FileGroup[] | null>(
      path`/enterprisee-services/fileOperator/bussinessUploadFile/viewBusinessUploadFile`,
      query,
    ),
  uploadByName(file: Blob, name: string) {
    const form = new FormData()
    form.append('file', file, name)
    form.append('name', 'stoneowl-app')
    return alarmCenter.post<string>(path`/enterprisee-services/fileOperator/uploadByName`, form, uploading)
  },

  getEcInfo: (phone: string) =>
    userCenter.get<{ ECAccount?: string; ECBindno?: string } | null>(path`/admin/uc/getEcInfo`, { phone }),

  ...curveCalls(alarmCenter),
}
