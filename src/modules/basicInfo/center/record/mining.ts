/*
 * Describes, as data, the sections of a mine's record on its field, seams, shafts, layout and
 * working faces. A block names the `kind` of record, the text for a failure, and the parts in
 * which fields are laid out as tiles, rows, texts or lines. A cell holds a label, a field and,
 * where needed, a function that writes the value. `prepare` decides what counts as empty:
 * `zeroDash` also turns 0 into "-", while `nullDash` keeps it. Changing one for the other
 * therefore changes what readers see for a zero.
 */
import { textOf } from '@/common/utils/textOf'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import type { Block } from '@/modules/basicInfo/shared/sheet/blocks'
import { nullDash, unit, zeroDash } from './formats'

/**
 * Shared by the three blocks of `fieldInfo`, so a failure reads the same whichever of them it
 * concerns.
 */
const WELL_FIELD_FAILURE = '获取井田信息失败'

/**
 * The first block uses `zeroDash`, the other two `nullDash`. A reserve of 0 thus becomes "-" for
 * the whole field, but stays 0 for a single seam, where `unit` makes it "0万吨". `unit` adds its
 * text to a dash as well and gives "-万吨"; only a field that is missing from the record stays blank
 * without a unit. `csGeologicalReserves` and `csMajorCoalType` occur in two blocks, but each block
 * has its own `kind`, so these are fields of different records.
 */
export const fieldInfo: Block[] = [
  {
    title: '井田信息',
    kind: 'coalIkedaInfo',
    failure: WELL_FIELD_FAILURE,
    prepare: zeroDash,
    parts: [
      {
        large: true,
        tiles: [
          ['地质储量', 'csGeologicalReserves', unit('万吨')],
          ['可采储量', 'csCanReserves', unit('万吨')],
        ],
      },
      {
        rows: [
          ['允许最大采深', 'csApprovedDepth', unit('米')],
          ['历史最大开采深度', 'csHisMaxmineDepth', unit('米')],
          ['目前最大开采深度', 'csCurrentMaxmineDepth', unit('米')],
          ['允许开采上/下标高', 'csAllowMineElevation', unit('米')],
          ['最低水平标高', 'csLowestLevel', unit('米')],
          ['采煤面最低标高', 'csLowestCoalElevation', unit('米')],
          ['可采煤层', 'csCoalSeam'],
          ['煤种', 'csMajorCoalType'],
          ['井筒数', 'csShaftNum'],
          ['进风井数', 'csInwellNum'],
          ['回风井数', 'csReturnwellNum'],
        ],
      },
      { text: ['井田范围', 'csIkedaRange'] },
      { text: ['地质概况', 'csGeologicalProfile'] },
      { text: ['相邻井田', 'csAdjacentMine'] },
      { rows: [['井田面积', 'csMineArea', unit('平方千米')]] },
      { text: ['矿井范围拐点坐标', 'csIkedaAreaPoint'] },
    ],
  },
  {
    title: '煤层信息',
    kind: 'coalSeam',
    failure: WELL_FIELD_FAILURE,
    prepare: nullDash,
    parts: [
      {
        tiles: [
          ['开采煤层', 'csSeamName', undefined, 'var(--good)'],
          ['煤种', 'csMajorCoalType'],
          ['地址储量', 'csGeologicalReserves', unit('万吨')],
          ['可采储量', 'csRecoverableReserves', unit('万吨')],
          ['平均厚度', 'csAverageThickness', unit('米')],
          ['最大厚度', 'csMaximumThickness', unit('米')],
          ['上覆煤层间距', 'csOverlaySeamDistance', unit('米')],
          ['下伏煤层间距', 'csUnderlySeamDistance', unit('米')],
          ['煤层平均倾角', 'csAverageSeamInclination'],
        ],
      },
    ],
  },
  {
    title: '井筒信息',
    kind: 'coalWellbore',
    failure: WELL_FIELD_FAILURE,
    prepare: nullDash,
    // A record here is one shaft, so it needs a name of its own to be told from the others.
    nameOf: ({ csWellboreName }) => textOf(csWellboreName),
    open: 'first',
    parts: [
      { rows: [['井筒编码', 'csWellboreCode']] },
      {
        tiles: [
          ['井口经度', 'csWellLongitude'],
          ['井口维度', 'csWellLatitude'],
          ['井口标高', 'csWellElevation', unit('米')],
          ['垂深/长度', 'csDepth', unit('米')],
          ['断面积', 'csSectionArea', unit('㎡')],
          ['倾角', 'csDip'],
          ['支护方式', 'csMineTunnelsupportstyleName'],
        ],
      },
    ],
  },
]

/**
 * With `zeroDash`, a count of 0 reads "-" here, in the tiles as well as in the lines that put
 * counts into a sentence.
 */
export const miningLayout: Block = {
  title: '开采布置',
  kind: 'coalMineLayout',
  failure: '获取开采布置详情失败',
  prepare: zeroDash,
  parts: [
    {
      tiles: [
        ['现生产水平个数', 'csProductionHplaneNum'],
        ['现开采水平', 'csRecoverLevel'],
        ['生产采区个数', 'csProductionMiningAreaNum'],
      ],
    },
    {
      // Joins two fields in one sentence, which a cell with its single field can't do. Totals of 5
      // and 2 read "采煤面合计：5个，其中充填面：2个"; a total of 0 has become "-" through `zeroDash` and reads
      // "-个".
      line: ({ csCoalMineTotal, csCoalMineFill }) =>
        `采煤面合计：${textOf(csCoalMineTotal)}个，其中充填面：${textOf(csCoalMineFill)}个`,
    },
    {
      tiles: [
        ['综采面', 'csCoalMineFull', unit('个')],
        ['普采面', 'csCoalMineNormal'],
        ['炮采面', 'csCoalMineBlast'],
      ],
    },
    { line: ({ csDriveMineTotal }) => `掘进面合计：${textOf(csDriveMineTotal)}个` },
    {
      tiles: [
        ['综掘面', 'csDriveMineComp', unit('个')],
        ['炮掘机装面', 'csDriveMineGunner'],
        ['炮掘人工扒装', 'csDriveMineArtillery'],
      ],
    },
  ],
}

