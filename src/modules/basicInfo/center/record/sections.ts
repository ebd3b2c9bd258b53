import type { Component } from 'vue'
import type { Block } from '@/modules/basicInfo/shared/sheet/blocks'
import { mineGeneralInfo, personInfo, productMethod } from './enterprise'
import FieldInfo from './FieldInfo.vue'
import LicenseInfo from './LicenseInfo.vue'
import { miningLayout, workingFace } from './mining'
import { disasterInfo, mineDrawings, monitoringSystem } from './safety'
import ThirdOrg from './ThirdOrg.vue'

/** In the order of the slider. The first section has no loading of its own: the page has its record already. */
export const sections: { name: string; blocks?: Block[]; view?: Component }[] = [
  { name: '企业基础信息' },
  { name: '矿井概要信息', blocks: [mineGeneralInfo] },
  { name: '生产工艺方法', blocks: [productMethod] },
  { name: '井田信息', view: FieldInfo },
  { name: '开采布置', blocks: [miningLayout] },
  { name: '工作面', blocks: workingFace },
  { name: '第三方机构', view: ThirdOrg },
  { name: '煤矿图纸', blocks: [mineDrawings] },
  { name: '证照信息', view: LicenseInfo },
  { name: '作业人员统计', blocks: [personInfo] },
  { name: '灾害防治信息', blocks: [disasterInfo] },
  { name: '信息及监控系统', blocks: [monitoringSystem] },
]
