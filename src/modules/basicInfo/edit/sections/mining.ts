/*
 * Describes three sections with a single record each: production methods, the layout of mining and
 * the guard against disasters. Two of them are plain lists of fields. MiningSetup also derives
 * values: its `follow` hook addUpFaces writes two totals into the record, each summed by
 * sumOfCounts from the counts that `totals` lists for it. The totals are read-only in the form, so
 * the hook is what keeps them in step with the counts.
 */
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import type { SingleTable } from '../records/table'
import { sumOfCounts } from './counts'

/**
 * Each of the five fields is a choice from a dictionary. Nothing is checked or derived, so the
 * table needs no hooks.
 */
export const ProduceSkillAndMethod: SingleTable = {
  kind: 'coalProdMethod',
  title: '生产工艺和方法',
  groups: [
    {
      children: [
        { prop: 'csDigTypeCode', label: '开采类型', type: 'DICT', dictKey: 'MINE_MINETYPE' },
        { prop: 'csDevelopTypeCode', label: '开拓方式', type: 'DICT', dictKey: 'MINE_MINESTYLE' },
        { prop: 'csVentilationMehtodCode', label: '通风方式', type: 'DICT', dictKey: 'MAIN_VENTILATION_MODE' },
        { prop: 'csTransmitTypeCode', label: '运输方式', type: 'DICT', dictKey: 'MAIN_TRANSPORT_MODE' },
        { prop: 'csPowerTypeCode', label: '供电方式', type: 'DICT', dictKey: 'POWER_STYLE' },
      ],
    },
  ],
}

/** Backfill faces are left out: the other counts include them already. */
const totals = {
  csCoalMineTotal: ['csCoalMineFull', 'csCoalMineNormal', 'csCoalMineBlast'],
  csDriveMineTotal: ['csDriveMineComp', 'csDriveMineGunner', 'csDriveMineArtillery'],
}
/**
 * Changes the record in place and returns nothing. Counts of '2', 0.5 and '' give 2 + 1 + 0 = 3,
 * because each one is rounded before it is added. No total is itself among the counts, so a second
 * run over the same record gives the same result.
 */
function addUpFaces(record: MineRecord) {
  // Each total is decided on its own: the heading faces can be summed anew while the stored total
  // of the coal faces stays.
  for (const [total, counts] of Object.entries(totals)) {
    // Only null and undefined mean that a count is missing. An emptied field holds '' and still
    // counts as entered, so the total falls when a user clears a number. With a stored total of 4,
    // a lone count of null leaves the 4, while a lone count of '' makes it 0. If the total is
    // missing as well, it becomes 0, so the form has a figure to show.
    const isCounted = counts.some((count) => record[count] !== null && record[count] !== undefined)
    // A stored total stays if the record has no counts for it.
    if (isCounted || !record[total]) record[total] = sumOfCounts(record, ...counts)
  }
}

/**
 * The counts named in `totals` have to be props of this form, or their share of the sum could not
 * be entered. csCoalMineFill can be edited here, yet a value of 4 in it leaves csCoalMineTotal as
 * it is. csRecoverLevel is marked `signed` because a level in metres can lie below zero.
 */
export const MiningSetup: SingleTable = {
  kind: 'coalMineLayout',
  title: '开采布置',
  follow: addUpFaces,
  groups: [
    {
      children: [
        { prop: 'csProductionHplaneNum', label: '现生产水平个数', type: 'NUMBER' },
        { prop: 'csRecoverLevel', label: '现开采水平（米）', type: 'NUMBER', signed: true },
        { prop: 'csProductionMiningAreaNum', label: '生产采区个数', type: 'NUMBER' },
        { prop: 'csCoalMineTotal', label: '采煤面合计', readonly: true },
        { prop: 'csCoalMineFill', label: '充填面个数', type: 'NUMBER' },
        { prop: 'csCoalMineFull', label: '综采面个数', type: 'NUMBER' },
        { prop: 'csCoalMineNormal', label: '普采面个数', type: 'NUMBER' },
        { prop: 'csCoalMineBlast', label: '炮采面个数', type: 'NUMBER' },
        { prop: 'csDriveMineTotal', label: '掘进面合计', readonly: true },
        { prop: 'csDriveMineComp', label: '综掘面个数', type: 'NUMBER' },
        { prop: 'csDriveMineGunner', label: '炮掘机装面个数', type: 'NUMBER' },
        { prop: 'csDriveMineArtillery', label: '炮掘人工扒装个数', type: 'NUMBER' },
      ],
    },
  ],
}

