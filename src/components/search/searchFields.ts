export interface SearchOption {
  value: string | number
  label: string
}

/** What a search can be narrowed by. Its words go by name into the record that the form gives. */
export type SearchField =
  | {
      label: string
      choice: string
      placeholder: string
      options: SearchOption[] | (() => Promise<SearchOption[]>)
      /** Several of them, ticked in a panel and joined by ",". */
      multiple?: boolean
      /** Told where none was chosen, and nothing is searched for. */
      missingText?: string
    }
  /** A few of which one is chosen, or none. */
  | { label: string; chips: string; options: SearchOption[] | (() => Promise<SearchOption[]>) }
  | {
      label: string
      days: [from: string, to: string]
      titles?: [from: string, to: string]
      /** Within them, the wheels begin with the day that was chosen last. */
      limits?: [first: Date, last: Date]
      /** Each day can be taken out again. */
      clearable?: boolean
    }
  | { label: string; year: string }
  | { label: string; text: string; placeholder: string }

export type SearchWords = Record<string, string>

/** Keyboards add a blank before or behind a name, with which nothing is found. */
export const trimmed = (words: SearchWords): SearchWords =>
  Object.fromEntries(Object.entries(words).map(([name, word]) => [name, word.trim()]))
