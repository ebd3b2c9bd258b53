import { deviceInfo } from '@/platform/shell'

export const SmsUtil = {
  /** Tells the phones apart that ask for SMS codes; without a known device the time stands in. */
  getDeviceInfo(): string | number {
    const { serial, uuid } = deviceInfo() ?? {}
    return serial && uuid ? serial + uuid : Date.now()
  },
}
