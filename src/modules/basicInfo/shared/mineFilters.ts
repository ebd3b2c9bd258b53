import type { Trait } from '@/components/search/TraitSearch.vue'

/** Filters a list of mines by a part of the name, and by the codes of each trait. */
export interface MineFilter {
  csMineName?: string
  [filter: string]: string | string[] | number | undefined
}

/** The filters of a search, each as a list of codes. Without a choice the list is empty. */
export const chosenFilter = (traits: Trait[], form: Record<string, unknown>): MineFilter => ({
  ...(form.csMineName ? { csMineName: String(form.csMineName) } : {}),
  ...Object.fromEntries(
    traits.map(([filter]) => [
      filter,
      String(form[filter] ?? '')
        .split(',')
        .filter(Boolean),
    ]),
  ),
})
