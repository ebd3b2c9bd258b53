/** A value, or a node that holds others and opens at a tap. */
export interface JsonLine {
  depth: number
  name?: string
  text: string
  node?: object
  isOpen?: boolean
}

/** Nodes that lie deeper wait for a tap. */
const OPEN_DEPTH = 5

const isNode = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.keys(value).length > 0

/** A value, line by line. Nodes are open down to a certain depth; the user has changed that for those in `turned`. */
export function jsonLines(value: unknown, turned: Set<object>, depth = 1, name?: string): JsonLine[] {
  if (!isNode(value)) return [{ depth, name, text: JSON.stringify(value) ?? '--' }]
  const isOpen = depth <= OPEN_DEPTH !== turned.has(value)
  const entries = Object.entries(value)
  const isList = Array.isArray(value)
  const head = { depth, name, text: isList ? `[${entries.length}]` : `{${entries.length}}`, node: value, isOpen }
  if (!isOpen) return [head]
  if (!isList) entries.sort(([one], [other]) => (one < other ? -1 : 1))
  return [head, ...entries.flatMap(([key, inner]) => jsonLines(inner, turned, depth + 1, key))]
}
