/** A node of a dictionary as the inspection services send it. */
export interface CheckNode {
  value: string
  label: string
  /** Says which live data belong to a check item. */
  specialTag?: string
  children?: CheckNode[]
}

export const checkNodes = {
  keyOf: ({ value }: CheckNode) => value,
  itemOf: ({ value, label, specialTag }: CheckNode) => ({ id: value, value, text: label, label, specialTag }),
}

export interface DictionaryRow {
  groupName: string
  dictKey: string
  dictValue: string
}

/** One flat list of all small dictionaries, as a tree with a branch for each. */
export function groupRows(rows: DictionaryRow[]): CheckNode[] {
  const groups = new Map<string, CheckNode[]>()
  for (const { groupName, dictKey, dictValue } of rows) {
    groups.set(groupName, [...(groups.get(groupName) ?? []), { value: dictKey, label: dictValue }])
  }
  return [...groups].map(([name, children]) => ({ value: name, label: name, children }))
}