/**
 * Names a record of both monthly blocks, for coal faces and for driving faces alike, since both
 * keep the name in the same field.
 */
const faceName = ({ csWorkFaceName }: MineRecord) => textOf(csWorkFaceName)
/**
 * Yearly records have no face to be named after, so the year tells them apart: 2020 reads "2020年".
 */
const yearName = ({ csReportingYear }: MineRecord) => `${textOf(csReportingYear)}年`
/**
 * Asks for the latest year first. The column is written in snake case here, unlike
 * `csReportingYear`, the name that the same value has in a record.
 */
const byYear = { descs: 'cs_reporting_year' }

/**
 * The first two blocks hold one record for each face, the last two one for each year; only the
 * yearly ones send `byYear`. In the yearly blocks, units such as 万吨 and 米 are part of the label,
 * so adding `unit` to those cells would show them twice. The two rates have no unit in their
 * labels and get their "%" from `unit`.
 */
export const workingFace: Block[] = [
  {
    title: '采煤工作面信息（实时更新，每月至少报一次）',
    kind: 'coalReturnWorkFace',
    failure: '获取采煤月报详情失败',
    prepare: nullDash,
    nameOf: faceName,
    parts: [
      {
        rows: [
          ['工作面编码', 'csWorkFaceCode'],
          ['开采煤层', 'csSeamName'],
          ['采煤工艺', 'csMineGatherstyleName'],
          ['通风方式', 'csMineVentilatestyleName'],
          ['巷道支护方式', 'csMineTunnelsupportstyleName'],
          ['工作面长度', 'csWorkFaceLength', unit('米')],
          ['采高', 'csMineHeight', unit('米')],
          ['计划开采时间', 'csPlanMineTime'],
          ['实际开采时间', 'csActualMineTime'],
          ['剩余采长', 'csRemainMineLength', unit('m')],
          ['月产量', 'csMonthOutput', unit('万吨')],
        ],
      },
    ],
  },
  {
    title: '掘进工作面信息（实时更新，每月至少报一次）',
    kind: 'coalDriveWorkFace',
    failure: '获取掘进月报详情失败',
    prepare: nullDash,
    nameOf: faceName,
    parts: [
      {
        rows: [
          ['工作面编码', 'csWorkFaceCode'],
          ['开采煤层', 'csSeamName'],
          ['掘进工艺', 'csMineDrivestyleName'],
          ['支护方式', 'csMineTunnelsupportstyleName'],
          ['设计长度', 'csDesignLength'],
          ['掘进长度', 'csDriveLength'],
          ['煤层厚度', 'csSeamThickness'],
          ['煤层倾角', 'csSeamInclination'],
          ['局部通风机功率', 'csFanPower'],
          ['工作面风量', 'csBlowingRate'],
          ['顶底板岩性', 'csRflithologyText'],
          ['巷道断面', 'csRoadwaySection'],
        ],
      },
    ],
  },
  {
    title: '采煤工作面进度信息（年报）',
    kind: 'coalReturnWorkFacePro',
    query: byYear,
    failure: '获取采煤年报详情失败',
    prepare: nullDash,
    nameOf: yearName,
    parts: [
      {
        rows: [
          ['回采率', 'csRecoveryPercentage'],
          ['自动化开采个数', 'csAutomaticMiningNumbers'],
          ['自动化开采产量（万吨）', 'csAutomaticMiningProduction'],
          ['综采个数', 'csFullyMechanizedNumbers'],
          ['综采产量（万吨）', 'csFullyMechanizedProduction'],
          ['普采个数', 'csCommonMiningNumbers'],
          ['普采产量（万吨）', 'csCommonMiningProduction'],
          ['炮采个数', 'csGunsTakenNumbers'],
          ['炮采产量（万吨）', 'csGunsTakenProduction'],
          ['其他个数', 'csOtherNumbers'],
          ['其他产量（万吨）', 'csOtherProduction'],
          ['机采率', 'csMechanicalProductionRate', unit('%')],
          ['非机采率', 'csMachineAdoptRate', unit('%')],
        ],
      },
    ],
  },
  {
    title: '掘进工作面进度信息（年报）',
    kind: 'coalDriveWorkFacePro',
    query: byYear,
    failure: '获取掘进年报详情失败',
    prepare: nullDash,
    nameOf: yearName,
    parts: [
      {
        rows: [
          ['自动化装载进尺（米）', 'csAutomaticLoadingFootage'],
          ['机械装载进尺（米）', 'csMachineLoadingFootage'],
          ['非机械装载进尺（米）', 'csNonMachineLoadingFootage'],
          ['自动化掘进进尺（米）', 'csAutomaticDrivingFootage'],
          ['综掘个数', 'csComplexDrivingNumber'],
          ['综掘进尺（米）', 'csComplexDrivingFootage'],
          ['炮掘个数', 'csBlastingDrivingNumber'],
          ['炮掘进尺（米）', 'csBlastingDrivingFootage'],
          ['其他个数', 'csOtherNumber'],
          ['其他进尺（米）', 'csOtherFootage'],
        ],
      },
    ],
  },
]
