import { isAxiosError } from 'axios'
import { constantRepo } from '@/common/constant/constantRepo'
import { isUnanswered } from '@/common/failure'
import { isLoggedOut, LoggedOut } from '@/common/session'
import { messageOf, toast } from '@/common/toast'
import { textOf } from '@/common/utils/textOf'
import { authApi, type LoginReply } from '../api'
import { loginSteps } from './loginSteps'
import { clearBeforeLogout, logout } from './logout'
import type { SessionFields } from './sessionFields'

/** Whether an answer got lost while the session went on. */
const isLost = (error: unknown) => isUnanswered(error) && !isLoggedOut(error)

/** What the network said. The words of a failed step would not tell the user that another place may help. */
const reasonOfLoss = (error: unknown): string =>
  error instanceof Error && error.cause && !isAxiosError(error) ? reasonOfLoss(error.cause) : messageOf(error)

/** Keeps the session that a token call has answered with. What the answer lacks is taken from `known`. */
function keepTokens(store: SessionFields, reply: LoginReply | null, known: LoginReply) {
  if (Number(reply?.code) === 1) {
    clearBeforeLogout(store)
    throw new Error(reply?.msg || '密码错误或用户不存在')
  }
  if (!reply?.access_token || !reply.refresh_token) throw new Error('登录失败')
  store.SET_ACCOUNT_INFO({ username: String(reply.username || known.username || '') })
  store.SET_ACCESS_TOKEN(reply.access_token)
  store.SET_REFRESH_TOKEN(reply.refresh_token)
  store.SET_LOGIC_TREE_CODE(reply.orgLogicCode || known.orgLogicCode || '')
  const products = reply.azureOwlProductVos ?? []
  if (products.length) {
    store.SET_ALLOWED_PRODUCT([...products].sort((a, b) => textOf(b.productFlag).localeCompare(textOf(a.productFlag))))
  }
  store.SET_ALL_USER_INFO_LOAD_FINISHED(false)
  store.SET_TOKEN_REFRESHED(true)
}

/** The ways to begin a session: by password, by a code sent to the phone, or by the tokens of an earlier run. */
export function logins(store: SessionFields) {
  const steps = loginSteps(store)

  function begin(reply: LoginReply | null, known: LoginReply) {
    keepTokens(store, reply, known)
    steps.beginAnew()
  }

  /** Loads what the modules need of the user. A failure ends the session, unless that `survives` it. */
  async function load(survives: (error: unknown) => boolean = () => false) {
    const isOver = steps.watchLogin()
    let loading: 'user' | 'code' | 'modules' = 'user'
    try {
      await steps.loadUser()
      loading = 'code'
      await constantRepo.complete()
      if (isOver()) throw new LoggedOut()
      loading = 'modules'
      await steps.loadForModules()
    } catch (error) {
      // Without its code the app loads the page anew, and the user must still be signed in then.
      if (!isOver() && loading !== 'code' && !survives(error)) {
        // While the user isn't known, the screen that asked decides where to go on.
        await logout(store, loading === 'modules')
        toast.fail(error)
      }
      throw error
    }
    steps.startAsyncSteps()
    store.SET_ALL_USER_INFO_LOAD_FINISHED(true)
  }

  async function loginUnionByPwd(form: { mobile: string; password: string; validateCode: string; randomStr: string }) {
    const { mobile, password, validateCode, randomStr } = form
    const { data } = await authApi.loginByPassword(mobile, password, validateCode, randomStr)
    begin(data, { username: mobile })
    await load()
  }

  async function loginUnionBySms({ mobile, verifyCode }: { mobile: string; verifyCode: string }) {
    const { data } = await authApi.loginBySms(mobile, verifyCode)
    begin(data, { username: mobile })
    await load()
  }

  async function renewTokens() {
    const { refreshToken, accountInfo, logicTreeCode } = store
    const { data } = await authApi.loginByRefreshCode(refreshToken)
    // Who has logged out meanwhile is not signed in again.
    if (store.refreshToken !== refreshToken) throw new LoggedOut()
    begin(data, { username: accountInfo.username, orgLogicCode: logicTreeCode })
  }

  /** Only a refusal ends the session. After a lost answer, the next try goes on with what is missing. */
  async function renew() {
    if (!store.refreshToken) throw new Error('不存在认证信息，重新登录')
    let interruption = ''
    try {
      if (!store.tokenRefreshed) await renewTokens()
      await load(isLost)
    } catch (error) {
      if (isLost(error)) interruption = reasonOfLoss(error)
      throw error
    } finally {
      store.SET_INTERRUPTION(interruption)
    }
  }

  let renewal: Promise<void> | undefined
  /** A refresh token may serve only once: whoever asks during a renewal waits for the same one. */
  function loginUnionByRefreshToken() {
    renewal ??= renew().finally(() => {
      renewal = undefined
    })
    return renewal
  }

  return { loginUnionByPwd, loginUnionBySms, loginUnionByRefreshToken }
}
