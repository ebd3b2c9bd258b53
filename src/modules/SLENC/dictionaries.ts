import { type DictLoader, dictLoader } from '@/common/config/dictionary'
import { unwrap } from '@/common/request/unwrap'
import { useAuthorization } from '@/modules/UNION_APP/store'
import { type CheckNode, slencDictApi, slencOrgApi } from './api'

const named = {
  itemOf: ({ id, name }: { id: string; name: string }) => ({ id, value: id, text: name, label: name }),
}
const valued = {
  keyOf: ({ value }: CheckNode) => value,
  itemOf: ({ value, label, specialTag }: CheckNode) => ({ id: value, value, text: label, label, specialTag }),
}

/** The service sends one flat list of all its small dictionaries. */
async function loadGroups(): Promise<CheckNode[]> {
  const groups = new Map<string, CheckNode[]>()
  for (const { groupName, dictKey, dictValue } of await unwrap(slencDictApi.loadAllDict())) {
    groups.set(groupName, [...(groups.get(groupName) ?? []), { value: dictKey, label: dictValue }])
  }
  return [...groups].map(([name, children]) => ({ value: name, label: name, children }))
}

/** The expert service answers without an envelope. */
async function loadExpertLists(): Promise<CheckNode[]> {
  const { data } = await slencDictApi.getPersonDict()
  return Object.entries(data ?? {}).map(([type, children]) => ({ value: type, label: type, children }))
}

const orgId = () => useAuthorization().userInfo.userDTO?.orgId ?? ''

const loaders = [
  dictLoader('', loadGroups, valued),
  dictLoader('CHECK_DATA', () => unwrap(slencDictApi.loadCheckDictNew()), valued),
  dictLoader('ORG_DATA', () => unwrap(slencOrgApi.loadOrgTreeMine()), named),
  dictLoader('ORGTree_DATA', () => unwrap(slencDictApi.getOrgTrees(orgId())), named),
  dictLoader('', loadExpertLists, valued),
  dictLoader('Region_DATA', () => unwrap(slencDictApi.getAllRegion()), named),
]

/** A list that can't be loaded leaves the one of the last login in place, and takes no other with it. */
export const loadDictionaries: DictLoader = async (owner) =>
  (await Promise.all(loaders.map((load) => load(owner)))).join('\n')
