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

/** More than a million characters: read once, and held for all fields. */
const useLists = moduleStore('MbiDict', {
  lists: field('SET_LISTS', () => readRecord(localStorage.getItem(KEY)) as DictLists),
})

/** What a field can be chosen from; it fills by itself once the lists have come. */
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
 * A tree's lists, each under the code of the entry above it, or none where the service refuses. Each tree is linked by
 * itself: an authority that goes by the code of its province has no cities below it.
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

/** Stored only when the user leaves the app: to write that much holds up a slow phone for half a second. */
function keep(lists: DictLists) {
  useLists().SET_LISTS(lists)
  stopWaiting()
  stopWaiting = onBackground(() => {
    stopWaiting()
    // Nothing of it is left after a logout.
    if (useLists().lists === lists) store(lists)
  })
}

function store(lists: DictLists) {
  try {
    localStorage.setItem(KEY, JSON.stringify(lists))
  } catch (error) {
    // A full storage costs the next start its lists, but never this run.
    console.error(error)
  }
}

const ask = () =>
  Promise.all([mineBasicInfoEditApi.dictionaries(), mineBasicInfoEditApi.parents(), mineBasicInfoEditApi.regions()])

/** Nobody has been asked for them in this run, or only in vain. */
let areMissing = true

/** Builds all lists anew. Where one of the requests fails, the former ones stay. A screen `tell`s only what is its own. */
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

/** For a field without a list, which would otherwise have to be left with all that was filled in around it. */
export function askForMissing(tell?: (reason: string) => void) {
  if (areMissing) loadMbiDict(tell).catch(console.error)
}
