import { type DictLoader, dictLoader } from '@/common/config/dictionary'
import { readDictionary } from '@/common/request/readDictionary'
import { checkNodes, groupRows } from '@/modules/inspection/shared/dictionaries'
import { wbjcDictApi } from './api'

const loaders = [
  dictLoader('', async () => groupRows(await readDictionary(wbjcDictApi.loadAllDict())), checkNodes),
  dictLoader('CHECK_DATA', () => readDictionary(wbjcDictApi.loadCheckDict()), checkNodes),
]

export const loadDictionaries: DictLoader = async (owner) =>
  (await Promise.all(loaders.map((load) => load(owner)))).join('\n')
