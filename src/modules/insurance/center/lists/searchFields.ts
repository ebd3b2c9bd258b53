import type { SearchField } from '@/components/search/searchFields'
import { lastDay } from '../lastDay'

type Days = Extract<SearchField, { days: unknown }>

/** From one day to another. Its pickers are named like it, unless they have `titles` of their own. */
export const daysField = (label: string, days: Days['days'], titles: Days['titles'] = [label, label]): SearchField => ({
  label,
  days,
  titles,
  limits: [new Date(2000, 0, 1), lastDay()],
  clearable: true,
})

/** One of a few texts, which go out as they stand. */
export const chipsField = (label: string, chips: string, texts: string[]): SearchField => ({
  label,
  chips,
  options: texts.map((text) => ({ value: text, label: text })),
})

/** For fields whose options come in one answer. After a failure it is asked for anew. */
export function oneAnswer<Answer>(ask: () => Promise<Answer>) {
  let asked: Promise<Answer> | undefined
  return () => {
    asked ??= ask().catch((error) => {
      asked = undefined
      throw error
    })
    return asked
  }
}
