import { createRouter, createWebHashHistory, type RouteRecordRaw } from 'vue-router'
import LayoutHost from '@/layouts/LayoutHost.vue'
import { constantRepo } from '../constant/constantRepo'
import { currentSession, currentVisitLog } from '../session'
import { toast } from '../toast'
import { dateFormat } from '../utils/dateFormat'

export const MAIN_SCREEN = '/platform/main'
export const LOCK_SCREEN = '/login/authenticationPage'

export const router = createRouter({
  history: createWebHashHistory(),
  routes: [],
  scrollBehavior: (_to, _from, savedPosition) => savedPosition ?? { top: 0 },
})

/** Makes every registered route a child of the root route, whose layout frames all screens. */
export function loadRouterConfigs(children: RouteRecordRaw[]) {
  if (children.length) router.addRoute({ path: '/', name: 'root', redirect: '/login', component: LayoutHost, children })
}

/** Whoever goes further than the login screen waits for the modules that register behind it. */
router.beforeEach(async (to) => {
  if (to.name === 'Login') return true
  await constantRepo.complete()
  const isNew = !to.matched.length && router.resolve(to.fullPath).matched.length
  return isNew ? to.fullPath : true
})

router.beforeEach((to) => {
  const session = currentSession()
  if (session?.accessToken) {
    if (to.name === 'Login') {
      console.log('已登录，前往首页')
      return MAIN_SCREEN
    }
    // The main screen checks the session itself: there, a login whose answer got lost goes on.
    const isOpen = !session.isLocked || to.meta.anon || [MAIN_SCREEN, LOCK_SCREEN].includes(to.path)
    return isOpen || LOCK_SCREEN
  }
  if (to.meta.anon) return true
  toast.fail('认证失效，重新登录')
  return '/'
})

/** Only now does the visit end: the next screen has arrived, however often it was asked for. */
router.beforeResolve((_to, from) => {
  if (currentSession()?.accessToken && from.meta.log) currentVisitLog()?.saveRouterLog({ from }).catch(console.error)
})

router.afterEach((_to, _from, failure) => {
  if (!failure) currentVisitLog()?.SET_ENTER_PAGE_TIME(dateFormat(Date.now(), 'yyyy-MM-dd hh:mm:ss'))
})
