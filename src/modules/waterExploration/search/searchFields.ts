import { rowsOf } from '../answers'
import { tanshuiApi } from '../api'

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
  | { label: string; days: [from: string, to: string] }
  | { label: string; year: string }
  | { label: string; text: string; placeholder: string }

export type SearchWords = Record<string, string>

const plannedFaces = async () =>
  (await rowsOf(tanshuiApi.getTunneldesignGettunnels())).map(({ key, value }) => ({ value: key, label: value }))
export const allFaces = async () =>
  (await rowsOf(tanshuiApi.getWorkFaceSelList())).map(({ id, workName }) => ({ value: id, label: workName }))

/** Offers the faces that explorations were planned for, or those given. */
export const workFaceField = (choice: string, options = plannedFaces): SearchField => ({
  label: '工作面名称',
  choice,
  placeholder: '请选择工作面名称',
  options,
})
