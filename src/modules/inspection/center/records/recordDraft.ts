import { settings } from '@/common/config/settings'
import { saying } from '@/common/failure'
import { dataOf, succeeded, unwrap } from '@/common/request/unwrap'
import { dayOf } from '@/common/utils/days'
import { momentOf } from '@/common/utils/momentOf'
import { isUnsent, sendFiles } from '@/components/form/outbox'
import { readPage } from '@/components/lists/pagedList'
import { useAuthorization } from '@/modules/account/store'
import {
  type CheckGroup,
  type CheckItem,
  type HiddenDanger,
  isAuto,
  planItemUtil,
  type StoredItem,
} from '@/modules/inspection/shared/checkItems'
import { filesOf, type OnsiteRecord } from '@/modules/inspection/shared/records'
import { ALL_ROWS, type Mine, type Officer, slencMineInfoApi, slencPlanApi, slencUploadApi } from '../api'
import { needDictionaries } from '../dictionaries'
import { centerInspection } from '../module'
import { slencOnsiteApi } from '../recordApi'

/** Records are made of the check items of the five-person group. */
export const RECORD_DICTIONARY = 'CHECKUP_WRXZJC'

/** A record as the editor holds it: the form, and beside it what the pickers choose. */
export interface RecordDraft {
  form: OnsiteRecord
  mines: Mine[]
  officers: Officer[]
  groups: CheckGroup[]
  /** Stored items that the dictionary no longer names; they go back as they came. */
  unknownItems: StoredItem[]
  /** The item whose editor is open, as it is being written there. */
  edited?: CheckItem
  /** The mines for which a new record went out. */
  sentMines?: string[]
}

interface Opening {
  id: string
  planId: string
  reEdit: boolean
}

const dictionary = () => centerInspection.getDict(RECORD_DICTIONARY)
/** A record is made in one mine, or in none as yet. */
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
    // Without its id it would be stored a second time, as a new one.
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
    // Only a stored record has findings to keep at items that can't be shown.
    unknownItems: [],
  }
}

/** Opens a stored record, or begins a new one. */
export async function loadRecordDraft(opening: Opening): Promise<RecordDraft> {
  await needDictionaries('CHECK_DATA')
  if (opening.id) return storedRecord(opening)
  return opening.planId ? recordOfScheme(opening.planId) : freeRecord()
}

/** What the record says of its mine's head and address; only what the service has words for. */
export async function mineFields(mineCode: string): Promise<Partial<OnsiteRecord>> {
  const mine = await unwrap(slencMineInfoApi.info(mineCode), '获取煤矿基本信息失败')
  if (!mine) return {}
  const fields: Partial<OnsiteRecord> = {
    address: mine.csMineAddr,
    corporationName: mine.csLegalName,
    duty: mine.csMainChargePost || '矿长',
    phone: mine.csLegalTel,
    principalName: mine.csLegalName,
  }
  return Object.fromEntries(Object.entries(fields).filter(([, words]) => words))
}

/** What the mine's live data say of its own items, by item. */
export async function liveFindings(groups: CheckGroup[], mineCode: string, answered: ReadonlySet<string | number>) {
  const wanted = planItemUtil
    .flatPlanItemList(groups)
    .filter((item) => isAuto(item) && !answered.has(item.id))
    .filter(({ slenCheckUpOnsiteItems: dangers = [] }) =>
      dangers.some(({ question, hiddenTrouble }) => !question && !hiddenTrouble),
    )
  if (!wanted.length) return {}
  const itemIds = wanted.map(({ id }) => id).join(',')
  const query = { itemIds, mineCode, ticket: settings.liveDataTicket }
  const { data: answer } = await slencOnsiteApi.loadRealTimeProblem(query).catch(saying('加载信息失败'))
  const found = succeeded(answer, 200) ? (answer.data ?? []) : []
  return Object.fromEntries(found.map(({ id, question }) => [id, question ?? '']))
}

export const uploadPhoto = (file: File) => dataOf(slencUploadApi.batchUpload(file), '上传失败')

/** The items with all their photos stored, which may have waited for a network. */
export async function withSentPhotos(groups: CheckGroup[]) {
  let sent = groups
  for (const item of planItemUtil.flatPlanItemList(groups)) {
    const dangers: HiddenDanger[] = []
    for (const danger of item.slenCheckUpOnsiteItems ?? []) {
      const files = filesOf(danger.itemFile)
      const itemFile = files.some(isUnsent) ? JSON.stringify(await sendFiles(files, uploadPhoto)) : danger.itemFile
      dangers.push({ ...danger, itemFile })
    }
    sent = planItemUtil.replaceItem(sent, { ...item, slenCheckUpOnsiteItems: dangers })
  }
  return sent
}

/** What keeps the record from being stored; as a writ it also needs an answer to every item. */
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

const NOT_STORED = '保存失败'

/** Answers the id under which the record is stored: an earlier version's, if there is one. */
export const saveRecord = (draft: RecordDraft, id = draft.form.id) =>
  unwrap(slencOnsiteApi.save({ ...recordOf(draft), id }), NOT_STORED)

/**
 * What is stored under the record's number, and whether it is an earlier version: by the same inspector, of a mine for which
 * it went out, and not yet a writ.
 */
export async function storedUnderNumber({ form, sentMines = [] }: RecordDraft) {
  const { rows } = await readPage(slencOnsiteApi.recordList(ALL_ROWS), NOT_STORED)
  const found = rows.filter(({ onsiteCode }) => (onsiteCode ?? '') === (form.onsiteCode ?? ''))
  return Promise.all(
    found.map(async ({ id, status }) => {
      const { recorderId, mineCode } = await dataOf(slencOnsiteApi.detail(id), NOT_STORED)
      const isHis = String(recorderId) === String(form.recorderId) && sentMines.includes(mineCode ?? '')
      return { id, isVersion: isHis && String(status) === '0' }
    }),
  )
}
