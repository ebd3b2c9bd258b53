/*
 * Describes four sections of a mine's page as data: the company, the mine in short, its production
 * methods and its workforce. Each block names a kind of record, and its cells pair a label with a
 * field of that record, with a writer where the plain value will not do. All four kinds are ones
 * of which a mine has a single record, so no block here has a nameOf.
 */
import { flag, orDashes } from '@/components/records/sheet'
import type { Block } from '@/modules/basicInfo/shared/sheet/blocks'
import { FAILURE } from '../api'
import { day, masked, unit } from '../formats'

const GOOD = 'var(--good)'

/**
 * Cells without a writer of their own rely on the block's orDashes. The masked cells bring theirs:
 * 13812345678 becomes 138****5678, and an empty number still ends as dashes because masked calls
 * orDashes itself.
 */
export const coalMineInfo: Block[] = [
  {
    title: '企业基础信息',
    kind: 'coalCorpBasic',
    failure: FAILURE,
    write: orDashes,
    parts: [
      {
        rows: [
          ['煤矿序号（煤矿编码）：', 'csOrgCode12'],
          ['统一社会信用代码：', 'csUniformSocialCreditCode'],
          ['煤矿名称:', 'csMineName'],
          ['煤矿地址：', 'csMineAddr'],
          ['所在区县：', 'csRegionName'],
          ['上级企业名称（隶属关系）：', 'csParentName'],
          ['所属集团：', 'csAffiliateGroupName'],
          ['所属辖区（监察机构）：', 'csMonitorAgencyName'],
          ['政府监管部门：', 'csMineRelationTypeName'],
          ['许可证状态：', 'csXkzStatusName'],
          ['法定代表人：', 'csLegalName'],
          ['法定代表人电话：', 'csLegalTel'],
          ['主要负责人姓名：', 'csMainChargeName'],
          ['主要负责人职务：', 'csMainChargePost'],
          ['主要负责人手机号：', 'csMainChargePhone', masked],
          ['调度值班电话：', 'csDispatchTel'],
          ['调度传真电话：', 'csFaxTel'],
          ['调度室主任姓名：', 'csDispatchDirector'],
          ['调度室主任手机号：', 'csDispatchDirectorTel', masked],
          ['备注：', 'csRemark'],
        ],
      },
    ],
  },
]

/**
 * A tile is a label, a field, a writer and a colour, so the undefined keeps the writer's place and
 * GOOD lands in the fourth. The day writer cuts "1987-03-01 00:00:00" to 1987-03-01 and gives ——
 * without a date.
 */
export const mineWellInfo: Block[] = [
  {
    title: '矿井概要信息',
    kind: 'coalSummaryInfo',
    failure: FAILURE,
    parts: [
      {
        tiles: [
          ['安全生产标准化等级', 'csStandardLevelName', undefined, GOOD],
          ['建设时间', 'csBuildTime', day],
          ['投产时间', 'csProductDate', day],
          ['设计生产能力', 'csDesignOutput', unit('万吨/年')],
          ['核定生产能力', 'csProvedOutput', unit('万吨/年')],
          ['上年原煤产量', 'csOutputLastYear', unit('万吨/年')],
        ],
      },
      {
        rows: [
          ['矿井状况：', 'csMineStateName'],
          ['改扩建：', 'csReconstructionFlag', flag],
          ['改制情况：', 'csRestructureFlag', flag],
          ['长期停产停建：', 'csStopProdFlag', flag],
          ['列入关闭计划：', 'csClosePlanFlag', flag],
          ['矿井规模：', 'csMineClassName'],
          ['安全费用提取（万元）：', 'csSafetyCost'],
          ['吨煤提取标准（元/吨）：', 'csSafetyCostPerton'],
        ],
      },
    ],
  },
]

/**
 * Fields are found by these exact strings, and MineRecord accepts any name, so that type does not
 * notice a changed spelling.
 */
export const productionProcessMethod: Block[] = [
  {
    title: '生产工艺和方法',
    kind: 'coalProdMethod',
    failure: FAILURE,
    parts: [
      {
        rows: [
          ['开采类型：', 'csDigTypeName'],
          ['开拓方式：', 'csDevelopTypeName'],
          ['运输方式：', 'csTransmitTypeName'],
          ['供电方式：', 'csPowerTypeName'],
          ['通风方式：', 'csVentilationMehtodName'],
        ],
      },
    ],
  },
]

export const operationPerson: Block[] = [
  {
    title: '作业人员信息',
    kind: 'coalWorkPerson',
    failure: FAILURE,
    parts: [
      {
        rows: [
          ['煤矿从业总人数', 'csTotalNum'],
          ['煤矿井下作业人数', 'csUnderNum'],
          ['最大班作业人数', 'csClassMaxNum'],
          ['采煤工作面最大作业人数', 'csCoalFaceMaxNum'],
          ['掘进工作面最大作业人数', 'csDriveWorkFaceMaxNum'],
          ['生产作业班次', 'csWorkSchedule'],
        ],
      },
    ],
  },
]
