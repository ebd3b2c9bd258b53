import { APP_CONFIG } from '@/common/config/appConfig'
import { isEdition } from '@/common/config/editions'
import { constantRepo } from '@/common/constant/constantRepo'
import { unwrap } from '@/common/request/unwrap'
import { LoggedOut } from '@/common/session'
import { dbLocal } from '@/common/storage/moduleDb'
import { toast } from '@/common/toast'
import { authApi } from '../api'
import type { SessionFields } from './sessionFields'

/** The push service may name this phone some seconds after the login. */
const PUSH_CHECKS = 10
const PUSH_PERIOD = 1000

/** What the modules need to know of the user, once his tokens have come. */
export function loginSteps(store: SessionFields) {
  /** What the present login has done. The next one begins anew, even if the service answers it with the same token. */
  let done = new Set<unknown>()

  /** Tells whether the login that goes on now has ended since. */
  function watchLogin() {
    const { accessToken } = store
    const doneNow = done
    return () => store.accessToken !== accessToken || done !== doneNow
  }

  /** Takes the steps one after another. The next try leaves out those that are done. */
  async function take(steps: (() => unknown)[]) {
    const isOver = watchLogin()
    for (const step of steps) {
      if (done.has(step)) continue
      await step()
      if (isOver()) throw new LoggedOut()
      done.add(step)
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

  async function loadDictionaries() {
    await Promise.all(constantRepo.DICT_LOADER.map((load) => load().then(console.log)))
    console.log('字典加载完成')
  }

  async function bindPushOnceRegistered() {
    const { accessToken } = store
    for (let check = 0; check < PUSH_CHECKS && store.accessToken === accessToken; check++) {
      const registrationId = dbLocal(APP_CONFIG).dbGet<string>('registrationID')
      if (registrationId) {
        authApi.bindMsgPushEquipment(registrationId).then(({ data }) => console.log(data), console.log)
        return
      }
      await new Promise((resolve) => setTimeout(resolve, PUSH_PERIOD))
    }
  }

  return {
    watchLogin,

    /** Each login takes all steps. Only a try after a lost answer goes on where the last one stopped. */
    beginAnew() {
      done = new Set()
    },

    /** Comes first: the other steps ask in the name of the user, and of his mine. */
    async loadUser() {
      if (isEdition('center') && !store.allowedProducts.length) throw new Error('没有可用产品')
      await take([loadUserInfo])
    },

    /** What he may do, and what the modules begin with. */
    async loadForModules() {
      await take([loadDutyInfo, loadUserModules, ...constantRepo.PROCESS_SYNC_FUNC_AFTER_LOGIN])
      console.log('同步PostLoginProcess完成')
    },

    /** Runs while the user is at work already. */
    startAsyncSteps() {
      const steps = [loadDictionaries, ...constantRepo.PROCESS_ASYNC_FUNC_AFTER_LOGIN]
      if (isEdition('mine')) steps.push(bindPushOnceRegistered)
      Promise.all(steps.map(async (step) => step())).then(
        () => console.log('异步PostLoginProcess完成'),
        (error) => console.log(error),
      )
    },
  }
}
