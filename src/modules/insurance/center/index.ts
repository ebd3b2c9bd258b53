import { defineModule } from '@/common/config/module'
import { centerInsurance, hosts } from './module'

/** Safety-liability insurance: so far the user's insurance record, which other modules read. */
export default defineModule(centerInsurance, {
  apiHostConfig: hosts,
  processSyncAfterLogin: [
    {
      // Only started: a login neither waits for the insurance record nor fails with it.
      run: () => {
        import('./store').then(({ useZarov }) => useZarov().getZovUserInfo()).catch(console.error)
        return undefined
      },
    },
  ],
})
