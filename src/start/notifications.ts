import { watch } from 'vue'
import { isNavigationFailure, NavigationFailureType } from 'vue-router'
import { APP_CONFIG } from '@/common/config/appConfig'
import { currentAppInfo } from '@/common/config/editions'
import { constantRepo } from '@/common/constant/constantRepo'
import { tellUntilAnswered } from '@/common/dialog'
import { isOpen } from '@/common/router/openPath'
import { MAIN_SCREEN, router } from '@/common/router/router'
import { dbLocal } from '@/common/storage/moduleDb'
import { useAuthorization } from '@/modules/account/store'
import { deviceInfo, native, openOutside } from '@/platform/shell'

/** What a notification brings along; all of it comes from outside. */
interface Extras {
  'cn.jpush.android.ALERT'?: string
  urlType?: string
  url?: string
}

const ID_PERIOD = 5000
const ID_TRIES = 2
const STEP_TIME = 1000

/** Registers the phone with the push service, whose id for it may take some seconds to come. */
export function bindRegistrationID() {
  try {
    document.addEventListener('jpush.receiveRegistrationId', (event) =>
      console.log('receiveRegistrationId', JSON.stringify(event)),
    )
    native('JPush.setDebugMode')?.(!currentAppInfo.release)
    native('JPush.init')?.()
    let answers = 0
    const timer = setInterval(() => {
      native('JPush.getRegistrationID')?.((id: unknown) => {
        answers += 1
        const known = typeof id === 'string' && id !== ''
        if (known) dbLocal(APP_CONFIG).dbSet('registrationID', id)
        if (known || answers >= ID_TRIES) clearInterval(timer)
      })
    }, ID_PERIOD)
    if (deviceInfo()?.platform !== 'Android') native('JPush.setApplicationIconBadgeNumber')?.(0)
  } catch (error) {
    console.log('An exception has been occured when init JPush plugin.', error)
  }
}

let queue = Promise.resolve()

/** Shows a notification that the user opened, and then what it leads to; the next one waits for both. */
export function onOpenNotification(event: Event) {
  const { extras = {} } = event as Event & { extras?: Extras }
  const { username } = useAuthorization().accountInfo
  queue = queue.then(() => present(extras, username)).catch(console.error)
}

async function present(extras: Extras, username?: string) {
  if (!isFor(username) || !(await tellUntilAnswered(extras['cn.jpush.android.ALERT'] ?? '', '通知'))) return
  const { urlType, url = '' } = extras
  if (urlType === 'External' && /^https?:\/\//i.test(url)) openOutside(url)
  if (urlType === 'H5' && url.startsWith('/')) await openScreen(url, username)
}

/** Whether a notification that came for this user may be shown now. What came before the first login is for anybody. */
const isFor = (username?: string) => !username || useAuthorization().accountInfo.username === username

/**
 * Waits for the login, and for the modules that know the screen. Opens the main screen first, where the step back then
 * leads.
 */
async function openScreen(path: string, username?: string): Promise<void> {
  await sessionOpen()
  await constantRepo.complete()
  if (!isFor(username) || !isOpen(path)) return
  await openMain()
  await new Promise((resolve) => setTimeout(resolve, STEP_TIME))
  // The session may have ended on the way.
  if (useAuthorization().allUserInfoLoadFinished) await router.push(path)
  else await openScreen(path, username)
}

/** The login is on its way there as well. Where that cuts this way short, the main screen has yet to arrive. */
async function openMain(): Promise<void> {
  if (router.currentRoute.value.path === MAIN_SCREEN) return
  const outcome = await router.push(MAIN_SCREEN)
  const isCutShort = isNavigationFailure(outcome, NavigationFailureType.cancelled)
  if (isCutShort && useAuthorization().allUserInfoLoadFinished) await openMain()
}

function sessionOpen() {
  const authorization = useAuthorization()
  return new Promise<unknown>((resolve) => {
    if (authorization.allUserInfoLoadFinished) resolve(true)
    else watch(() => authorization.allUserInfoLoadFinished, resolve, { once: true })
  })
}
