import { type ShallowRef, watch } from 'vue'
import { dataOf, unwrap } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { isUnsent, sendFiles } from '@/components/form/outbox'
import type { useUnsaved } from '@/components/form/unsaved'
import { readPage } from '@/components/lists/pagedList'
import { type CheckGroup, type HiddenDanger, planItemUtil } from '@/modules/inspection/shared/checkItems'
import { filesOf } from '@/modules/inspection/shared/records'
import { ALL_ROWS } from '../api'
import { slencOnsiteApi } from '../recordApi'
import { sentMinesOf } from '../sentMines'
import { type RecordDraft, recordOf, uploadPhoto } from './recordDraft'
import type { Attempt } from './useAttempts'

/** Uploads the photos that are not stored yet, and returns the items with them. */
async function withSentPhotos(groups: CheckGroup[]) {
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

const NOT_STORED = '保存失败'

/** Replaces the record with this `id`, or stores a new one. Returns its id. */
const saveRecord = (draft: RecordDraft, id = draft.form.id) =>
  unwrap(slencOnsiteApi.save({ ...recordOf(draft), id }), NOT_STORED)

/**
 * The stored records with the same number. One is an earlier version of this record if it is by the same inspector, of
 * a mine that this one was sent for, and not a writ yet.
 */
async function storedUnderNumber({ form, sentMines = [] }: RecordDraft) {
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

/** Gives a new record its number, and returns what stores the record with its photos. */
export function useStoring(
  draft: ShallowRef<RecordDraft>,
  { isRestored, once }: Pick<ReturnType<typeof useUnsaved>, 'isRestored' | 'once'>,
  attempt: Attempt,
) {
  async function takeNumber() {
    const onsiteCode = await dataOf(slencOnsiteApi.getCode(draft.value.form.planId), '获取编号失败')
    draft.value = { ...draft.value, form: { ...draft.value.form, onsiteCode } }
  }
  function needNumber() {
    if (!draft.value.form.id && !draft.value.form.onsiteCode) attempt(takeNumber)
  }
  needNumber()
  // The inspector has dropped his draft, and its number with it.
  watch(isRestored, needNumber)

  /** The upload may take longer than taps are held back. If an item was answered meanwhile, its photos are sent too. */
  async function sendPhotos() {
    const { groups } = draft.value
    const sent = await withSentPhotos(groups)
    if (groups === draft.value.groups) draft.value = { ...draft.value, groups: sent }
    else await sendPhotos()
  }

  async function changeNumber() {
    await takeNumber()
    toast.note(`原文书编号已被使用，现为${draft.value.form.onsiteCode}`)
  }

  function storeNew() {
    draft.value = { ...draft.value, sentMines: sentMinesOf(draft.value) }
    const hasNumber = Boolean(draft.value.form.onsiteCode)
    let there: Awaited<ReturnType<typeof storedUnderNumber>> = []
    return once<string>({
      // The number of a restored record may belong to another one by now.
      hasOwnKey: hasNumber && !isRestored.value,
      async look() {
        there = await storedUnderNumber(draft.value)
        return there.filter(({ isVersion }) => isVersion).map(({ id }) => id)
      },
      async send(stored) {
        if (hasNumber && there.some(({ id }) => id !== stored)) await changeNumber()
        return saveRecord(draft.value, stored)
      },
    })
  }

  return async () => {
    await sendPhotos()
    return draft.value.form.id ? saveRecord(draft.value) : storeNew()
  }
}
