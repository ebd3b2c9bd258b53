import type { AxiosResponse } from 'axios'
import type { ResponseEnvelope } from '@/common/request/request'
import { succeeded } from '@/common/request/unwrap'
import { field, moduleStore } from '@/common/store/moduleStore'
import { toast } from '@/common/toast'
import { type DictItem, type DictLists, DictUtil, type TreeReader } from '@/common/utils/dictUtil'
import { readRecord } from '@/common/utils/readRecord'
import { onBackground } from '@/platform/shell'
import { type DictNode, mineBasicInfoEditApi, type Region } from './api'

const KEY = 'MBI_DICT'

/** The lists have more than a million characters. They are read from the storage once, for all fields. */
const useLists = moduleStore('MbiDict', {
  lists: field('SET_LISTS', () => readRecord(localStorage.getItem(KEY)) as DictLists),
})

/** The options of a field. While the lists are loading it is empty, and then fills by itself. */
export const getMbiDict = (key: string): DictItem[] => useLists().lists[key] ?? []

const item = (id: string | number, name: string | null): DictItem => {
  const label = name ?? ''
  return { id, value: id, text: label, label }
}

const dictReader: TreeReader<DictNode> = {
  keyOf: ({ dictCode }) => dictCode,
  itemOf: ({ dictCode, dictName }) => item(dictCode, dictName),
  childrenOf: ({ children }) => children,
}
const regionReader: TreeReader<Region> = {
  keyOf: ({ id }) => id,
  itemOf: ({ id, name }) => item(id, name),
  childrenOf: ({ children }) => children,
}

/**
 * The lists of a tree, each under the code of its parent entry. If the service refuses, there are none. The trees stay
 * apart: an authority may have the code of a province, and would get the province's cities as its children.
 */
function listsOf<Node>(
  { data: body }: AxiosResponse<ResponseEnvelope<Node[] | null>>,
  top: string,
  reader: TreeReader<Node>,
  refuse: (reason: string) => void,
) {
  const lists: DictLists = {}
  if (succeeded(body)) {
    DictUtil.recurseSetupDictStyleData(body.data ?? [], top, lists, reader)
    DictUtil.recurseSetupChildren(top, lists)
  } else refuse(body?.msg ?? '')
  return lists
}

let stopWaiting = () => {}

/** Writes to the storage only when the user leaves the app: on a slow phone it takes half a second. */
function keep(lists: DictLists) {
  useLists().SET_LISTS(lists)
  stopWaiting()
  stopWaiting = onBackground(() => {
    stopWaiting()
    // After a logout, these lists are no longer held, and must not be stored.
    if (useLists().lists === lists) store(lists)
  })
}

function store(lists: DictLists) {
  try {
    localStorage.setItem(KEY, JSON.stringify(lists))
  } catch (error) {
    // The storage is full. This run has its lists all the same, and the next start loads them again.
    console.error(error)
  }
}

const ask = () =>
  Promise.all([mineBasicInfoEditApi.dictionaries(), mineBasicInfoEditApi.parents(), mineBasicInfoEditApi.regions()])

/** The lists have not been loaded in this run, or their loading has failed. */
let areMissing = true

/** Loads all lists. If a request fails, the former lists stay. `tell` says why the service refused one of them. */
export async function loadMbiDict(tell: (reason: string) => void = toast.fail) {
  areMissing = false
  const [tree, enterprises, regions] = await ask().catch((error) => {
    areMissing = true
    throw error
  })
  areMissing = !enterprises
  if (!enterprises) return
  const dictionaries = listsOf(tree, 'ROOT', dictReader, (reason) => tell(`加载字典失败：${reason}`))
  const areas = listsOf(regions, 'AREA', regionReader, (reason) => tell(`加载区域失败失败：${reason}`))
  const lists: DictLists = { ...dictionaries, ...areas }
  if (dictionaries.ROOT) lists.YES_NO = [item('1', '是'), item('0', '否')]
  lists.ENTERPRISE = enterprises.map(({ csOrgCode, csEnterpriseName }) => item(csOrgCode, csEnterpriseName))
  areMissing = !dictionaries.ROOT || !areas.AREA
  keep(lists)
}

/** Called when a field has no options. Without it, the user would have to leave the form and lose what is filled in. */
export function askForMissing(tell?: (reason: string) => void) {
  if (areMissing) loadMbiDict(tell).catch(console.error)
}
