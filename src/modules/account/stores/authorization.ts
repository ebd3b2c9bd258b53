import { computed } from 'vue'
import { APP_CONFIG } from '@/common/config/appConfig'
import { isEdition } from '@/common/config/editions'
import { constantRepo } from '@/common/constant/constantRepo'
import { saying } from '@/common/failure'
import { succeeded, unwrap } from '@/common/request/unwrap'
import { router } from '@/common/router/router'
import { dropCachedViews } from '@/common/router/viewCache'
import { LoggedOut } from '@/common/session'
import { DRAFTS, deleteDraftsOf } from '@/common/storage/drafts'
import { clearDB, type DbOwner, dbLocal } from '@/common/storage/moduleDb'
import { field, local, moduleStore, session, wholeRun } from '@/common/store/moduleStore'
import { store as rootStore } from '@/common/store/store'
import { toast } from '@/common/toast'
import { textOf } from '@/common/utils/textOf'
import { authApi, type Duty, type LoginReply, type Product, smsApi, type UserInfo } from '../api'
import { account } from '../module'
import { useAppConfig } from './appConfig'

/** How a start of the app opens the stored session; all but the phone number unlock it on the phone itself. */
export const LOGIN_FUNC_TYPE = {
  PHONE_NUM: 'PHONE_NUM',
  FINGERPRINT: 'FINGERPRINT',
  FACE: 'FACE',
  GESTURE: 'GESTURE',
} as const
export type LoginFunc = keyof typeof LOGIN_FUNC_TYPE

export const LOGIN_FUNC_TYPE_LABEL: Record<LoginFunc, string> = {
  PHONE_NUM: '手机号密码登录',
  FINGERPRINT: '指纹登录',
  FACE: '刷脸登录',
  GESTURE: '手势登录',
}

/** "00" sent, "01" the code sent earlier still holds, "02" no such account, "03" asked for too often. */
type ResetCodeResult = '00' | '01' | '02' | '03'

const RESET_REFUSALS: [said: string, result: ResetCodeResult][] = [
  ['未失效', '01'],
  ['不存在', '02'],
  ['次数', '03'],
]
const RESET_WAIT = 60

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

