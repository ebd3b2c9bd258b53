import { settings } from '@/common/config/settings'

/** On offer in statistics and lists; a deployment may have named them as numbers. */
export const offeredYears = () => settings.insuranceYears.map(String)
/** Those of which there can be policies and claims. */
export const begunYears = () => offeredYears().filter((year) => Number(year) <= new Date().getFullYear())

/** The one that is shown first. */
export const latestYear = (years = offeredYears()) => years[years.length - 1] ?? ''
