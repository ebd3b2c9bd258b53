/*
 * Loads the module's two dictionaries. The legal rules come as flat rows that `groupRows` turns
 * into a tree, while the check items are trees already. Screens that lack a dictionary ask again
 * through the same `loaders`.
 */
import { type DictLoader, dictLoader } from '@/common/config/dictionary'
import { lostDictionaries, readDictionary } from '@/common/request/readDictionary'
import { checkNodes, groupRows } from '@/modules/inspection/shared/dictionaries'
import { wbjcDictApi } from './api'
import { mineInspection } from './module'

const loaders = {
  法律条规: dictLoader('', async () => groupRows(await readDictionary(wbjcDictApi.loadAllDict())), checkNodes),
  CHECK_DATA: dictLoader('CHECK_DATA', () => readDictionary(wbjcDictApi.loadCheckDict()), checkNodes),
}

/**
 * Both load at once, and one rejected load rejects the whole.
 */
export const loadDictionaries: DictLoader = async (owner) =>
  (await Promise.all(Object.values(loaders).map((load) => load(owner)))).join('\n')

export const { askFor: askForDictionaries, waitFor: needDictionaries } = lostDictionaries(mineInspection, loaders)
