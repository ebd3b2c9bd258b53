import { LOCK_SCREEN, router } from '@/common/router/router'
import { isLoggedOut } from '@/common/session'
import { toast } from '@/common/toast'
import { useAuthorization } from '../store'

/** Lets a session from an earlier run into the main screen: renewed silently, or unlocked first where a lock is set. */
export async function sessionCheck() {
  const authorization = useAuthorization()
  if (authorization.tokenRefreshed && authorization.allUserInfoLoadFinished) return true
  // Whoever tries again after a lost answer has unlocked it already.
  if (authorization.isLocked && !authorization.interruption) return LOCK_SCREEN
  try {
    await authorization.loginUnionByRefreshToken()
    return true
  } catch (error) {
    console.error(error)
    if (authorization.interruption) return LOCK_SCREEN
    // Whoever has left meanwhile stays where he is now.
    if (isLoggedOut(error)) return router.currentRoute.value.path === LOCK_SCREEN ? '/' : false
    await authorization.logout()
    toast.fail('登录失败，请重新登录')
    return '/'
  }
}
