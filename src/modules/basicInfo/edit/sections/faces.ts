/*
 * Describes four lists: coal faces, heading faces and the yearly reports of both. Each array of
 * fields is used twice, whole as the form and in part, through factsOf, as the facts of an entry.
 * What the head of an entry shows already is filtered or sliced out of its facts. A field added to
 * an array therefore turns up in the form and, unless it is left out on purpose, in the facts as
 * well. The reports are also sorted by year.
 */
import { textOf } from '@/common/utils/textOf'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import type { FieldConfig } from '../form/fields'
import { factsOf, type ListTable } from '../records/table'

/**
 * The name is left out of the facts by its prop, not by its place, so these fields can be
 * reordered freely.
 */
const coalFace: FieldConfig[] = [
  { prop: 'csWorkFaceCode', label: '工作面编码' },
  { prop: 'csWorkFaceName', label: '工作面名称' },
  { prop: 'csSeamName', label: '开采煤层' },
  { prop: 'csMineGatherstyleCode', label: '采煤工艺', type: 'DICT', dictKey: 'MINE_GATHERSTYLE' },
  { prop: 'csMineVentilatestyleCode', label: '通风方式', type: 'DICT', dictKey: 'MAIN_VENTILATION_MODE' },
  { prop: 'csMineTunnelsupportstyleCode', label: '巷道支护方式', type: 'DICT', dictKey: 'MINE_TUNNELSUPPORTSTYLE' },
  { prop: 'csWorkFaceLength', label: '工作面长度(米)', type: 'NUMBER' },
  { prop: 'csMineHeight', label: '采高(米)', type: 'NUMBER' },
  { prop: 'csPlanMineTime', label: '计划开采时间', type: 'DATETIME' },
  { prop: 'csActualMineTime', label: '实际开采时间', type: 'DATETIME' },
  { prop: 'csRemainMineLength', label: '剩余采长', type: 'NUMBER' },
  { prop: 'csMonthOutput', label: '月产量', type: 'NUMBER' },
]
/**
 * The two times can be edited in the form but do not appear among the facts, because
 * DiggingWorkSpace filters them out by their type.
 */
const headingFace: FieldConfig[] = [
  { prop: 'csWorkFaceCode', label: '工作面代码' },
  { prop: 'csWorkFaceName', label: '工作面名称' },
  { prop: 'csSeamName', label: '开采煤层' },
  { prop: 'csMineDrivestyleCode', label: '掘进工艺', type: 'DICT', dictKey: 'DRIVE_STYLE' },
  { prop: 'csMineTunnelsupportstyleCode', label: '支护方式', type: 'DICT', dictKey: 'MINE_TUNNELSUPPORTSTYLE' },
  { prop: 'csDesignLength', label: '设计长度', type: 'NUMBER' },
  { prop: 'csDriveLength', label: '掘进长度', type: 'NUMBER' },
  { prop: 'csSeamThickness', label: '煤层厚度', type: 'NUMBER' },
  { prop: 'csSeamInclination', label: '煤层倾角', type: 'NUMBER' },
  { prop: 'csFanPower', label: '局部通风机功率', type: 'NUMBER' },
  { prop: 'csBlowingRate', label: '工作面风量', type: 'NUMBER' },
  { prop: 'csRflithologyText', label: '顶底板岩性' },
  { prop: 'csRoadwaySection', label: '巷道断面' },
  { prop: 'csPlanMineTime', label: '计划开采时间', type: 'DATETIME' },
  { prop: 'csActualMineTime', label: '实际开采时间', type: 'DATETIME' },
]
/**
 * The year and the recovery rate have to stay the first two entries: the facts are cut with
 * slice(2), and the head shows these two. A field put in front of them would push the recovery
 * rate into the facts a second time.
 */
const coalReport: FieldConfig[] = [
  { prop: 'csReportingYear', label: '报告年度', type: 'YEAR' },
  { prop: 'csRecoveryPercentage', label: '回采率', type: 'NUMBER' },
  { prop: 'csAutomaticMiningNumbers', label: '自动化开采个数', type: 'NUMBER' },
  { prop: 'csAutomaticMiningProduction', label: '自动化开采产量（万吨）', type: 'NUMBER' },
  { prop: 'csFullyMechanizedNumbers', label: '综采个数', type: 'NUMBER' },
  { prop: 'csFullyMechanizedProduction', label: '综采产量（万吨）', type: 'NUMBER' },
  { prop: 'csCommonMiningNumbers', label: '普采个数', type: 'NUMBER' },
  { prop: 'csCommonMiningProduction', label: '普采产量（万吨）', type: 'NUMBER' },
  { prop: 'csGunsTakenNumbers', label: '炮采个数', type: 'NUMBER' },
  { prop: 'csGunsTakenProduction', label: '炮采产量（万吨）', type: 'NUMBER' },
  { prop: 'csOtherNumbers', label: '其他个数', type: 'NUMBER' },
  { prop: 'csOtherProduction', label: '其他产量（万吨）', type: 'NUMBER' },
  { prop: 'csMechanicalProductionRate', label: '机采率', type: 'NUMBER' },
  { prop: 'csMachineAdoptRate', label: '非机采率', type: 'NUMBER' },
]
/**
 * Only the year has to stay in front here, as the facts are cut with slice(1).
 */
