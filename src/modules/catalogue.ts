import { AppInfoRepo } from '@/common/config/editions'
import type { ModuleConfig, ModuleGroup } from '@/common/config/module'
import { PlatformUtil } from '@/common/utils/platformUtil'
import ACCIDENT_INFO_JAVA from './ACCIDENT_INFO_JAVA'
import ADDRESS_BOOK from './ADDRESS_BOOK'
import ALARM_CENTER_JAVA from './ALARM_CENTER_JAVA'
import CENTER_HOME from './CENTER_HOME'
import DEMO from './DEMO'
import LWSJ_JAVA from './LWSJ_JAVA'
import MINE_HOME from './MINE_HOME'
import RY_JAVA from './RY_JAVA'
import SLENC from './SLENC'
import SLENC_MINE from './SLENC_MINE'
import YYGL from './YYGL'
import ZAROV from './ZAROV'

interface Bundle extends ModuleGroup {
  modules: ModuleConfig[]
}

/**
 * Every module of the app, in the order in which it registers. Only UNION_APP comes before them: start-up registers it
 * by itself, since the login screen needs no other.
 */
const bundles: Bundle[] = [
  { name: '平台模块', packageName: '', modules: [ADDRESS_BOOK, YYGL] },
  {
    name: '中心端模块',
    packageName: AppInfoRepo.center.packageName,
    modules: [CENTER_HOME, ZAROV, RY_JAVA, ACCIDENT_INFO_JAVA, LWSJ_JAVA, SLENC, ALARM_CENTER_JAVA],
  },
  { name: '矿端模块', packageName: AppInfoRepo.mine.packageName, modules: [MINE_HOME, SLENC_MINE] },
  { name: '示例模块', packageName: '', modules: [DEMO] },
]

export function installModules() {
  for (const { modules, ...bundle } of bundles) {
    for (const module of modules) PlatformUtil.registerModule(module, bundle)
  }
}
