import { type Ref, type ShallowRef, watch } from 'vue'
import { settings } from '@/common/config/settings'
import { saying } from '@/common/failure'
import { succeeded, unwrap } from '@/common/request/unwrap'
import { type CheckGroup, type CheckItem, isAuto, planItemUtil } from '@/modules/inspection/shared/checkItems'
import type { OnsiteRecord } from '@/modules/inspection/shared/records'
import { slencMineInfoApi } from '../api'
import { slencOnsiteApi } from '../recordApi'
import type { RecordDraft } from './recordDraft'
import type { Attempt } from './useAttempts'

/** The mine's head and address. What the service doesn't know is left out, so that it replaces nothing. */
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

/** What the mine's live data say of its check items, by the id of the item. */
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

/** After another mine was chosen: nothing about the one before may stay in the record. */
function withoutMineData({ form, groups, ...draft }: RecordDraft): RecordDraft {
  const unknown = { address: '', corporationName: '', duty: '', phone: '', principalName: '' }
  const withoutResult = (item: CheckItem) => (isAuto(item) && item.checkResult ? { ...item, checkResult: '' } : item)
  return {
    ...draft,
    form: { ...form, ...unknown },
    groups: groups.map((group) => ({ ...group, selected: group.selected.map(withoutResult) })),
  }
}

/** Fills in what the services know of the mine: who leads it, and what its live data say of the check items. */
export function useMineData(draft: ShallowRef<RecordDraft>, isRestored: Ref<boolean>, attempt: Attempt) {
  const mineCode = () => draft.value.mines[0]?.code
  const items = () => planItemUtil.flatPlanItemList(draft.value.groups)

  /** Items that the inspector has answered since the screen opened. Live data don't change his answer. */
  const answered = new Set<string | number>()
  if (isRestored.value) for (const { id, actuality } of items()) if (actuality) answered.add(id)

  async function loadMineFields() {
    const code = mineCode()
    if (!code) return
    const found = await mineFields(code)
    if (code !== mineCode()) return
    const { form } = draft.value
    draft.value = { ...draft.value, form: { ...form, ...found, duty: form.duty || found.duty } }
  }

  async function loadFindings() {
    const code = mineCode()
    if (!code) return
    const findings = await liveFindings(draft.value.groups, code, answered)
    if (code !== mineCode()) return
    const { groups, edited } = draft.value
    draft.value = {
      ...draft.value,
      groups: planItemUtil.withFindings(groups, findings, answered),
      // An item may have been opened meanwhile. Its editor shows the same result.
      edited: edited && { ...edited, checkResult: findings[edited.id] ?? edited.checkResult },
    }
  }

  function loadAll() {
    attempt(loadMineFields)
    attempt(loadFindings)
  }

  watch(
    mineCode,
    (code, before) => {
      if (before) draft.value = withoutMineData(draft.value)
      if (code) loadAll()
    },
    { immediate: true },
  )
  // The inspector has dropped his draft. What takes its place opens like any other record.
  watch(isRestored, () => {
    answered.clear()
    loadAll()
  })

  return {
    chooseItems(groups: CheckGroup[]) {
      const before = new Set(items().map(({ id }) => id))
      draft.value = { ...draft.value, groups: planItemUtil.withAnswers(groups) }
      const now = new Set(items().map(({ id }) => id))
      for (const id of before) if (!now.has(id)) answered.delete(id)
      if ([...now].some((id) => !before.has(id))) attempt(loadFindings)
    },
    answerItem(item: CheckItem) {
      answered.add(item.id)
      draft.value = { ...draft.value, groups: planItemUtil.replaceItem(draft.value.groups, item) }
    },
  }
}
