import type { Figure, InsureStatistics } from '../api'
import { amountOf, isNothing } from '../records/lines'

type Counter = [
  label: string,
  field: keyof InsureStatistics,
  unit: string,
  write?: (value?: Figure) => Figure | undefined,
]

const orZero = (value?: Figure) => value || 0
const money = (value?: Figure) => (isNothing(value) ? 0 : amountOf(value))

export const liveCounters: Counter[] = [
  ['承保煤矿', 'insureMineCount', '座', orZero],
  ['未投保煤矿', 'notInsureMineCount', '座', orZero],
  ['未续保煤矿', 'noRenewalInsureMineCount', '座', orZero],
  ['投保覆盖率', 'insuranceCoverage', '%', orZero],
  ['保费合计', 'premiumCount', '万元', (value) => amountOf(value || 0)],
]
export const yearCounters: Counter[] = [
  ['应投保煤矿', 'shouldCountY', '座'],
  ['已投保煤矿', 'insureMineCountY', '座'],
  ['未投保煤矿', 'notInsureMineCountY', '座'],
  ['投保覆盖率', 'insureCoverageY', '%'],
  ['保费合计', 'premiumCountY', '万元'],
]
export const claimCounters: Counter[] = [
  ['理赔煤矿', 'mineCount', '座', orZero],
  ['理赔总金额', 'totalAmount', '元', money],
  ['已决赔款', 'totalSettledAmount', '元', money],
  ['未决赔款', 'totalUnSettledAmount', '元', orZero],
]

/** In rows, since amounts are long. */
export function figureRows(counters: Counter[], columns: number, statistics: InsureStatistics) {
  const figures = counters.map(([label, field, unit, write = (value) => value]) => ({
    label,
    unit,
    value: write(statistics[field] as Figure),
  }))
  return Array.from({ length: Math.ceil(figures.length / columns) }, (_, row) =>
    figures.slice(row * columns, (row + 1) * columns),
  )
}
