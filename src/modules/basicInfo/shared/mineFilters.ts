import { dictLoader } from '@/common/config/dictionary'
import { readDictionary } from '@/common/request/readDictionary'

/** An entry of the dictionaries by which mines are told apart. */
export interface DictNode {
  dictCode: string
  dictName: string
  children?: DictNode[] | null
}

/** Narrows a list of mines: by a part of the name, and by the codes of each trait. */
export interface MineFilter {
  csMineName?: string
  [filter: string]: string | string[] | number | undefined
}

/** A trait that mines can be found by: its filter, its label, its dictionary. */
export type Trait = [filter: string, label: string, dictionary: string]

/**
 * The dictionaries of all traits, each under its own code. Only a refusal is told: what got lost is asked for again by the
 * search that needs it.
 */
export const traitLoader = (key: string, load: () => Parameters<typeof readDictionary<DictNode>>[0]) =>
  dictLoader(key, async () => readDictionary(Promise.resolve(await load())), {
    keyOf: ({ dictCode }) => dictCode,
    itemOf: ({ dictCode, dictName }) => ({ id: dictCode, value: dictCode, text: dictName, label: dictName }),
    childrenOf: ({ children }) => children,
  })

/** Every filter of a search as a list of codes; one without a choice is an empty list. */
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