/**
 * The groups run from gas and air through fire and dust, geology and water to past accidents. Only
 * the main kinds of disaster and the kinds of flood are marked `multiple`, since a mine can have
 * several of them at once. Both accident types choose from the same dictionary, SHIGU_TYPE, so the
 * last accident and the worst one are named alike. There are no hooks: nothing here depends on
 * another field.
 */
export const DisasterGuardInfo: SingleTable = {
  kind: 'coalDisasterInfo',
  title: '灾害防治信息',
  groups: [
    {
      children: [
        { prop: 'csGeohazardTypeCode', label: '主要灾害类型', type: 'DICT', dictKey: 'DISASTER_TYPE', multiple: true },
        { prop: 'csGasLevelCode', label: '瓦斯等级', type: 'DICT', dictKey: 'MINE_GAS_LEVEL' },
        { prop: 'csGasAbs', label: '瓦斯绝对涌出量(m³/min)', type: 'NUMBER' },
        { prop: 'csGasCom', label: '瓦斯相对涌出量(m³/t)', type: 'NUMBER' },
        { prop: 'csTotalInairAmount', label: '总进风量(m³/min)', type: 'NUMBER' },
        { prop: 'csTotalReturnAirAmount', label: '总回风量(m³/min)', type: 'NUMBER' },
        { prop: 'csTotalNeedAirAmount', label: '总需风量(m³/min)', type: 'NUMBER' },
      ],
    },
    {
      children: [
        { prop: 'csPyrophorisityLevelCode', label: '煤层自然倾向性(开采煤层)', type: 'DICT', dictKey: 'MINE_FIRE' },
        { prop: 'csSelfignitionPeriod', label: '煤层自然发火期(天)(开采煤层)', type: 'NUMBER' },
        { prop: 'csExplosiveLevelCode', label: '煤尘爆炸性', type: 'DICT', dictKey: 'GRIME_EXPLOSIVE' },
        { prop: 'csExplosivenessIndex', label: '煤尘爆炸指数(%)(生产煤层)', type: 'NUMBER' },
      ],
    },
    {
      children: [
        {
          prop: 'csGeologyTypeCode',
          label: '煤井地质类型',
          type: 'DICT',
          dictKey: 'MINE_GEOLOGICAL_',
          ignoreChildren: true,
        },
        { prop: 'csRflithologyText', label: '煤层顶底岩性', type: 'TEXTAREA' },
        { prop: 'csRockburstCode', label: '冲击倾向性等级鉴定', type: 'DICT', dictKey: 'GROUND_PRESSURE' },
        { prop: 'csRiskAssessment', label: '冲击危险性评价' },
        { prop: 'csRockburstThreat', label: '受冲击地压威胁情况' },
        { prop: 'csHighTempPrev', label: '高温危害防治' },
      ],
    },
    {
      children: [
        { prop: 'csHydrologyTypeCode', label: '水文地质类型', type: 'DICT', dictKey: 'HYDROGEOLOGICAL_TYPE' },
        { prop: 'csFloodTypeCode', label: '水害类型', type: 'DICT', dictKey: 'WATER_DAMAGE_TYPE', multiple: true },
        { prop: 'csHighestWaterLevel', label: '历史最高洪水位(m)', type: 'NUMBER' },
        { prop: 'csDisplacementMax', label: '最大排水量(m³/h)', type: 'NUMBER' },
        { prop: 'csWaterinrushMax', label: '矿井最大涌水量(m³/h)', type: 'NUMBER' },
        { prop: 'csWaterinrushNormal', label: '矿井正常涌水量(m³/h)', type: 'NUMBER' },
        { prop: 'csWaterSumpCapacity', label: '水仓容量(m³)', type: 'NUMBER' },
        { prop: 'csDrainPipeDiameter', label: '主排水管径(mm)', type: 'NUMBER' },
      ],
    },
    {
      children: [
        { prop: 'csLastAccidentDate', label: '最后一次事故日期', type: 'DATETIME' },
        { prop: 'csLastAccidentTypeCode', label: '最后一次事故类型', type: 'DICT', dictKey: 'SHIGU_TYPE' },
        { prop: 'csLastAccidentDeath', label: '最后一次事故死亡人数' },
        { prop: 'csHismaxAccidentDate', label: '历史最大事故日期', type: 'DATETIME' },
        { prop: 'csHismaxAccidentTypeCode', label: '历史最大事故类型', type: 'DICT', dictKey: 'SHIGU_TYPE' },
        { prop: 'csHismaxAccidentDeath', label: '历史最大死亡人数', type: 'NUMBER' },
      ],
    },
  ],
}
