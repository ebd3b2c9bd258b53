/*
 * Keeps the usage log and the state of the video-call component. Page visits and call activities
 * are sent to the log service only when both their times and the user are known. For calls,
 * `fetchMyEcInfo` must have put the user's own account into the store before `initWeLink` signs in
 * with it; a copy in the secure storage brings it back after a restart. `clear` undoes all this,
 * and a count of sign-outs lets an `initWeLink` still under way notice that its user has left.
 */
import type { RouteLocationNormalized } from 'vue-router'
import { currentAppInfo } from '@/common/config/editions'
import { listOf } from '@/common/request/unwrap'
import { LoggedOut } from '@/common/session'
import { field, moduleStore, session, wholeRun } from '@/common/store/moduleStore'
import { dateFormat } from '@/common/utils/dateFormat'
import { useAuthorization } from '@/modules/account/store'
import { requestCallPermissions } from '@/platform/permissions'
import { secureStorage } from '@/platform/secureStorage'
import { onShellReady } from '@/platform/shell'
import { WeLinkUtil } from '@/platform/weLink'
import { type EcEntry, feedbackEcApi, feedbackLogApi } from './api'
import { ANDROID_ACTIVITY_CONST, feedback } from './module'

type EcAccount = Pick<EcEntry, 'ECAccount' | 'ECPassword'>

/** What the enrichment reads of a contact and adds to it. */
interface EcUser {
  phone?: string
  UCAccount?: string
  UCBindno?: string
  ECstatus?: number
  isSelect?: number
}

/**
 * One key for writing, reading back and removing; `clear` would miss the copy if they differed.
 */
const EC_INFO_KEY = 'myEcInfo'
const TIME = 'yyyy-MM-dd hh:mm:ss'

interface Activity {
  name: string
  enterTime?: string
  leaveTime?: string
}

