export interface TreeNode<Self> {
  children?: Self[] | null
}

/** Visits every node of a tree, parents before their children. */
export function walkTree<Node extends TreeNode<Node>>(nodes: readonly Node[], visit: (node: Node) => void) {
  for (const node of nodes) {
    visit(node)
    if (node.children) walkTree(node.children, visit)
  }
}