/** The session of the signed-in user. */
export const useAuthorization = moduleStore(
  'Authorization',
  {
    passwordLogin: field('SET_PASSWORD_LOGIN', true, wholeRun),
    accountInfo: field('SET_ACCOUNT_INFO', {} as { username?: string }, local(account, 'accountInfo')),
    loginFunc: field('SET_LOGIN_FUNC', ['PHONE_NUM'] as LoginFunc[], local(account, 'loginFunc')),
    accessToken: field('SET_ACCESS_TOKEN', '', local(account, 'accessToken')),
    refreshToken: field('SET_REFRESH_TOKEN', '', local(account, 'refreshToken')),
    logicTreeCode: field('SET_LOGIC_TREE_CODE', '', local(account, 'logicTreeCode')),
    allowedProducts: field('SET_ALLOWED_PRODUCT', [] as Product[], local(account, 'allowedProduct')),
    tokenRefreshed: field('SET_TOKEN_REFRESHED', false, session(account, 'tokenRefreshed')),
    userInfo: field('SET_USER_INFO', {} as UserInfo, local(account, 'userInfo')),
    dutyInfo: field('SET_DUTY_INFO', {} as Partial<Duty>, local(account, 'dutyInfo')),
    userModules: field('SET_USER_MODULES', [] as string[], local(account, 'userModules')),
    allUserInfoLoadFinished: field(
      'SET_ALL_USER_INFO_LOAD_FINISHED',
      false,
      session(account, 'allUserInfoLoadFinished'),
    ),
    mineInfo: field('SET_CURRENT_MINE_INFO', { mineCode: '', mineName: '' }, local(account, 'mineInfo')),
    resetPwdCountdown: field('SET_RESET_PWD_COUNTDOWN', 0, wholeRun),
  },
  (store) => {
    async function loginUnionByPwd(form: {
      mobile: string
      password: string
      validateCode: string
      randomStr: string
    }) {
      const { mobile, password, validateCode, randomStr } = form
      const answer = await authApi.loginByPassword(mobile, password, validateCode, randomStr)
      return loginUnion(answer, { username: mobile })
    }

    async function loginUnionBySms({ mobile, verifyCode }: { mobile: string; verifyCode: string }) {
      return loginUnion(await authApi.loginBySms(mobile, verifyCode), { username: mobile })
    }

    let renewal: Promise<void> | undefined
    /** Whoever asks meanwhile waits for the same renewal: a refresh token may serve only once. */
    function loginUnionByRefreshToken() {
      renewal ??= renew().finally(() => {
        renewal = undefined
      })
      return renewal
    }

    async function renew() {
      const { refreshToken, accountInfo, logicTreeCode } = store
      if (!refreshToken) throw new Error('不存在认证信息，重新登录')
      const answer = await authApi.loginByRefreshCode(refreshToken)
      // Who has logged out meanwhile is not signed in again.
      if (store.refreshToken !== refreshToken) throw new LoggedOut()
      return loginUnion(answer, { username: accountInfo.username, orgLogicCode: logicTreeCode })
    }

    /**
     * Keeps the session of a token call's answer, with what is `known` of the account where the answer lacks it, and loads
     * what the modules need of the user.
     */
    async function loginUnion({ data: reply }: { data: LoginReply }, known: LoginReply) {
      if (Number(reply?.code) === 1) {
        clearBeforeLogout()
        throw new Error(reply.msg || '密码错误或用户不存在')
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
      try {
        await onAuthSuccess()
      } catch (error) {
        // A failed step has already ended this session, and the next user may have signed in since.
        if (store.accessToken === reply.access_token) clearBeforeLogout()
        throw error
      }
    }

    async function onAuthSuccess() {
      const { accessToken } = store
      store.SET_TOKEN_REFRESHED(true)
      if (isEdition('center') && !store.allowedProducts.length) throw new Error('没有可用产品')
      await loadUserInfo()
      await constantRepo.complete()
      try {
        for (const step of [loadDutyInfo, loadUserModules, ...constantRepo.PROCESS_SYNC_FUNC_AFTER_LOGIN]) {
          await step()
          if (store.accessToken !== accessToken) throw new LoggedOut()
        }
      } catch (error) {
        if (store.accessToken === accessToken) {
          await logout(true)
          toast.fail(error)
        }
        throw error
      }
      console.log('同步PostLoginProcess完成')
      startAsyncSteps()
      store.SET_ALL_USER_INFO_LOAD_FINISHED(true)
    }

    function startAsyncSteps() {
      const steps = [loadDictionaries, ...constantRepo.PROCESS_ASYNC_FUNC_AFTER_LOGIN]
      if (isEdition('mine')) steps.push(bindPushOnceRegistered)
      Promise.all(steps.map(async (step) => step())).then(
        () => console.log('异步PostLoginProcess完成'),
        (error) => console.log(error),
      )
    }

    async function loadDictionaries() {
      await Promise.all(constantRepo.DICT_LOADER.map((load) => load().then(console.log)))
      console.log('字典加载完成')
    }

    /** The push service may name this phone some seconds after the login. */
    async function bindPushOnceRegistered() {
      const { accessToken } = store
      for (let check = 0; check < 10 && store.accessToken === accessToken; check++) {
        const registrationId = dbLocal(APP_CONFIG).dbGet<string>('registrationID')
        if (registrationId) {
          authApi.bindMsgPushEquipment(registrationId).then(({ data }) => console.log(data), console.log)
          return
        }
        await new Promise((resolve) => setTimeout(resolve, 1000))
      }
    }

    async function loadUserInfo() {
      const userInfo = await unwrap(authApi.loadUnionUserInfo(), '获取用户信息失败', { ownText: true })
      const { orgId, orgCode, orgName } = userInfo?.userDTO ?? {}
      if (!orgId || !orgCode) throw new Error('未配置机构信息')
      store.SET_USER_INFO(userInfo)
      console.log('获取用户信息成功')
      // A mine user's organisation is the mine.
      if (isEdition('mine')) {
        store.SET_CURRENT_MINE_INFO({ mineCode: String(orgCode), mineName: orgName ?? '' })
        console.log(`设置当前煤矿编码成功: ${orgCode}-${orgName}`)
      }
    }

    /** The duty is only shown: without it a login goes on. */
    async function loadDutyInfo() {
      const [firstDuty] = store.userInfo.dutys ?? []
      if (!firstDuty) return
      await unwrap(authApi.loadUserDutyInfo(firstDuty)).then(store.SET_DUTY_INFO, toast.fail)
    }

    async function loadUserModules() {
      try {
        store.SET_USER_MODULES((await unwrap(authApi.loadMyModules())) ?? [])
        console.log('获取用户模块信息成功')
      } catch (error) {
        console.log('获取用户模块信息失败')
        throw error
      }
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

    /** Asks for a code to reset the password with; rejects when none can have been sent. */
    async function sendMsgCodeForResetPwd(mobile: string): Promise<ResetCodeResult> {
      const failed = '验证码发送失败'
      const { data: answer } = await smsApi.sendSmsCode(mobile, 'resetpwd').catch(saying(failed))
      const { data: sent, msg } = answer ?? {}
      const answered = succeeded(answer)
      if (answered && typeof sent !== 'boolean') throw new Error(failed)
      if (answered && sent) {
        countDown()
        return '00'
      }
      const refusal = RESET_REFUSALS.find(([said]) => answered && msg?.includes(said))
      if (refusal) return refusal[1]
      throw new Error(msg || failed)
    }

    let countdown: ReturnType<typeof setInterval> | undefined
    function countDown() {
      clearInterval(countdown)
      store.SET_RESET_PWD_COUNTDOWN(RESET_WAIT)
      countdown = setInterval(() => {
        store.SET_RESET_PWD_COUNTDOWN(store.resetPwdCountdown - 1)
        if (store.resetPwdCountdown <= 0) clearInterval(countdown)
      }, 1000)
    }

    const changePassword = ({ mobile, code, password }: { mobile: string; code: string; password: string }) =>
      unwrap(authApi.resetPwd(mobile, code, password))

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
      sendMsgCodeForResetPwd,
      changePassword,
      addLoginFunc,
      removeLoginFunc,
    }
  },
)
