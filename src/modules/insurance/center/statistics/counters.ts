/*
 * Names the figures of the insurance statistics with their units, and arranges them in rows. The
 * tables choose a field and, where needed, a writer; figureRows applies them to one answer.
 */
import type { Figure, InsureStatistics } from '../api'
import { amountOf, amountOrZero } from '../records/lines'

type Counter = [
  label: string,
  field: keyof InsureStatistics,
  unit: string,
  write?: (value?: Figure) => Figure | undefined,
]

export const liveCounters: Counter[] = [
  ['承保煤矿', 'insureMineCount', '座'],
  ['未投保煤矿', 'notInsureMineCount', '座'],
  ['未续保煤矿', 'noRenewalInsureMineCount', '座'],
  ['投保覆盖率', 'insuranceCoverage', '%'],
  ['保费合计', 'premiumCount', '万元', amountOf],
]
export const yearCounters: Counter[] = [
  ['应投保煤矿', 'shouldCountY', '座'],
  ['已投保煤矿', 'insureMineCountY', '座'],
  ['未投保煤矿', 'notInsureMineCountY', '座'],
  ['投保覆盖率', 'insureCoverageY', '%'],
  ['保费合计', 'premiumCountY', '万元'],
]
/**
 * With amountOrZero a total of 1200 reads 1200.00 and 0 stays 0.
 */
export const claimCounters: Counter[] = [
  ['理赔煤矿', 'mineCount', '座'],
  ['理赔总金额', 'totalAmount', '元', amountOrZero],
  ['已决赔款', 'totalSettledAmount', '元', amountOrZero],
  ['未决赔款', 'totalUnSettledAmount', '元'],
]

/** In rows, since amounts are long. */
export function figureRows(counters: Counter[], columns: number, statistics: InsureStatistics) {
  // Without a writer the value passes through as it was sent, also when it is undefined.
  const figures = counters.map(([label, field, unit, write = (value) => value]) => ({
    label,
    unit,
    value: write(statistics[field] as Figure),
  }))
  // Five counters in two columns give rows of 2, 2 and 1; the last is not filled up.
  return Array.from({ length: Math.ceil(figures.length / columns) }, (_, row) =>
    figures.slice(row * columns, (row + 1) * columns),
  )
}
