import { ref } from 'vue'
import { failure } from '../failure'
import { type DbOwner, dbLocal } from '../storage/moduleDb'
import { type DictItem, type DictLists, DictUtil, type TreeReader } from '../utils/dictUtil'
import { green, red } from '../utils/logUtil'

/** Loads one dictionary of a module into the module's local document and answers with its result line. */
export type DictLoader = (owner: DbOwner) => Promise<string>

/** Counts the lists that came, so that whatever shows one follows it. */
const arrivals = ref(0)

/** The top level of such a dictionary only names others; it is not a list of its own. */
const CONTAINER = 'DEFAULT'

interface ServiceNode {
  id?: string | number
  text?: string
  children?: ServiceNode[] | null
}

const usualReader = {
  keyOf: (node: ServiceNode) => node.id ?? '',
  itemOf: ({ id = '', text = '' }: ServiceNode) => ({ id, value: id, text, label: text }),
  childrenOf: (node: ServiceNode) => node.children,
}

/**
 * A tree of nodes with `id`, `text` and `children` is read as it is; other nodes need a `reader`. A service that has none
 * may send null.
 */
export function dictLoader<Node = ServiceNode>(
  dictKey: string,
  load: () => Promise<Node[] | null>,
  reader: Partial<TreeReader<Node>> = {},
): DictLoader {
  const key = dictKey || CONTAINER
  return async (owner) => {
    const db = dbLocal(owner)
    let tree: Node[]
    try {
      tree = (await load()) ?? []
    } catch (error) {
      console.error(error)
      throw failure(red(`${owner.moduleKey}加载字典[${key}]失败`), error)
    }
    const lists: DictLists = {}
    DictUtil.recurseSetupDictStyleData(tree, key, lists, { ...usualReader, ...reader } as TreeReader<Node>)
    DictUtil.recurseSetupChildren(key, lists)
    if (key === CONTAINER) delete lists[CONTAINER]
    db.dbSet('DICT', { ...db.dbPeek<DictLists>('DICT'), ...lists })
    arrivals.value++
    return green(`${owner.moduleKey}加载字典[${key}]成功`)
  }
}

function listOf(owner: DbOwner, dictKey: string) {
  void arrivals.value
  return dbLocal(owner).dbPeek<DictLists>('DICT')?.[dictKey]
}

export const hasDict = (owner: DbOwner, dictKey: string) => Boolean(listOf(owner, dictKey)?.length)

export function getDict(owner: DbOwner, dictKey: string): DictItem[] {
  const list = listOf(owner, dictKey)
  return list ? JSON.parse(JSON.stringify(list)) : []
}

/** Ids come as numbers from some services and as text from others; they are the same id. */
export function getDictLabel(owner: DbOwner, dictKey: string, id: string | number | undefined) {
  return listOf(owner, dictKey)?.find((item) => String(item.id) === String(id))?.label ?? ''
}
