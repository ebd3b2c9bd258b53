/*
 * Loads the two check lists of this module together for one owner. Both answers are unwrapped
 * first, the first list is also grouped, and the results are joined with line breaks.
 */
import { type DictLoader, dictLoader } from '@/common/config/dictionary'
import { unwrap } from '@/common/request/unwrap'
import { checkNodes, groupRows } from '@/components/inspection/dictionaries'
import { wbjcDictApi } from './api'

const loaders = [
  dictLoader('', async () => groupRows(await unwrap(wbjcDictApi.loadAllDict())), checkNodes),
  dictLoader('CHECK_DATA', () => unwrap(wbjcDictApi.loadCheckDict()), checkNodes),
]

export const loadDictionaries: DictLoader = async (owner) =>
  (await Promise.all(loaders.map((load) => load(owner)))).join('\n')
