import type { DictItem } from '@/common/utils/dictUtil'

/** A hidden danger found at a check item, as text throughout. */
export interface HiddenDanger {
  groupId: string
  question: string
  hiddenTrouble: string
  itemFile: string
  questionSite: string
  itemType: string
  itemDomain: string
  discovererId: string
  discovererName: string
}

/** A check item as the service keeps it with a plan, a scheme or a record. */
export interface StoredItem {
  id?: string
  groupId?: string
  actuality?: string
  checkResult?: string
  slenCheckUpOnsiteItems?: Partial<Record<keyof HiddenDanger, unknown>>[]
}

export type CheckItem = DictItem & {
  actuality?: string
  checkResult?: string
  slenCheckUpOnsiteItems?: HiddenDanger[]
}

/** The chosen items of one group of the dictionary. */
export interface CheckGroup {
  value: string | number
  label: string
  selected: CheckItem[]
}

const keyOf = ({ groupId, id }: StoredItem) => groupId || id || ''

const textOf = (value: unknown) => (value === undefined || value === null ? '' : String(value))

const dangerOf = (groupId: string, danger: NonNullable<StoredItem['slenCheckUpOnsiteItems']>[number] = {}) => ({
  groupId,
  question: textOf(danger.question),
  hiddenTrouble: textOf(danger.hiddenTrouble),
  itemFile: textOf(danger.itemFile),
  questionSite: textOf(danger.questionSite),
  itemType: textOf(danger.itemType),
  itemDomain: textOf(danger.itemDomain),
  discovererId: textOf(danger.discovererId),
  discovererName: textOf(danger.discovererName),
})

/** An item that stands in two groups belongs to the later one. */
const indexOf = (groups: DictItem[]) =>
  new Map(groups.flatMap((group) => (group.children ?? []).map((item) => [String(item.id), { group, item }] as const)))

/** The services keep check items as one flat list; the screens show them by the groups of the dictionary. */
export const planItemUtil = {
  flatPlanItemList: (groups: CheckGroup[]) => groups.flatMap(({ selected }) => selected),

  renderValueToDictStyleData(ids: string[], groups: DictItem[]): CheckGroup[] {
    const known = indexOf(groups)
    // A record lists whole numbers first and in their order, which is how groups are numbered.
    const found: Record<string, CheckGroup> = {}
    for (const id of ids) {
      const { group, item } = known.get(id) ?? {}
      if (!group || !item) continue
      found[group.id] ??= { value: group.value, label: group.label, selected: [] }
      found[group.id]?.selected.push(item)
    }
    return Object.values(found)
  },

  /** What the dictionary no longer knows can't be shown, and has to go back to the service unchanged. */
  itemsUnknownTo<Item extends StoredItem>(groups: DictItem[], items: Item[]) {
    const known = indexOf(groups)
    return items.filter((item) => !known.has(keyOf(item)))
  },

  /** The items of a record with their answers and dangers; what the mine's own data say goes before what was stored. */
  handlePlanItemList(
    items: StoredItem[],
    findings: Record<string, { checkResult: string }>,
    groups: DictItem[],
  ): CheckGroup[] {
    const stored = new Map(items.map((item) => [keyOf(item), item]))
    const answered = (item: DictItem): CheckItem => {
      const id = String(item.id)
      const { actuality, checkResult, slenCheckUpOnsiteItems: dangers = [] } = stored.get(id) ?? {}
      const live = findings[id]
      return {
        ...item,
        actuality: live ? '' : textOf(actuality),
        checkResult: textOf(live ? live.checkResult : checkResult),
        slenCheckUpOnsiteItems: dangers.length ? dangers.map((danger) => dangerOf(id, danger)) : [dangerOf(id)],
      }
    }
    return planItemUtil
      .renderValueToDictStyleData([...stored.keys()], groups)
      .map((group) => ({ ...group, selected: group.selected.map(answered) }))
  },
}
