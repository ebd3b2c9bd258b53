import { defineModule } from '@/common/config/module'
import { loadCode } from '@/common/router/route'
import { centerInsurance, hosts } from './module'
import { zarovRouterConfigs } from './routes'

/** Safety-liability insurance: the experts' visits to the mines, from their planning to the mine's comment. */
export default defineModule(centerInsurance, {
  apiHostConfig: hosts,
  routerConfigs: zarovRouterConfigs,
  homeWidgetConfigs: [
    {
      code: 'HOME_WIDGET_ZAROV',
      name: '安责险',
      order: 1,
      component: () => loadCode(() => import('./widget/ZarovHome.vue')).then(({ default: home }) => home),
    },
  ],
  processSyncAfterLogin: [
    {
      // Only started: a login neither waits for the insurance record nor fails with it.
      run: () => {
        import('./store').then(({ useZarov }) => useZarov().getZovUserInfo()).catch(() => {})
        return undefined
      },
    },
  ],
})
