import { router } from './router/router'
import { toast } from './toast'

/** Blocks taps while a screen waits for what it shows, but none on the next one. */
export function loadingHere(text = '加载中...', limit?: number) {
  const close = toast.loading(text, limit)
  const forget = router.afterEach((to, from) => {
    if (to.path !== from.path) close()
  })
  return () => {
    forget()
    close()
  }
}
