import { createApp } from 'vue'
import { appConfig } from '@/common/config/appConfig'
import { currentAppInfo, runAs } from '@/common/config/editions'
import { loadSettings, settings } from '@/common/config/settings'
import { constantRepo } from '@/common/constant/constantRepo'
import { settledRoutes } from '@/common/constant/settledRoutes'
import { loadRouterConfigs, router } from '@/common/router/router'
import { connect } from '@/common/session'
import { pinia } from '@/common/store/store'
import { messageOf } from '@/common/toast'
import { LogUtil } from '@/common/utils/logUtil'
import { installModules } from '@/modules/catalogue'
import { useAuthorization } from '@/modules/UNION_APP/store'
import { YYGL } from '@/modules/YYGL/module'
import { useFeedback } from '@/modules/YYGL/store'
import App from './App.vue'
import { showStartProblem } from './startProblem'

/** From the page's address to the first screen. Without settings or configuration the app can't do anything. */
export async function start() {
  try {
    await loadSettings()
    runAs(settings.edition)
    introduce()
    await appConfig.loadConfig(true, true)
  } catch (error) {
    console.error(error)
    showStartProblem(messageOf(error))
    return
  }
  install()
  createApp(App).use(pinia).use(router).mount('#app')
  if (!currentAppInfo.release) offerConsole()
}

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

/** Registers what the enabled modules offer, and hands the shared services what lives in modules. */
export function install() {
  installModules()
  connect({
    session: useAuthorization(),
    visitLog: constantRepo.MODULE.has(YYGL.moduleKey) ? useFeedback() : undefined,
  })
  loadRouterConfigs(settledRoutes())
}

/** Only its log and element panels: the others would show tokens and passwords. */
async function offerConsole() {
  const { default: VConsole } = await import('vconsole')
  new VConsole({ defaultPlugins: ['element'], theme: 'light' })
}
