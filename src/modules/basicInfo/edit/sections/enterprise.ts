/*
 * Describes three sections that hold a single record each: the enterprise, the summary of the mine
 * and its workers. A table names the kind under which its record is saved, the groups of fields
 * and, where needed, a check. A check takes the record and returns a message, or an empty text if
 * there is no problem; `before` and `after` tell whether it runs ahead of the fields' own checks
 * or behind them. The exported names have to equal the section ids, because sections.ts spreads
 * this module.
 */
import { dayPart, textOf } from '@/common/utils/textOf'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import type { SingleTable } from '../records/table'
import ParentEnterprise from './ParentEnterprise.vue'

/** An empty code is no problem here: the field itself checks for it. */
const creditCodeProblem = ({ csUniformSocialCreditCode: code }: MineRecord) =>
  /^[a-z\d]{0,100}$/i.test(textOf(code)) ? '' : '统一社会信用代码只能输入数字和字母（长度100以内）'

/**
 * `f1` is only a key that ties the FULL_SLOT field to ParentEnterprise in `parts`, so both places
 * must change together. The component itself writes csParentCode and csParentName to the record.
 * The code check refuses '91A-1' because of the hyphen, and 101 letters because of the length.
 */
export const MineInfoBasic: SingleTable = {
  kind: 'coalCorpBasic',
  title: '企业基础信息',
  before: creditCodeProblem,
  parts: { f1: ParentEnterprise },
  groups: [
    {
      children: [
        { prop: 'csOrgCode12', label: '煤矿序号（煤矿编码）', readonly: true },
        { prop: 'csUniformSocialCreditCode', label: '统一社会信用代码', type: 'NUM_LETTER', required: true },
        { prop: 'csMineName', label: '煤矿名称' },
        { prop: 'csMineAddr', label: '煤矿地址' },
        { prop: 'csCoalClassCode', label: '煤矿分类', type: 'DICT', dictKey: 'COAL_CLASS' },
        { prop: 'csMineTypeCode', label: '煤矿类型', type: 'DICT', dictKey: 'COAL_MINE_TYPE' },
        { prop: 'csEconomicTypeCode', label: '经济类型', type: 'DICT', dictKey: 'ECONOMY_TYPE' },
        { prop: 'f1', label: '上级企业名称（隶属关系）', type: 'FULL_SLOT' },
        { prop: 'csAffiliateGroupCode', label: '所属集团', type: 'DICT', dictKey: 'AFFILIATE_GROUP' },
        { prop: 'csRegionId', label: '所在区县', type: 'DICT', dictKey: '100000' },
        { prop: 'csMonitorAgencyCode', label: '所属辖区（监察机构）', type: 'DICT', dictKey: 'SUPERVISION_BRANCH' },
        { prop: 'csMineRelationTypeCode', label: '政府监管部门', type: 'DICT', dictKey: 'PARENT_TYPE' },
        { prop: 'csXkzStatusCode', label: '许可证状态', type: 'DICT', dictKey: 'XKZ_STATUS' },
      ],
    },
    {
      children: [
        { prop: 'csLegalName', label: '法定代表人' },
        { prop: 'csLegalTel', label: '法定代表人手机号', type: 'TELPHONE' },
        { prop: 'csMainChargeName', label: '主要负责人' },
        { prop: 'csMainChargePost', label: '主要负责人职务' },
        { prop: 'csMainChargePhone', label: '主要负责人手机号', type: 'TELPHONE' },
      ],
    },
    {
      children: [
        { prop: 'csDispatchTel', label: '调度值班电话', type: 'MOBILE' },
        { prop: 'csFaxTel', label: '调度传真电话', type: 'MOBILE' },
        { prop: 'csDispatchDirector', label: '调度室主任' },
        { prop: 'csDispatchDirectorTel', label: '调度室主任手机号', type: 'TELPHONE' },
      ],
    },
    { children: [{ prop: 'csRemark', label: '备注' }] },
  ],
}

/**
 * Keys of the record, which have to match the two cost fields of MineWellSummary.
 */
