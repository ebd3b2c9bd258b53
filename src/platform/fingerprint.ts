import { settings } from '@/common/config/settings'
import { askNative, native } from './shell'

/** What the fingerprint plugin encrypts for us; only whether a finger unlocked it counts. */
const request = () => ({
  clientId: 'myAppName',
  username: 'currentUser',
  password: settings.fingerprintPassword,
  locale: 'zh_CN',
  disableBackup: true,
})

export const FingerprintAuth = {
  isPresent: () => Boolean(native('FingerprintAuth.isAvailable')),

  /** Whether the phone has a sensor that knows a finger. */
  isAvailable: () =>
    askNative<{ isAvailable: boolean }>('FingerprintAuth.isAvailable').then(
      (answer) => answer.isAvailable === true,
      () => false,
    ),

  /** Asks for a finger; false when it was cancelled or not recognised. */
  check: () =>
    new Promise<boolean>((resolve) => {
      const encrypt = native('FingerprintAuth.encrypt')
      if (!encrypt) resolve(false)
      encrypt?.(
        request(),
        (result: { withFingerprint?: boolean }) => resolve(result.withFingerprint === true),
        () => resolve(false),
      )
    }),
}
