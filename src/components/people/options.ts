/** A choice by its name; its code is what the services want. */
export interface Option {
  label: string
  code: string
}

/** People know the names alone: of two alike the first counts. */
export function optionsOf<Entry>(entries: Entry[], read: (entry: Entry) => [label: unknown, code: unknown]) {
  const options = entries.map(read).map(([label, code]): Option => ({ label: String(label ?? ''), code: String(code) }))
  return options.filter(({ label }, place) => options.findIndex((other) => other.label === label) === place)
}

export const labelOf = ({ label }: Option) => label