const headingReport: FieldConfig[] = [
  { prop: 'csReportingYear', label: '报告年度', type: 'YEAR' },
  { prop: 'csAutomaticLoadingFootage', label: '自动化装载进尺（米）', type: 'NUMBER' },
  { prop: 'csMachineLoadingFootage', label: '机械装载进尺（米）', type: 'NUMBER' },
  { prop: 'csNonMachineLoadingFootage', label: '非机械装载进尺（米）', type: 'NUMBER' },
  { prop: 'csAutomaticDrivingFootage', label: '自动化掘进进尺（米）', type: 'NUMBER' },
  { prop: 'csComplexDrivingNumber', label: '综掘个数', type: 'NUMBER' },
  { prop: 'csComplexDrivingFootage', label: '综掘进尺（米）', type: 'NUMBER' },
  { prop: 'csBlastingDrivingNumber', label: '炮掘个数', type: 'NUMBER' },
  { prop: 'csBlastingDrivingFootage', label: '炮掘进尺（米）', type: 'NUMBER' },
  { prop: 'csOtherNumber', label: '其他个数', type: 'NUMBER' },
  { prop: 'csOtherFootage', label: '其他进尺（米）', type: 'NUMBER' },
]

/**
 * Both lists of faces can share this head because both arrays have a csWorkFaceName field.
 */
const faceHead: ListTable['head'] = [['csWorkFaceName', '工作面名称']]
const isNoName = ({ prop }: FieldConfig) => prop !== 'csWorkFaceName'
/**
 * A field without a type is kept, since undefined differs from 'DATETIME' too.
 */
const isNoTime = ({ type }: FieldConfig) => type !== 'DATETIME'

/**
 * Of the twelve fields only the name is dropped, so the facts keep eleven, both times among them.
 */
export const MiningWorkSpace: ListTable = {
  kind: 'coalReturnWorkFace',
  title: '采煤工作面',
  add: '添加采煤工作面',
  groups: [{ children: coalFace }],
  head: faceHead,
  facts: factsOf(coalFace.filter(isNoName)),
}

/**
 * Of the fifteen fields the name and the two times are dropped, which leaves twelve facts.
 */
export const DiggingWorkSpace: ListTable = {
  kind: 'coalDriveWorkFace',
  title: '掘进工作面',
  add: '添加掘进工作面',
  groups: [{ children: headingFace }],
  head: faceHead,
  facts: factsOf(headingFace.filter((field) => isNoName(field) && isNoTime(field))),
}

/**
 * Reads the leading digits, so '2023' and a date that starts with 2023 both give 2023. Text
 * without a number gives NaN, which `|| 0` turns into 0; a NaN would leave the sort without a
 * usable order. Sorting works on a copy, so the caller's array keeps its order, and reports of the
 * same year stay in the order they came in.
 */
const yearOf = ({ csReportingYear }: MineRecord) => Number.parseInt(textOf(csReportingYear), 10) || 0
/** Reports without a year come last. */
const latestFirst = (reports: MineRecord[]) => [...reports].sort((one, other) => yearOf(other) - yearOf(one))

/**
 * Reports of 2021, of no year and of 2023 are put in the order 2023, 2021, no year. The facts
 * start with csAutomaticMiningNumbers.
 */
export const MiningWorkspaceYearReport: ListTable = {
  kind: 'coalReturnWorkFacePro',
  title: '采煤工作面(年报)',
  add: '添加采煤工作面(年报)',
  groups: [{ children: coalReport }],
  sorted: latestFirst,
  head: [
    ['csReportingYear', '年度'],
    ['csRecoveryPercentage', '回采率'],
  ],
  facts: factsOf(coalReport.slice(2)),
}

/**
 * The head shows nothing but the year, so the facts start right after it, with
 * csAutomaticLoadingFootage.
 */
export const DiggingWorkspaceYearReport: ListTable = {
  kind: 'coalDriveWorkFacePro',
  title: '掘进工作面(年报)',
  add: '添加掘进工作面(年报)',
  groups: [{ children: headingReport }],
  sorted: latestFirst,
  head: [['csReportingYear', '年度']],
  facts: factsOf(headingReport.slice(1)),
}
