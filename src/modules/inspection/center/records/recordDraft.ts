import { settings } from '@/common/config/settings'
import { dataOf, unwrap } from '@/common/request/unwrap'
import { dayOf } from '@/common/utils/days'
import { momentOf } from '@/common/utils/momentOf'
import { isUnsent, sendFiles } from '@/components/form/outbox'
import { useAuthorization } from '@/modules/account/store'
import {
  type CheckGroup,
  type HiddenDanger,
  isAuto,
  planItemUtil,
  type StoredItem,
} from '@/modules/inspection/shared/checkItems'
import { filesOf, type OnsiteRecord } from '@/modules/inspection/shared/records'
import { type Mine, type Officer, slencMineInfoApi, slencPlanApi, slencUploadApi } from '../api'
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
}

interface Opening {
  id: string
  planId: string
  reEdit: boolean
}

const dictionary = () => centerInspection.getDict(RECORD_DICTIONARY)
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
    form,
    mines: form.mineCode ? [{ code: form.mineCode, name: form.mineName ?? '' }] : [],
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
    form: { ...form, planId: scheme.id, startDate, endDate, checkOrgId, checkOrgName, remark, createUserName },
    mines: [{ code: scheme.mineCode, name: scheme.mineName }],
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
  if (opening.planId) return recordOfScheme(opening.planId)
  // Only here does the inspector choose the mine.
  await needDictionaries('ORG_DATA')
  return freeRecord()
}

/** What the record says of its mine's head and address; nothing for a mine that the service has no words on. */
export async function mineFields(mineCode: string): Promise<Partial<OnsiteRecord>> {
  const mine = await unwrap(slencMineInfoApi.info(mineCode), '获取煤矿基本信息失败')
  if (!mine) return {}
  return {
    address: mine.csMineAddr,
    corporationName: mine.csLegalName,
    duty: mine.csMainChargePost || '矿长',
    phone: mine.csLegalTel,
    principalName: mine.csLegalName,
  }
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
  const { data: answer } = await slencOnsiteApi.loadRealTimeProblem(query).catch((cause) => {
    throw new Error('加载信息失败', { cause })
  })
  const found = answer.code === 200 ? (answer.data ?? []) : []
  return Object.fromEntries(found.map(({ id, question }) => [id, question]))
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
  if (form.startDate === form.endDate) return '开始时间与结束时间不能相同'
  if (momentOf(form.startDate) > new Date()) return '开始时间应在当前时间之前'
  if (momentOf(form.endDate) < momentOf(form.startDate)) return '开始时间应在结束时间之前'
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
