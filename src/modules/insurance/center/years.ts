import { settings } from '@/common/config/settings'

/** On offer in statistics and lists; a deployment may have named them as numbers. */
export const offeredYears = () => settings.insuranceYears.map(String)
/** The one that is shown first. */
export const latestYear = () => offeredYears().pop() ?? ''
