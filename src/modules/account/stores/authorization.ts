import { isAxiosError } from 'axios'
import { computed } from 'vue'
import { APP_CONFIG } from '@/common/config/appConfig'
import { constantRepo } from '@/common/constant/constantRepo'
import { isUnanswered } from '@/common/failure'
import { router } from '@/common/router/router'
import { dropCachedViews } from '@/common/router/viewCache'
import { isLoggedOut, LoggedOut } from '@/common/session'
import { DRAFTS, deleteDraftsOf } from '@/common/storage/drafts'
import { clearDB, type DbOwner, dbLocal } from '@/common/storage/moduleDb'
import { moduleStore } from '@/common/store/moduleStore'
import { store as rootStore } from '@/common/store/store'
import { messageOf, toast } from '@/common/toast'
import { textOf } from '@/common/utils/textOf'
import { authApi, type LoginReply } from '../api'
import { account } from '../module'
import { useAppConfig } from './appConfig'
import { loginSteps } from './loginSteps'
import { passwordReset } from './passwordReset'
import { type LoginFunc, sessionFields } from './sessionFields'

/**
 * What belongs to the phone rather than to the session; the lock records are bound to the account name, and each draft to
 * its writer.
 */
const OUTLIVES_LOGOUT: [owner: DbOwner, key: string][] = [
  [account, 'gesture'],
  [account, 'faceSecret'],
  [APP_CONFIG, 'registrationID'],
  [DRAFTS, 'list'],
]

/** Whether an answer got lost while the session went on. */
const isLost = (error: unknown) => isUnanswered(error) && !isLoggedOut(error)

/** What the network said: a step's own words would not tell that another place may help. */
const reasonOfLoss = (error: unknown): string =>
  error instanceof Error && error.cause && !isAxiosError(error) ? reasonOfLoss(error.cause) : messageOf(error)

/** The session of the signed-in user: how it begins, is renewed and ends. */
export const useAuthorization = moduleStore('Authorization', sessionFields, (store) => {
  const steps = loginSteps(store)

  async function loginUnionByPwd(form: { mobile: string; password: string; validateCode: string; randomStr: string }) {
    const { mobile, password, validateCode, randomStr } = form
    const { data } = await authApi.loginByPassword(mobile, password, validateCode, randomStr)
    return signIn(data, mobile)
  }

  async function loginUnionBySms({ mobile, verifyCode }: { mobile: string; verifyCode: string }) {
    const { data } = await authApi.loginBySms(mobile, verifyCode)
    return signIn(data, mobile)
  }

  async function signIn(reply: LoginReply, username: string) {
    keepTokens(reply, { username })
    await load()
  }

  let renewal: Promise<void> | undefined
  /** Whoever asks meanwhile waits for the same renewal: a refresh token may serve only once. */
  function loginUnionByRefreshToken() {
    renewal ??= renew().finally(() => {
      renewal = undefined
    })
    return renewal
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

  async function renewTokens() {
    const { refreshToken, accountInfo, logicTreeCode } = store
    const { data } = await authApi.loginByRefreshCode(refreshToken)
    // Who has logged out meanwhile is not signed in again.
    if (store.refreshToken !== refreshToken) throw new LoggedOut()
    keepTokens(data, { username: accountInfo.username, orgLogicCode: logicTreeCode })
  }

  /** Keeps the session that a token call has answered with, and what is `known` of the account where the answer lacks it. */
  function keepTokens(reply: LoginReply | null, known: LoginReply) {
    if (Number(reply?.code) === 1) {
      clearBeforeLogout()
      throw new Error(reply?.msg || '密码错误或用户不存在')
    }
    if (!reply?.access_token || !reply.refresh_token) throw new Error('登录失败')
    store.SET_ACCOUNT_INFO({ username: String(reply.username || known.username || '') })
    store.SET_ACCESS_TOKEN(reply.access_token)
    store.SET_REFRESH_TOKEN(reply.refresh_token)
    store.SET_LOGIC_TREE_CODE(reply.orgLogicCode || known.orgLogicCode || '')
    const products = reply.azureOwlProductVos ?? []
    if (products.length) {
      store.SET_ALLOWED_PRODUCT(
        [...products].sort((a, b) => textOf(b.productFlag).localeCompare(textOf(a.productFlag))),
      )
    }
    store.SET_ALL_USER_INFO_LOAD_FINISHED(false)
    store.SET_TOKEN_REFRESHED(true)
  }

  /** Loads what the modules need of the user. A failure ends the session, unless that `survives` it. */
  async function load(survives: (error: unknown) => boolean = () => false) {
    const { accessToken } = store
    // Before that, only the screen that asked knows where to go on.
    let knowsUser = false
    // Without it the page begins anew, and he is to find himself signed in.
    let lacksCode = false
    try {
      await steps.loadUser()
      knowsUser = true
      lacksCode = true
      await constantRepo.complete()
      lacksCode = false
      await steps.loadForModules()
    } catch (error) {
      // The next user may have signed in since.
      if (store.accessToken === accessToken && !lacksCode && !survives(error)) {
        await logout(knowsUser)
        toast.fail(error)
      }
      throw error
    }
    steps.startAsyncSteps()
    store.SET_ALL_USER_INFO_LOAD_FINISHED(true)
  }

  /** Leaves nothing of this user to the next one, but the account name and what belongs to the phone. */
  function clearBeforeLogout() {
    const { accountInfo } = store
    const lasting = OUTLIVES_LOGOUT.map(([owner, key]) => ({
      db: dbLocal(owner),
      key,
      value: dbLocal(owner).dbGet(key),
    }))
    rootStore.clear()
    clearDB('local')
    clearDB('session')
    rootStore.resetFields()
    dropCachedViews()
    for (const { db, key, value } of lasting) if (value !== undefined) db.dbSet(key, value)
    store.SET_ACCOUNT_INFO({ username: accountInfo.username })
    useAppConfig().loadPlatformConfig(true).catch(console.error)
  }

  async function logout(toLogin = false) {
    clearBeforeLogout()
    if (!toLogin || router.currentRoute.value.name === 'Login') return
    await router.replace('/').catch(() => window.location.reload())
  }

  const userId = computed(() => String(store.userInfo.userDTO?.id ?? ''))

  /** By the user's own wish. Any other end of his session leaves him what he had not saved. */
  async function signOut() {
    deleteDraftsOf(userId.value)
    await logout(true)
  }

  function addLoginFunc(kind: LoginFunc) {
    if (!store.loginFunc.includes(kind)) store.SET_LOGIN_FUNC([kind, ...store.loginFunc])
  }

  function removeLoginFunc(kind: LoginFunc) {
    if (store.loginFunc.length > 1) store.SET_LOGIN_FUNC(store.loginFunc.filter((listed) => listed !== kind))
  }

  return {
    mineCode: computed(() => store.mineInfo.mineCode),
    mineName: computed(() => store.mineInfo.mineName),
    userId,
    loginUnionByPwd,
    loginUnionBySms,
    loginUnionByRefreshToken,
    logout,
    signOut,
    addLoginFunc,
    removeLoginFunc,
    ...passwordReset(store),
  }
})
