import { isLoggedOut } from '@/common/session'
import { toast } from '@/common/toast'
import { useAuthorization } from '../store'

/** Lets a session from an earlier run into the main screen: renewed silently, or unlocked first where a lock is set. */
export async function sessionCheck() {
  const authorization = useAuthorization()
  if (authorization.tokenRefreshed) return true
  const [kind = 'PHONE_NUM'] = authorization.loginFunc
  if (kind !== 'PHONE_NUM') return '/login/authenticationPage'
  try {
    await authorization.loginUnionByRefreshToken()
    return true
  } catch (error) {
    console.error(error)
    if (!isLoggedOut(error)) {
      await authorization.logout()
      toast.fail('登录失败，请重新登录')
    }
    return '/'
  }
}
