import { type MapService, settings } from '@/common/config/settings'

/** Where an outside map service answers, without a slash at the end; nothing where the deployment names none. */
export function mapServiceUrl(service: MapService) {
  const host = (settings.mapServices[service] ?? '').replace(/\/+$/, '')
  return !host || /^https?:\/\//i.test(host) ? host : `https://${host}`
}
