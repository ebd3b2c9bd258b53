import type { LocationQuery } from 'vue-router'
import { dayIn } from '@/common/utils/momentOf'
import { readRecord } from '@/common/utils/readRecord'
import { systems } from '@/modules/networking/shared/systems'
import type { Days } from '../days/days'

export interface Choice {
  days: Days
  /** Empty for all systems together. */
  system: string
}

/** The address of the results, which holds the choice. */
export function resultsOf({ days, system }: Choice) {
  const index = systems.findIndex(({ code }) => code === system)
  const { name: label, code: value } = systems[index] ?? {}
  const selectJc = value && { label, value, index }
  const data = JSON.stringify({ startTime: days.start, endTime: days.end, selectJc })
  return { path: '/infoUpload/index', query: { from: 'search', data } }
}

const isDay = (day: unknown): day is string => typeof day === 'string' && dayIn(`${day} 00:00:00`) === day

/** The choice in the address of the results. Undefined for any other address. */
export function searchedIn({ from, data }: LocationQuery): Choice | undefined {
  const { startTime: start, endTime: end, selectJc } = readRecord(data)
  if (from !== 'search' || !isDay(start) || !isDay(end) || start > end) return
  const chosen = selectJc as { value?: unknown } | null | undefined
  return { days: { start, end }, system: systems.find(({ code }) => code === chosen?.value)?.code ?? '' }
}
