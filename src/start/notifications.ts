import { watch } from 'vue'
import { APP_CONFIG } from '@/common/config/appConfig'
import { tell } from '@/common/dialog'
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
    native('JPush.setDebugMode')?.(true)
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

/** Shows a notification that the user opened, and then what it leads to. */
export async function onOpenNotification(event: Event) {
  const { extras = {} } = event as Event & { extras?: Extras }
  if (!(await tell(extras['cn.jpush.android.ALERT'] ?? '', '通知'))) return
  const { urlType, url = '' } = extras
  if (urlType === 'External' && /^https?:\/\//i.test(url)) openOutside(url)
  if (urlType === 'H5' && url.startsWith('/') && isOpen(url)) await openScreen(url)
}

/** By way of the main screen, where the back step leads, and after the whole login, which ends on that screen. */
async function openScreen(path: string) {
  if (router.currentRoute.value.path !== MAIN_SCREEN) await router.push(MAIN_SCREEN)
  await unlocked()
  setTimeout(() => router.push(path), STEP_TIME)
}

function unlocked() {
  const authorization = useAuthorization()
  return new Promise<void>((resolve) => {
    const stop = watch(
      () => authorization.allUserInfoLoadFinished,
      (open) => {
        if (!open) return
        resolve()
        queueMicrotask(() => stop())
      },
      { immediate: true },
    )
  })
}
