import { settings } from '@/common/config/settings'

/**
 * On offer in statistics and lists; a deployment may have named them as numbers. On New Year's Day nobody has to add the
 * new one, which this year's figures lead to.
 */
export function offeredYears() {
  const years = settings.insuranceYears.map(String)
  const thisYear = String(new Date().getFullYear())
  return years.some((year) => year >= thisYear) ? years : [...years, thisYear]
}
/** Those of which there can be policies and claims. */
export const begunYears = () => offeredYears().filter((year) => Number(year) <= new Date().getFullYear())

/** The one that is shown first. */
export const latestYear = (years = offeredYears()) => years[years.length - 1] ?? ''
