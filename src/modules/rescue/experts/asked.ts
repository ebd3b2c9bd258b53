import type { LocationQuery } from 'vue-router'
import { figureOf } from '@/common/utils/figureOf'
import { textOf } from '@/common/utils/textOf'
import type { ExpertTypeCount } from '../api'

const known = (codes: unknown[]) => codes.map(textOf).filter(Boolean)

/** The address of the list of one type's experts. It names all types, and the place of this one among them. */
export const expertsPath = (orgCode: string, types: ExpertTypeCount[], place: number) =>
  `/rescue/specialist?${new URLSearchParams({
    orgCode,
    index: String(place),
    list: JSON.stringify(types.map(({ indexCode }) => textOf(indexCode))),
  })}`

/** The one type that such an address asks for. */
export function typeBehind({ list, index }: LocationQuery) {
  try {
    const codes = JSON.parse(textOf(list))
    return Array.isArray(codes) ? known([codes[figureOf(index) ?? -1]]) : []
  } catch {
    return []
  }
}

/** The types that a search has chosen. A single one comes as a text, several as a list. */
export const typesChosen = ({ type }: LocationQuery) => known([type].flat())
