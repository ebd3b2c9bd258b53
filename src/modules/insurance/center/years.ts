import { settings } from '@/common/config/settings'

/**
 * The years that statistics and lists offer: those of the settings, which may be numbers there, and every later one up
 * to the present year.
 */
export function offeredYears() {
  const years = settings.insuranceYears.map(String)
  const last = Math.max(...years.map(Number))
  const since = Math.max(0, new Date().getFullYear() - last)
  return [...years, ...Array.from({ length: since }, (_, place) => String(last + 1 + place))]
}
/** Those of which there can be policies and claims. */
export const begunYears = () => offeredYears().filter((year) => Number(year) <= new Date().getFullYear())

/** The one that is shown first. */
export const latestYear = (years = offeredYears()) => years[years.length - 1] ?? ''
