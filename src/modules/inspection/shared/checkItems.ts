import type { DictItem } from '@/common/utils/dictUtil'
import { textOf } from '@/common/utils/textOf'

/** A hidden danger found at a check item. All its values are text. */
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
  id?: string | number
  groupId?: string
  itemContent?: string
  actuality?: string
  checkResult?: string
  slenCheckUpOnsiteItems?: Partial<Record<keyof HiddenDanger, unknown>>[]
}

export type CheckItem = DictItem & {
  /** Says which live data of the mine belong to the item. */
  specialTag?: string
  /** "1" there is a hidden danger, "0" there is none, empty while nobody has decided. */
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

const keyOf = ({ groupId, id }: StoredItem) => String(groupId || id || '')

export const dangerOf = (
  groupId: string,
  danger: NonNullable<StoredItem['slenCheckUpOnsiteItems']>[number] = {},
): HiddenDanger => ({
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

function answered(item: CheckItem, stored: StoredItem = {}): CheckItem {
  const id = String(item.id)
  const dangers = stored.slenCheckUpOnsiteItems?.length ? stored.slenCheckUpOnsiteItems : [{}]
  return {
    ...item,
    actuality: textOf(stored.actuality),
    checkResult: textOf(stored.checkResult),
    slenCheckUpOnsiteItems: dangers.map((danger) => dangerOf(id, danger)),
  }
}

/** The result of these items comes from the mine's own data. */
export const isAuto = ({ id }: { id: string | number }) => String(id).endsWith('AUTO')

/** An item that is in two groups counts in the later one. */
const indexOf = (groups: DictItem[]) =>
  new Map(groups.flatMap((group) => (group.children ?? []).map((item) => [String(item.id), { group, item }] as const)))

/** The services keep check items as one flat list; the screens show them by the groups of the dictionary. */
export const planItemUtil = {
  flatPlanItemList: (groups: CheckGroup[]) => groups.flatMap(({ selected }) => selected),

  renderValueToDictStyleData(ids: string[], groups: DictItem[]): CheckGroup[] {
    const known = indexOf(groups)
    // A plain object lists whole numbers in rising order, so the groups come out in the order of their numbers.
    const found: Record<string, CheckGroup> = {}
    for (const id of ids) {
      const { group, item } = known.get(String(id)) ?? {}
      if (!group || !item) continue
      found[group.id] ??= { value: group.value, label: group.label, selected: [] }
      found[group.id]?.selected.push(item)
    }
    return Object.values(found)
  },

  /** Stored items that the dictionary no longer has. They can't be shown, and must be sent back unchanged. */
  itemsUnknownTo<Item extends StoredItem>(groups: DictItem[], items: Item[]) {
    const known = indexOf(groups)
    return items.filter((item) => !known.has(keyOf(item)))
  },

  /** The dictionary, with one more group for the items that it lacks. So a reader sees all items of a record. */
  withUnknown(groups: DictItem[], items: StoredItem[]): DictItem[] {
    const choice = (id: string, label: string): DictItem => ({ id, value: id, text: label, label })
    const unknown = planItemUtil.itemsUnknownTo(groups, items)
    if (!unknown.length) return groups
    const children = unknown.map((item) => choice(keyOf(item), item.itemContent ?? '检查项'))
    return [...groups, { ...choice('unknown', '其他'), children }]
  },

  /** The items of a record with their answers. Each has at least one danger, which may be blank. */
  handlePlanItemList(items: StoredItem[], groups: DictItem[]): CheckGroup[] {
    const stored = new Map(items.map((item) => [keyOf(item), item]))
    return planItemUtil.renderValueToDictStyleData([...stored.keys()], groups).map((group) => ({
      ...group,
      selected: group.selected.map((item) => answered(item, stored.get(String(item.id)))),
    }))
  },

  /** The chosen items, each with room for an answer. Those that have answers already keep them. */
  withAnswers: (groups: CheckGroup[]) =>
    groups.map((group) => ({ ...group, selected: group.selected.map((item) => answered(item, item)) })),

  /** Puts the results from the mine's own data into its items. Their answers are cleared, except those in `decided`. */
  withFindings: (groups: CheckGroup[], findings: Record<string, string>, decided: ReadonlySet<string | number>) =>
    groups.map((group) => ({
      ...group,
      selected: group.selected.map((item) => {
        const checkResult = findings[item.id]
        if (checkResult === undefined) return item
        return { ...item, checkResult, actuality: decided.has(item.id) ? item.actuality : '' }
      }),
    })),

  replaceItem: (groups: CheckGroup[], edited: CheckItem) =>
    groups.map((group) => ({
      ...group,
      selected: group.selected.map((item) => (item.id === edited.id ? edited : item)),
    })),
}
