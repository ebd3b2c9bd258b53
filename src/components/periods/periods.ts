/*
 * Writes a moment as the day, month or year it falls in.
 */
import { dateFormat } from '@/common/utils/dateFormat'

export type PeriodKind = 'day' | 'month' | 'year'

/** A day ("2026-03-04"), a month ("2026-03") or a year. */
export interface Period {
  kind: PeriodKind
  value: string
}

export const periodKinds: { code: PeriodKind; name: string; pattern: string }[] = [
  { code: 'day', name: '日', pattern: 'yyyy-MM-dd' },
  { code: 'month', name: '月', pattern: 'yyyy-MM' },
  { code: 'year', name: '年', pattern: 'yyyy' },
]

/**
 * For "month" the pattern is yyyy-MM, so a moment on 4 March 2026 gives the value "2026-03".
 */
export function periodOf(kind: PeriodKind, moment: Date): Period {
  const pattern = periodKinds.find(({ code }) => code === kind)?.pattern ?? ''
  return { kind, value: dateFormat(moment, pattern) }
}
