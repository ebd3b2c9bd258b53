import { AppInfoRepo } from '@/common/config/editions'
import type { ModuleConfig, ModuleGroup } from '@/common/config/module'
import { PlatformUtil } from '@/common/utils/platformUtil'
import accidents from './accidents'
import addressBook from './addressBook'
import centerAlarms from './alarms/center'
import mineAlarms from './alarms/mine'
import centerBasicInfo from './basicInfo/center'
import mineDossier from './basicInfo/dossier'
import basicInfoEditing from './basicInfo/edit'
import mineBasicInfo from './basicInfo/mine'
import centerQuality from './dataQuality/center'
import mineQuality from './dataQuality/mine'
import demo from './demo'
import dispatch from './dispatch'
import shiftLeaders from './duty/leaders'
import dutySignIn from './duty/signIn'
import feedback from './feedback'
import gasDrainage from './gasDrainage'
import gasReport from './gasReport'
import centerHome from './home/center'
import mineHome from './home/mine'
import centerInspection from './inspection/center'
import mineInspection from './inspection/mine'
import specialReports from './inspection/specialReports'
import centerInsurance from './insurance/center'
import mineInsurance from './insurance/mine'
import keyEquipment from './keyEquipment'
import centerNetworking from './networking/center'
import mineNetworking from './networking/mine'
import centerPeople from './people/center'
import minePeople from './people/mine'
import output from './production/output'
import productionTrends from './production/trends'
import rescue from './rescue'
import risks from './risks'
import centerSafety from './safety/center'
import mineSafety from './safety/mine'
import evaluation from './scores/evaluation'
import managerScores from './scores/manager'
import usedRank from './scores/ranking'
import centerVideo from './video/center'
import mineVideo from './video/mine'
import waterExploration from './waterExploration'

interface Bundle extends ModuleGroup {
  modules: ModuleConfig[]
}

/**
 * Every module of the app, in the order in which it registers. Only the account comes before them: start-up registers it
 * by itself, since the login screen needs no other.
 */
export const bundles: Bundle[] = [
  { name: '平台模块', packageName: '', modules: [addressBook, feedback] },
  {
    name: '中心端模块',
    packageName: AppInfoRepo.center.packageName,
    modules: [
      centerHome,
      centerInsurance,
      centerPeople,
      accidents,
      rescue,
      centerQuality,
      centerNetworking,
      centerVideo,
      centerSafety,
      centerInspection,
      centerAlarms,
      mineDossier,
      centerBasicInfo,
      gasReport,
    ],
  },
  {
    name: '矿端模块',
    packageName: AppInfoRepo.mine.packageName,
    modules: [
      mineHome,
      waterExploration,
      gasDrainage,
      mineSafety,
      mineQuality,
      keyEquipment,
      mineVideo,
      dispatch,
      mineAlarms,
      minePeople,
      mineNetworking,
      mineInspection,
      specialReports,
      mineInsurance,
      shiftLeaders,
      mineBasicInfo,
      basicInfoEditing,
      productionTrends,
      output,
      risks,
      evaluation,
      usedRank,
      managerScores,
      dutySignIn,
    ],
  },
  { name: '示例模块', packageName: '', modules: [demo] },
]

export function installModules() {
  for (const { modules, ...bundle } of bundles) {
    for (const module of modules) PlatformUtil.registerModule(module, bundle)
  }
}