const COSTS = ['csSafetyCost', 'csSafetyCostPerton']
/**
 * Counts the characters of the text, not the size of the number: 1234567890123456 has 16 and is
 * refused, while 15 characters still pass.
 */
const COST_LENGTH = 15

/** If one of the two costs is too long, both have to be entered again. */
function summaryProblem(record: MineRecord) {
  // One cost that is too long is enough. The costs come first, so the dates are compared only once
  // both costs fit.
  if (COSTS.some((cost) => textOf(record[cost]).length > COST_LENGTH)) {
    // The check changes the record it was given: a cost of '15' is emptied too if the other one is
    // too long.
    for (const cost of COSTS) record[cost] = ''
    return `不得超过${COST_LENGTH}个字符`
  }
  // Without the time of day, '2020-05-01 00:00:00' and '2020-05-01' are the same day, and the
  // longer text does not count as later.
  const [built, opened] = [record.csBuildTime, record.csProductDate].map(dayPart)
  // Dates written year first sort as text in the order of time. Built on 2020-05-01 and opened on
  // 2020-04-30 is a problem, the same day is none, and a missing date skips the comparison.
  return built && opened && built > opened ? '投产时间不得早于建设时间' : ''
}

/**
 * summaryProblem reads the costs and the two dates by their props. If one is renamed only here,
 * the check looks at a field that nobody fills.
 */
export const MineWellSummary: SingleTable = {
  kind: 'coalSummaryInfo',
  title: '矿井概要信息',
  after: summaryProblem,
  groups: [
    {
      children: [
        {
          prop: 'csStandardLevelCode',
          label: '安全生产标准化等级',
          type: 'TAB_SELECT',
          dictKey: 'SECURITY_STANDARD_LEVEL',
        },
        { prop: 'csMineStateCode', label: '矿井状况', type: 'TAB_SELECT', dictKey: 'CORP_STATUS' },
        { prop: 'csReconstructionFlag', label: '改扩建', type: 'DICT', dictKey: 'YES_NO' },
        { prop: 'csRestructureFlag', label: '改制情况', type: 'DICT', dictKey: 'YES_NO' },
        { prop: 'csStopProdFlag', label: '长期停产停建', type: 'DICT', dictKey: 'YES_NO' },
        { prop: 'csClosePlanFlag', label: '列入关闭计划', type: 'DICT', dictKey: 'YES_NO' },
      ],
    },
    {
      children: [
        { prop: 'csDesignOutput', label: '设计生产能力（万吨/年）', type: 'NUMBER' },
        { prop: 'csProvedOutput', label: '核定生产能力（万吨/年）', type: 'NUMBER' },
        { prop: 'csOutputLastYear', label: '上年原煤产量（万吨）', type: 'NUMBER' },
        { prop: 'csBuildTime', label: '建设时间', type: 'DATE' },
        { prop: 'csProductDate', label: '投产时间', type: 'DATE' },
        { prop: 'csMineClassCode', label: '矿井规模', type: 'DICT', dictKey: 'MINE_SCALE' },
        { prop: 'csSafetyCost', label: '安全费用提取（万元）', type: 'NUMBER' },
        { prop: 'csSafetyCostPerton', label: '吨煤提取标准（元/吨）', type: 'NUMBER' },
      ],
    },
  ],
}

/**
 * There is no check and no required field, so a mine without a stored record can save the empty
 * form; what is sent then holds only csOrgCode.
 */
export const OperatorInfo: SingleTable = {
  kind: 'coalWorkPerson',
  title: '作业人员信息',
  groups: [
    {
      children: [
        { prop: 'csTotalNum', label: '煤矿从业总人数', type: 'NUMBER' },
        { prop: 'csUnderNum', label: '煤矿井下作业人数', type: 'NUMBER' },
        { prop: 'csClassMaxNum', label: '最大作业班人数', type: 'NUMBER' },
        { prop: 'csCoalFaceMaxNum', label: '采煤工作面最大作业人数', type: 'NUMBER' },
        { prop: 'csDriveWorkFaceMaxNum', label: '掘进工作面最大作业人数', type: 'NUMBER' },
        { prop: 'csWorkSchedule', label: '生产作业班次', type: 'TEXTAREA' },
      ],
    },
  ],
}
