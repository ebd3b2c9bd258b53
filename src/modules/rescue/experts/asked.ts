import type { LocationQuery } from 'vue-router'
import { figureOf } from '@/common/utils/figureOf'
import { textOf } from '@/common/utils/textOf'

const known = (codes: unknown[]) => codes.map(textOf).filter(Boolean)

/** The one type behind a bar of the home's chart, which hands over its place among all codes. */
export function typeBehind({ list, index }: LocationQuery) {
  try {
    const codes = JSON.parse(textOf(list))
    return Array.isArray(codes) ? known([codes[figureOf(index) ?? -1]]) : []
  } catch {
    return []
  }
}

/** The types that a search has chosen. An address tells a single one as a text. */
export const typesChosen = ({ type }: LocationQuery) => known([type].flat())
