/*
 * Builds the option lists of the inspection screens. Each loader reads one source and turns its
 * rows into items through `checkNodes` or `named`. `loadDictionaries` runs them all side by side
 * for one owner, and `lostDictionaries` gets the lists in `needed` by name.
 */
import { type DictLoader, dictLoader } from '@/common/config/dictionary'
import { lostDictionaries, readDictionary } from '@/common/request/readDictionary'
import { bareOf } from '@/common/request/unwrap'
import { useAuthorization } from '@/modules/account/store'
import { type CheckNode, checkNodes, groupRows } from '@/modules/inspection/shared/dictionaries'
import { slencDictApi, slencOrgApi } from './api'
import { centerInspection } from './module'

const named = {
  // A row with id "5" and name "A" becomes `{ id: '5', value: '5', text: 'A', label: 'A' }`.
  itemOf: ({ id, name }: { id: string; name: string }) => ({ id, value: id, text: name, label: name }),
}
const loadGroups = async () => groupRows(await readDictionary(slencDictApi.loadAllDict()))

/** The expert service answers without an envelope. */
async function loadExpertLists(): Promise<CheckNode[]> {
  const lists = await bareOf(slencDictApi.getPersonDict())
  // An answer `{ expert_edu: [a, b] }` becomes one node with "expert_edu" as value and label and
  // with a and b as children. A missing answer gives an empty list.
  return Object.entries(lists ?? {}).map(([type, children]) => ({ value: type, label: type, children }))
}

/**
 * A function, so that the organisation is read when a load runs and not when the module is first
 * imported.
 */
const orgId = () => useAuthorization().userInfo.userDTO?.orgId ?? ''

const groups = dictLoader('', loadGroups, checkNodes)
const expertLists = dictLoader('', loadExpertLists, checkNodes)

/** The lists that screens can't do without, each with what loads it. */
const needed = {
  法律条规: groups,
  文书类型: groups,
  隐患类型: groups,
  专项推送内容: groups,
  请假类型: groups,
  在职状态: groups,
  性别: groups,
  expert_edu: expertLists,
  expert_title: expertLists,
  profession_type: expertLists,
  CHECK_DATA: dictLoader('CHECK_DATA', () => readDictionary(slencDictApi.loadCheckDictNew()), checkNodes),
  ORG_DATA: dictLoader('ORG_DATA', () => readDictionary(slencOrgApi.loadOrgTreeMine()), named),
  Region_DATA: dictLoader('Region_DATA', () => readDictionary(slencDictApi.getAllRegion()), named),
}
/**
 * The 13 names in `needed` share loaders, so the `Set` leaves 5, and `ORGTree_DATA` makes 6.
 * Without it, `groups` would run seven times.
 */
const loaders = [
  ...new Set(Object.values(needed)),
  dictLoader('ORGTree_DATA', () => readDictionary(slencDictApi.getOrgTrees(orgId())), named),
]

/** If a list can't be loaded, the one of the last login stays. The others load all the same. */
export const loadDictionaries: DictLoader = async (owner) =>
  (await Promise.all(loaders.map((load) => load(owner)))).join('\n')

export const { askFor: askForDictionaries, waitFor: needDictionaries } = lostDictionaries(centerInspection, needed)
