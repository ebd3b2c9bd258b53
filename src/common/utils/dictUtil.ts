/** One dictionary entry as screens read it. */
export interface DictItem {
  id: string | number
  value: string | number
  text: string
  label: string
  children?: DictItem[]
}

export type DictLists = Record<string, DictItem[]>

/** How a service's tree is read: the key of a node's own list, the item it becomes, its children. */
export interface TreeReader<Node> {
  keyOf: (node: Node) => string | number
  itemOf: (node: Node) => DictItem
  childrenOf: (node: Node) => Node[] | null | undefined
}

export const DictUtil = {
  /** Flattens a tree into one list a level, each under the key of its parent node. */
  recurseSetupDictStyleData<Node>(nodes: Node[], key: string, lists: DictLists, reader: TreeReader<Node>) {
    const level: DictItem[] = []
    lists[key] = level
    for (const node of nodes) {
      level.push(reader.itemOf(node))
      const children = reader.childrenOf(node)
      if (children?.length) {
        DictUtil.recurseSetupDictStyleData(children, String(reader.keyOf(node)), lists, reader)
      }
    }
  },

  /**
   * Gives every item below the list `key` the list under its own value as its children. A key that is already on the
   * way down is left out, or a tree that names an ancestor again would contain itself.
   */
  recurseSetupChildren(key: string, lists: DictLists, path = [key]): DictItem[] {
    const linked = (lists[key] ?? []).map((item) => {
      const childKey = String(item.value)
      if (!lists[childKey] || path.includes(childKey)) return item
      return { ...item, children: DictUtil.recurseSetupChildren(childKey, lists, [...path, childKey]) }
    })
    lists[key] = linked
    return linked
  },
}
