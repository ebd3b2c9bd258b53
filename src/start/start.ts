import { createApp } from 'vue'
import { isNavigationFailure } from 'vue-router'
import { appConfig } from '@/common/config/appConfig'
import { currentAppInfo, runAs } from '@/common/config/editions'
import { loadSettings, settings } from '@/common/config/settings'
import { constantRepo } from '@/common/constant/constantRepo'
import { settledRoutes } from '@/common/constant/settledRoutes'
import { keepPlaces } from '@/common/router/places'
import { loadCode } from '@/common/router/route'
import { loadRouterConfigs, router } from '@/common/router/router'
import { connect } from '@/common/session'
import { pinia } from '@/common/store/store'
import { messageOf } from '@/common/toast'
import { dateFormat } from '@/common/utils/dateFormat'
import { LogUtil } from '@/common/utils/logUtil'
import { PlatformUtil } from '@/common/utils/platformUtil'
import { reviveUnsent } from '@/components/form/outbox'
import account from '@/modules/account'
import { useAuthorization } from '@/modules/account/store'
import { feedback } from '@/modules/feedback/module'
import App from './App.vue'
import { healLostCode } from './lostCode'
import { dropStrayTaps } from './strayTaps'

declare global {
  /** What index.html has at hand before any of this code has come. */
  interface Window {
    settingsAnswer: Promise<Response | undefined>
    /** Takes the place of the whole page. */
    showStartProblem: (reason: string) => void
    /** Loads the page again, once a minute at most, if the server has it. */
    beginAnew: () => Promise<void>
    /** What the server answers to a request for a file; 0 if the network has lost it. */
    statusOf: (file: string) => Promise<number>
  }
}

/** How long the login screen has the phone to itself. */
const HEAD_START = 1000

/**
 * From the page's address to the first screen, over a phone's slow network: the page comes first, then all code with the
 * settings beside it, then the configuration. Without any of them the app can't do anything.
 */
export async function start() {
  try {
    await loadSettings(window.settingsAnswer)
    runAs(settings.edition)
    introduce()
    await appConfig.loadConfig(true, true)
    install()
    dropStrayTaps()
    healLostCode()
    keepPlaces(router)
    await styles()
    createApp(App).use(pinia).use(router).mount('#app')
    await firstScreen()
  } catch (error) {
    console.error(error)
    window.showStartProblem(messageOf(error))
    return
  }
  setTimeout(completeEarly, HEAD_START)
  if (!currentAppInfo.release) offerConsole()
}

/** Waits for the styles, without which nothing can be measured. index.html tells when they are lost. */
const styles = () =>
  new Promise<unknown>((resolve) => {
    const link = document.querySelector<HTMLLinkElement>('link[rel="stylesheet"]')
    if (!link || link.sheet) resolve(undefined)
    else link.addEventListener('load', resolve)
  })

/** Rejects when there is none to show, but not when another navigation has overtaken the first. */
const firstScreen = () =>
  router.isReady().catch((error) => {
    if (!isNavigationFailure(error)) throw error
  })

function introduce() {
  const { name, packageName, env } = currentAppInfo
  document.title = name
  const lines = [
    `应用名称: ${name}`,
    `应用包名: ${packageName}`,
    `应用环境: ${env}`,
    `天阙主机: ${settings.skyGateHost}`,
  ]
  LogUtil.groupCollapsedLog('✅ 当前应用信息', lines, false)
}

const importCatalogue = () => import('@/modules/catalogue')

/**
 * All other modules arrive while the user types; whoever is faster waits for them. Code that gets lost doesn't take his
 * form away: the login asks for it again.
 */
const completeEarly = () =>
  importCatalogue()
    .then(() => constantRepo.complete())
    .catch(console.error)

/** Registers the account module, which the first screen needs, and hands the shared services what lives in modules. */
export function install() {
  PlatformUtil.registerModule(account, { name: '平台模块', packageName: '' })
  connect({ session: useAuthorization() })
  loadRouterConfigs(settledRoutes())
  constantRepo.registerRest = () =>
    installRest().catch((error) => {
      window.showStartProblem(messageOf(error))
      throw error
    })
}

async function installRest() {
  // Forms look for their photos as soon as they open.
  const [{ installModules }] = await Promise.all([loadCode(importCatalogue), reviveUnsent().catch(console.error)])
  // A login that is refused meanwhile empties the configuration, which names the modules, until it is loaded again.
  await appConfig.available()
  installModules()
  loadRouterConfigs(settledRoutes())
  // Nobody is kept from his work by the log of it.
  if (constantRepo.MODULE.has(feedback.moduleKey)) await connectVisitLog().catch(console.error)
}

async function connectVisitLog() {
  const { useFeedback } = await import('@/modules/feedback/store')
  const visitLog = useFeedback()
  visitLog.SET_ENTER_PAGE_TIME(dateFormat(Date.now(), 'yyyy-MM-dd hh:mm:ss'))
  connect({ visitLog })
}

/** Only its log and element panels, without the command line: all else would show or hand out tokens and passwords. */
async function offerConsole() {
  const { default: VConsole } = await import('vconsole')
  const console = new VConsole({ defaultPlugins: ['element'], theme: 'light' })
  const { pluginList } = console as unknown as { pluginList: { default: { compInstance: { showCmd: boolean } } } }
  pluginList.default.compInstance.showCmd = false
  // Above the tabs, which its button would cover.
  console.setSwitchPosition(8, 72)
}
