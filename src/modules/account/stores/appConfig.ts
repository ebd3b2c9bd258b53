import { APP_CONFIG, appConfig } from '@/common/config/appConfig'
import { field, local, moduleStore, session } from '@/common/store/moduleStore'

export const useAppConfig = moduleStore(
  'AppConfig',
  {
    appConfigLoaded: field('SET_APP_CONFIG_LOADED', false, session(APP_CONFIG, 'appConfigLoaded')),
    appConfig: field('SET_APP_CONFIG', () => appConfig.record, local(APP_CONFIG, 'appConfig')),
  },
  (store) => ({
    /** Runs beside what the user is doing, so it neither blocks taps nor covers a message. */
    async loadPlatformConfig(force = false) {
      await appConfig.loadConfig(force, true)
      store.SET_APP_CONFIG(appConfig.record)
      store.SET_APP_CONFIG_LOADED(true)
      return appConfig
    },

    clear() {
      appConfig.clear()
      store.SET_APP_CONFIG(appConfig.record)
    },
  }),
)