/** How usage is logged and the video-call component is set up, for the rest of the app. */
export const useFeedback = moduleStore(
  'Feedback',
  {
    initFinished: field('SET_ADDRESS_BOOK_INIT_FINISHED', false, session(feedback, 'addressBookInitFinished')),
    myEcInfo: field('SET_MY_EC_INFO', {} as EcAccount),
    enterPageTime: field('SET_ENTER_PAGE_TIME', '', wholeRun),
  },
  (store) => {
    // Holds the times reported so far for each class, between one report and the next. The name is
    // sent as the page name.
    const activities: Record<string, Activity> = {
      [ANDROID_ACTIVITY_CONST.CALL_OUT]: { name: '通信' },
      [ANDROID_ACTIVITY_CONST.LOGIN]: { name: '登录' },
      [ANDROID_ACTIVITY_CONST.LOGOUT]: { name: '退出' },
    }

    /** The user as the log names him; nobody while his organisation isn't known. */
    function visitor() {
      const { accountInfo, userInfo } = useAuthorization()
      const orgCode = userInfo.userDTO?.orgCode
      // The username is required as well. Both log functions send nothing when this is undefined.
      return orgCode && accountInfo.username ? { username: accountInfo.username, orgCode } : undefined
    }

    async function saveRouterLog({ from }: { from: RouteLocationNormalized }) {
      const user = visitor()
      if (!store.enterPageTime || !user) return
      // The fields go out in the order written here, which the tests check. The enter time is left
      // standing.
      await feedbackLogApi.saveLog({
        enterTime: store.enterPageTime,
        ...user,
        pageName: from.meta.page ?? '',
        subSystem: from.meta.moduleKey ?? '',
        packageName: currentAppInfo.packageName,
        leaveTime: dateFormat(Date.now(), TIME),
      })
    }

    /** The component reports the two ends of an activity together or one by one; a record needs both. */
    async function saveAndroidActivityLog(report: { clsName: string; enterTime?: number; leaveTime?: number }) {
      // Classes other than the three in `activities` are ignored.
      const activity = activities[report.clsName]
      if (!activity) return
      // A report with only one end leaves the other as an earlier report set it.
      if (report.enterTime) activity.enterTime = dateFormat(report.enterTime, TIME)
      if (report.leaveTime) activity.leaveTime = dateFormat(report.leaveTime, TIME)
      const { name, enterTime, leaveTime } = activity
      const user = visitor()
      // If only the user is missing, both times are kept for the next report.
      if (!enterTime || !leaveTime || !user) return
      // Forgotten before the request starts, so a report that comes in meanwhile opens a new
      // record. If the request fails, this visit is not sent again.
      activity.enterTime = undefined
      activity.leaveTime = undefined
      await feedbackLogApi.saveLog({
        enterTime,
        leaveTime,
        ...user,
        pageName: name,
        subSystem: '可视化通信',
        packageName: 'com.vornix.strataweb.vit',
      })
    }

    async function readBackEcInfo() {
      const saved = await secureStorage.get(EC_INFO_KEY)
      // Looks at the token after the wait, so an account read from the storage isn't put back into
      // the store for a user who is no longer signed in.
      if (saved && useAuthorization().accessToken) store.SET_MY_EC_INFO(JSON.parse(saved))
    }
    // Reading waits for the shell, because the storage is reached through one of its plugins.
    onShellReady(() => readBackEcInfo().catch(console.error))

    const fetchEcEntries = (phones: string[]) =>
      listOf(feedbackEcApi.fetchEcInfo(phones), '获取EC号信息失败', { ownText: true, ownReason: true })

    async function fetchMyEcInfo() {
      const { username = '' } = useAuthorization().accountInfo
      // The username serves as the phone number to ask for, and only the first entry of the answer
      // is looked at.
      const [own] = await fetchEcEntries([username])
      if (!own?.ECAccount || !own.ECPassword) throw new Error('当前账号未注册EC号信息')
      const info = { ECAccount: own.ECAccount, ECPassword: own.ECPassword }
      store.SET_MY_EC_INFO(info)
      // Not waited for: if the storage fails, the account still works for this run and is merely
      // missing after a restart.
      secureStorage.set(EC_INFO_KEY, JSON.stringify(info)).catch(console.error)
      return info
    }

    async function fetchUsersEcInfo<User extends EcUser>({ addressBookUsers }: { addressBookUsers: readonly User[] }) {
      const phones = addressBookUsers.map(({ phone }) => phone ?? '')
      const entries = await fetchEcEntries(phones)
      console.log(`获取通讯录EC信息成功,共${entries.length}条用户数据`)
      // Entries without a phone are dropped, and of several with the same phone the last stays.
      // Both sides are turned into strings, so a number 1 from the service meets the contact's
      // '1'.
      const byPhone = new Map(entries.filter(({ Phone }) => Phone).map((entry) => [String(entry.Phone), entry]))
      return addressBookUsers.map((user): User => {
        const entry = byPhone.get(String(user.phone))
        // A contact without an entry is returned as the same object, not as a copy.
        if (!entry) return user
        const { ECAccount, ECBindno, Status, isSelect } = entry
        return { ...user, UCAccount: ECAccount, UCBindno: ECBindno, ECstatus: Status ?? 0, isSelect: isSelect ?? 0 }
      })
    }

    // Only ever goes up. `initWeLink` compares it before and after its waits; a flag could have
    // been set back by the next login in between.
    let signOuts = 0
    /** The next user of the phone must not call in this one's name. */
    function signOutOfCalls() {
      signOuts += 1
      // The count and the flag come before the call to the component, so they hold even if
      // `logout` throws.
      store.SET_ADDRESS_BOOK_INIT_FINISHED(false)
      try {
        if (WeLinkUtil.isReady()) WeLinkUtil.logout()
      } catch (error) {
        console.error(error)
      }
    }

    async function initWeLink(users: readonly EcUser[] | undefined) {
      if (!WeLinkUtil.isReady() || !users?.length) throw new Error('未加载WeLink插件，取消初始化通讯组件')
      // Taken before the permission dialog, which may stay open for as long as the user likes.
      const signOutsBefore = signOuts
      const granted = await requestCallPermissions().catch((error) => {
        console.error(error)
        throw new Error('获取权限失败，取消初始化通讯组件')
      })
      // Read only after the permission has been settled, so it is the account held at that moment.
      const { ECAccount = '', ECPassword = '' } = store.myEcInfo
      try {
        if (!granted) throw new Error('未授予权限')
        // Stops before the component is started if the user signed out during the permission
        // request.
        if (signOuts !== signOutsBefore) throw new LoggedOut()
        await WeLinkUtil.init(ECAccount, ECPassword)
        if (signOuts !== signOutsBefore) {
          // The component was still starting then, and has signed him in since.
          signOutOfCalls()
          throw new LoggedOut()
        }
      } catch (error) {
        console.error(error)
        // Callers get this one text for a missing permission, a sign-out and a failing component
        // alike; the actual reason is only in the console.
        throw new Error('初始化通讯组件失败')
      }
      console.log('初始化通讯组件成功')
      store.SET_ADDRESS_BOOK_INIT_FINISHED(true)
      const now = Date.now()
      // A login has no duration, so both ends carry the same moment and the record is complete at
      // once. A failure to log it doesn't undo the setup.
      const login = { clsName: ANDROID_ACTIVITY_CONST.LOGIN, enterTime: now, leaveTime: now }
      saveAndroidActivityLog(login).catch(console.error)
      return true
    }

    async function clear() {
      // The account leaves the memory first, then the component signs out, and last the stored
      // copy goes. An error in either of the later steps is logged and doesn't reach the caller.
      store.SET_MY_EC_INFO({})
      signOutOfCalls()
      await secureStorage.remove(EC_INFO_KEY).catch(console.error)
    }

    return { saveRouterLog, saveAndroidActivityLog, fetchMyEcInfo, fetchUsersEcInfo, initWeLink, clear }
  },
)
