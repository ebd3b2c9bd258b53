import { isOpen } from '@/common/router/openPath'
import { router } from '@/common/router/router'
import { figureOf } from '@/common/utils/figureOf'
import type { Figure, MineRisks, Text } from '../../api'

const DANGERS = '/zarov/MineDiagnose/index'

/** Opens the hidden dangers of a mine; nothing where this deployment doesn't show them. */
export const dangersAt = (id?: Figure, name?: Text, query: Record<string, string> = {}) =>
  isOpen(DANGERS)
    ? () => router.push({ path: DANGERS, query: { corp_id: String(id ?? ''), corp_name: name ?? '', ...query } })
    : undefined

type Kind = 'newRisk' | 'stillNotResolveRisk' | 'resolveRisk' | 'notResolveRisk'

/** How many hidden dangers of some kinds a mine has, with the way to just these. */
export function countedDangers(mine: MineRisks | undefined, ...kinds: Kind[]) {
  const counts = kinds.map((kind) => figureOf(mine?.[`${kind}Count`]))
  // With a part unknown the sum would be too low.
  const count = counts.reduce((sum, part) => (sum === undefined || part === undefined ? undefined : sum + part), 0)
  const query = {
    code: kinds.includes('resolveRisk') ? '1' : '2',
    uuids: kinds.flatMap((kind) => mine?.[`${kind}s`] ?? []).join(),
  }
  return {
    count: count === undefined ? '--' : String(count),
    open: count ? dangersAt(mine?.mineId, mine?.mineName, query) : undefined,
  }
}

const kinds: [Kind, string][] = [
  ['newRisk', '新增的隐患'],
  ['stillNotResolveRisk', '确认仍存在的隐患'],
  ['resolveRisk', '核销的隐患'],
]
const REST: [Kind, string] = ['notResolveRisk', '剩余未处理的隐患']

/** How many dangers of a mine a service has found, confirmed and resolved; at its end also how many are left. */
export const dangerRows = (mine: MineRisks, atEnd = false) =>
  (atEnd ? [...kinds, REST] : kinds).map(([kind, title]) => ({ title, ...countedDangers(mine, kind) }))
