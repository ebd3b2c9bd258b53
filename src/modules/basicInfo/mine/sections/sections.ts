import type { Component } from 'vue'
import type { Block } from '@/modules/basicInfo/shared/sheet/blocks'
import CooperationAgency from './CooperationAgency.vue'
import { coalMineInfo, mineWellInfo, operationPerson, productionProcessMethod } from './enterprise'
import LicenseInfo from './LicenseInfo.vue'
import { coalMineDrawing, disasterPreventionInfo, securitySystem } from './safety'
import { miningLayout, wellboreInfo } from './wellField'
import { workingFace } from './workingFace'

/** In the order of their tabs. A section that needs more than blocks has a component. */
export const sections: { name: string; blocks?: Block[]; view?: Component }[] = [
  { name: '企业基础信息', blocks: coalMineInfo },
  { name: '矿井概要信息', blocks: mineWellInfo },
  { name: '生产工艺方法', blocks: productionProcessMethod },
  { name: '井田信息', blocks: wellboreInfo },
  { name: '开采布置', blocks: miningLayout },
  { name: '工作面', blocks: workingFace },
  { name: '第三方机构', view: CooperationAgency },
  { name: '煤矿图纸', blocks: coalMineDrawing },
  { name: '证照信息', view: LicenseInfo },
  { name: '作业人员统计', blocks: operationPerson },
  { name: '灾害防治信息', blocks: disasterPreventionInfo },
  { name: '信息及监控系统', blocks: securitySystem },
]
