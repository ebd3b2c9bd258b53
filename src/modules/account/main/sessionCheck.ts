import { router } from '@/common/router/router'
import { isLoggedOut } from '@/common/session'
import { toast } from '@/common/toast'
import { useAuthorization } from '../store'

const UNLOCKING = '/login/authenticationPage'

/** Lets a session from an earlier run into the main screen: renewed silently, or unlocked first where a lock is set. */
export async function sessionCheck() {
  const authorization = useAuthorization()
  if (authorization.tokenRefreshed && authorization.allUserInfoLoadFinished) return true
  const [kind = 'PHONE_NUM'] = authorization.loginFunc
  // Whoever tries again after a lost answer has unlocked it already.
  if (kind !== 'PHONE_NUM' && !authorization.interruption) return UNLOCKING
  try {
    await authorization.loginUnionByRefreshToken()
    return true
  } catch (error) {
    console.error(error)
    if (authorization.interruption) return UNLOCKING
    // Whoever has left meanwhile stays where he is now.
    if (isLoggedOut(error)) return router.currentRoute.value.path === UNLOCKING ? '/' : false
    await authorization.logout()
    toast.fail('登录失败，请重新登录')
    return '/'
  }
}
