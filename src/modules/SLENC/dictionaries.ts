/*
 * Loads the lists that the inspection screens choose from. Each loader joins a name, a request and
 * a way to read the rows; loadDictionaries starts them together for one owner and joins their
 * results with line breaks.
 */
import { type DictLoader, dictLoader } from '@/common/config/dictionary'
import { type CheckNode, checkNodes, groupRows, readDictionary } from '@/components/inspection/dictionaries'
import { useAuthorization } from '@/modules/UNION_APP/store'
import { slencDictApi, slencOrgApi } from './api'

/**
 * For lists of plain id and name: the id serves as the value too, the name as both text and label.
 */
const named = {
  itemOf: ({ id, name }: { id: string; name: string }) => ({ id, value: id, text: name, label: name }),
}
const loadGroups = async () => groupRows(await readDictionary(slencDictApi.loadAllDict()))

/** The expert service answers without an envelope. */
async function loadExpertLists(): Promise<CheckNode[]> {
  // Read straight from data, and each type becomes a top node that is its own value and label.
  const { data } = await slencDictApi.getPersonDict()
  return Object.entries(data ?? {}).map(([type, children]) => ({ value: type, label: type, children }))
}

/**
 * A function, so that the organisation is read when the request is made, not when this module is
 * imported.
 */
const orgId = () => useAuthorization().userInfo.userDTO?.orgId ?? ''

const loaders = [
  dictLoader('', loadGroups, checkNodes),
  dictLoader('CHECK_DATA', () => readDictionary(slencDictApi.loadCheckDictNew()), checkNodes),
  dictLoader('ORG_DATA', () => readDictionary(slencOrgApi.loadOrgTreeMine()), named),
  dictLoader('ORGTree_DATA', () => readDictionary(slencDictApi.getOrgTrees(orgId())), named),
  dictLoader('', loadExpertLists, checkNodes),
  dictLoader('Region_DATA', () => readDictionary(slencDictApi.getAllRegion()), named),
]

/** A list that can't be loaded leaves the one of the last login in place, and takes no other with it. */
export const loadDictionaries: DictLoader = async (owner) =>
  (await Promise.all(loaders.map((load) => load(owner)))).join('\n')
