import { listOf } from '@/common/request/unwrap'
import { type AlarmHandleInfo, mineAlarmCenterApi } from '../api'
import type { AttachmentLists } from '../store'

/** The code of what was added to a disposal later. */
const LATER = 4

async function filesOf(businessKey: string, attachmentCategory: string | number) {
  const query = { businessKey, attachmentCategoryGroup: 'ALARM_HANDLE_OPERATE', attachmentCategory }
  const [group] = await listOf(mineAlarmCenterApi.getFile(query), '处理失败')
  const of = (kind: string) =>
    (group?.uploadFileVOS ?? []).filter(({ originType }) => originType === kind).map(({ viewUrl }) => viewUrl)
  return { photos: of('png'), notes: of('wav') }
}

export const noFiles: AttachmentLists = { photos: [], notes: [], laterPhotos: [], laterNotes: [] }

/** The photos and voice notes of a disposal. An alarm that still waits has none. */
export async function loadFiles({ alarmRecordHandleId, alarmDisposalTypeCode }: AlarmHandleInfo) {
  if (!alarmRecordHandleId) return noFiles
  const [own, later] = await Promise.all([
    filesOf(alarmRecordHandleId, alarmDisposalTypeCode ?? ''),
    filesOf(alarmRecordHandleId, LATER),
  ])
  return { ...own, laterPhotos: later.photos, laterNotes: later.notes }
}
