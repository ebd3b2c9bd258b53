import { bodyOf } from '@/modules/insurance/shared/answers'
import type { Lettered } from '../api'

/** What can be chosen from a list by letter, as forms keep it. */
export interface Named {
  id: string
  name: string
}

/** What is chosen after a tap on a row; it stands in the order in which it was ticked. */
export function toggled(ticked: Named[], { id, name }: Named, onlyOne = false): Named[] {
  const others = ticked.filter((other) => other.id !== id)
  if (others.length < ticked.length) return others
  return [...(onlyOne ? [] : others), { id, name }]
}

/** How the state of somebody or something in such a list is told. */
export const stateColour = (isGood: boolean) => (isGood ? 'var(--accent-strong)' : 'var(--danger)')

export interface LetterGroup<Row> {
  title: string
  list: Row[]
}

/** The groups that a service answers, with rows as the screens want them; a letter without any is left out. */
export async function groupsOf<Sent, Row>(
  call: Parameters<typeof bodyOf<Lettered<Sent> | null>>[0],
  rowsOf: (sent: Sent[]) => Row[],
): Promise<LetterGroup<Row>[]> {
  const groups = (await bodyOf(call, '获取数据失败!')) ?? []
  return groups
    .map(({ title, list }) => ({ title: title ?? '#', list: rowsOf(list ?? []) }))
    .filter(({ list }) => list.length)
}
