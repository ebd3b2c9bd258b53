import { dataOf } from '@/common/request/unwrap'
import { dayOf } from '@/common/utils/days'
import { momentOf } from '@/common/utils/momentOf'
import { useAuthorization } from '@/modules/account/store'
import { type CheckGroup, type CheckItem, planItemUtil, type StoredItem } from '@/modules/inspection/shared/checkItems'
import type { OnsiteRecord } from '@/modules/inspection/shared/records'
import { type Mine, type Officer, slencPlanApi, slencUploadApi } from '../api'
import { needDictionaries } from '../dictionaries'
import { centerInspection } from '../module'
import { slencOnsiteApi } from '../recordApi'

/** Records are made of the check items of the five-person group. */
export const RECORD_DICTIONARY = 'CHECKUP_WRXZJC'

/** A record in its editor: the fields of the form, and what is chosen on other screens. */
export interface RecordDraft {
  form: OnsiteRecord
  mines: Mine[]
  officers: Officer[]
  groups: CheckGroup[]
  /** Stored items that the dictionary no longer has. They are sent back unchanged. */
  unknownItems: StoredItem[]
  /** The item whose editor is open, with what is written there so far. */
  edited?: CheckItem
  /** The mines that a new record was sent for, also with tries that failed. */
  sentMines?: string[]
}

interface Opening {
  id: string
  planId: string
  reEdit: boolean
}

const dictionary = () => centerInspection.getDict(RECORD_DICTIONARY)
/** A list with the record's mine, or an empty one if no mine is chosen yet. */
const minesOf = ({ mineCode, mineName }: { mineCode?: string; mineName?: string }): Mine[] =>
  mineCode ? [{ code: mineCode, name: mineName ?? '' }] : []
const officersOf = (people?: { userId?: string; userName: string }[] | null) =>
  (people ?? []).map(({ userId = '', userName }) => ({ userId, realname: userName }))

function itemsOf(stored?: StoredItem[] | null) {
  const items = stored ?? []
  return {
    groups: planItemUtil.handlePlanItemList(items, dictionary()),
    unknownItems: planItemUtil.itemsUnknownTo(dictionary(), items),
  }
}

async function storedRecord({ id, reEdit }: Opening): Promise<RecordDraft> {
  const load = reEdit ? slencOnsiteApi.detail : slencOnsiteApi.detailBack
  const form = await dataOf(load(id), '获取详情失败')
  return {
    // Without its id the record would be stored a second time, as a new one.
    form: { ...form, id: form.id ?? id },
    mines: minesOf(form),
    officers: officersOf(form.planPersonList),
    ...itemsOf(form.planItemList),
  }
}

/** A record without a scheme: today, by the user himself. */
function freeRecord(): RecordDraft {
  const { id = '', realname = '', deptId, deptName } = useAuthorization().userInfo.userDTO ?? {}
  const today = dayOf(Date.now())
  const form: OnsiteRecord = {
    startDate: `${today} 00:00:00`,
    endDate: `${today} 23:59:59`,
    checkOrgId: deptId,
    checkOrgName: deptName,
    recorderId: id,
    recorderName: realname,
  }
  return { form, mines: [], officers: [{ userId: id, realname }], groups: [], unknownItems: [] }
}

async function recordOfScheme(planId: string): Promise<RecordDraft> {
  const scheme = await dataOf(slencPlanApi.projectDetail(planId), '获取检查计划详情失败')
  const { startDate, endDate, checkOrgId, checkOrgName, remark, createUserName } = scheme
  const { form } = freeRecord()
  return {
    form: { ...form, planId, startDate, endDate, checkOrgId, checkOrgName, remark, createUserName },
    mines: minesOf(scheme),
    officers: officersOf(scheme.slenCheckUpProjectPersonList),
    ...itemsOf(scheme.slenCheckUpProjectItemList),
    // Items of a scheme have no findings yet, so those that can't be shown are left out.
    unknownItems: [],
  }
}

/** Opens a stored record, or begins a new one. */
export async function loadRecordDraft(opening: Opening): Promise<RecordDraft> {
  await needDictionaries('CHECK_DATA')
  if (opening.id) return storedRecord(opening)
  return opening.planId ? recordOfScheme(opening.planId) : freeRecord()
}

export const uploadPhoto = (file: File) => dataOf(slencUploadApi.batchUpload(file), '上传失败')

/** Why the record can't be stored yet. Empty if it can. As a writ it also needs an answer to every item. */
export function problemOf({ form, officers, groups }: RecordDraft, asWrit: boolean) {
  const [start, end] = [form.startDate ?? '', form.endDate ?? '']
  if (start === end) return '开始时间与结束时间不能相同'
  if (momentOf(start) > new Date()) return '开始时间应在当前时间之前'
  if (momentOf(end) < momentOf(start)) return '开始时间应在结束时间之前'
  if (officers.length < 2) return '请选行政执法人员并且至少选择2个行政执法人员'
  const isOpen = planItemUtil.flatPlanItemList(groups).some(({ actuality }) => !actuality)
  return asWrit && isOpen ? '有检查项未编辑隐患,请添加' : ''
}

const NO_FILES = JSON.stringify('')

/** The record as the service takes it. */
export function recordOf({ form, mines, officers, groups, unknownItems }: RecordDraft) {
  const [mine] = mines
  return {
    ...form,
    ...(mine && { mineCode: mine.code, mineName: mine.name }),
    planPersonList: officers.map(({ userId, realname }) => ({ userId, userName: realname })),
    planItemList: [
      ...planItemUtil.flatPlanItemList(groups).map((item) => ({
        groupId: String(item.value),
        itemContent: item.label,
        actuality: item.actuality,
        checkResult: item.checkResult,
        slenCheckUpOnsiteItems: (item.slenCheckUpOnsiteItems ?? []).map((danger) => ({
          ...danger,
          itemFile: danger.itemFile || NO_FILES,
        })),
      })),
      ...unknownItems,
    ],
  }
}
