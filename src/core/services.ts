import { type MapService, settings } from '@/common/config/settings'

/** The address of an outside map service, without a slash at the end. Empty where the settings name none. */
export function mapServiceUrl(service: MapService) {
  const host = (settings.mapServices[service] ?? '').replace(/\/+$/, '')
  return !host || /^https?:\/\//i.test(host) ? host : `https://${host}`
}
