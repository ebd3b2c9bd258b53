import { type DbOwner, dbLocal } from '../storage/moduleDb'
import { type DictItem, type DictLists, DictUtil, type TreeReader } from '../utils/dictUtil'
import { green, red } from '../utils/logUtil'

/** Loads one dictionary of a module into the module's local document and answers with its result line. */
export type DictLoader = (owner: DbOwner) => Promise<string>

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
      throw new Error(red(`${owner.moduleKey}加载字典[${key}]失败`))
    }
    const lists: DictLists = {}
    DictUtil.recurseSetupDictStyleData(tree, key, lists, { ...usualReader, ...reader } as TreeReader<Node>)
    DictUtil.recurseSetupChildren(key, lists)
    if (key === CONTAINER) delete lists[CONTAINER]
    db.dbSet('DICT', { ...db.dbPeek<DictLists>('DICT'), ...lists })
    return green(`${owner.moduleKey}加载字典[${key}]成功`)
  }
}

export function getDict(owner: DbOwner, dictKey: string): DictItem[] {
  const list = dbLocal(owner).dbPeek<DictLists>('DICT')?.[dictKey]
  return list ? JSON.parse(JSON.stringify(list)) : []
}

/** Ids come as numbers from some services and as text from others; they are the same id. */
export function getDictLabel(owner: DbOwner, dictKey: string, id: string | number | undefined) {
  const list = dbLocal(owner).dbPeek<DictLists>('DICT')?.[dictKey]
  return list?.find((item) => String(item.id) === String(id))?.label ?? ''
}
