import { dictLoader } from '../config/dictionary'
import { readDictionary } from './readDictionary'

/** An entry as the services of mines, accidents and rescue teams write it. */
export interface CodedNode {
  dictCode: string | number
  dictName?: string | null
  children?: CodedNode[] | null
}

/** The dictionaries of a service, each under its own code. */
export const codedDictionary = (key: string, load: () => Parameters<typeof readDictionary<CodedNode>>[0]) =>
  dictLoader(key, () => readDictionary(load()), {
    keyOf: ({ dictCode }) => dictCode,
    itemOf: ({ dictCode, dictName }) => {
      const name = dictName ?? ''
      return { id: dictCode, value: dictCode, text: name, label: name }
    },
  })
