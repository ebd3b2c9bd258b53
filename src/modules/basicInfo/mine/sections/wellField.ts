/*
 * Describes the sections on the mine's field and on its mining layout. The first joins one record
 * about the field with two lists, of coal seams and of shafts, whose records are named by nameOf.
 * The second reads a single record and mixes tiles with sentences made from totals. The writers
 * differ in how they treat zero, so swapping one for another changes what a reader sees.
 */
import { textOf } from '@/common/utils/textOf'
import type { Cell } from '@/components/records/sheet'
import type { Block } from '@/modules/basicInfo/shared/sheet/blocks'
import { FAILURE } from '../api'
import { count, level, unit } from '../formats'

/**
 * Used twice in the first block below, as rows and as tiles, so a change here shows in both
 * places. The elevations use unit, which has no rule for zero, whereas level would turn a height
 * of 0 into dashes.
 */
const figures: Cell[] = [
  ['允许最大采深', 'csApprovedDepth', unit('米')],
  ['历史最大开采深度', 'csHisMaxmineDepth', unit('米')],
  ['目前最大开采深度', 'csCurrentMaxmineDepth', unit('米')],
  ['允许开采上/下标高', 'csAllowMineElevation', unit('米')],
  ['最低水平标高', 'csLowestLevel', unit('米')],
  ['采煤面最低标高', 'csLowestCoalElevation', unit('米')],
  ['掘进面最低标高', 'csLowestHeadElevation', unit('米')],
  ['可采煤层', 'csCoalSeam'],
  ['煤种', 'csMajorCoalType'],
  ['井筒数', 'csShaftNum'],
  ['进风井数', 'csInwellNum'],
  ['回风井数', 'csReturnwellNum'],
]

/**
 * The kinds decide the shape of the answer: coalIkedaInfo is one record, coalSeam and coalWellbore
 * are lists that come without an envelope.
 */
export const wellboreInfo: Block[] = [
  {
    title: '井田信息',
    kind: 'coalIkedaInfo',
    failure: FAILURE,
    parts: [
      {
        large: true,
        tiles: [
          ['地质储量', 'csGeologicalReserves', unit('万吨')],
          ['可采储量', 'csCanReserves', unit('万吨')],
        ],
      },
      { rows: figures },
      { text: ['井田范围', 'csIkedaRange'] },
      { text: ['地质概况', 'csGeologicalProfile'] },
      { text: ['相邻井田', 'csAdjacentMine'] },
      { rows: [['井田面积', 'csMineArea', unit('平方千米')]] },
      { text: ['矿井范围拐点坐标', 'csIkedaAreaPoint'] },
      { tiles: figures },
    ],
  },
  {
    title: '煤层信息',
    kind: 'coalSeam',
    failure: FAILURE,
    // The suffix is added whatever the name is, so a seam named 3 is headed 3煤层.
    nameOf: ({ csSeamName }) => `${textOf(csSeamName)}煤层`,
    parts: [
      {
        tiles: [
          ['开采煤层', 'csSeamName'],
          ['煤种', 'csMajorCoalType'],
          ['地质储量(万吨)', 'csGeologicalReserves'],
          ['可采储量(万吨)', 'csRecoverableReserves'],
          ['平均厚度(米)', 'csAverageThickness'],
          ['最大厚度(米)', 'csMaximumThickness'],
          ['上覆煤层间距(米)', 'csOverlaySeamDistance'],
          ['下伏煤层间距(米)', 'csUnderlySeamDistance'],
          ['煤层平均倾角(度)', 'csAverageSeamInclination'],
        ],
      },
    ],
  },
  {
    title: '井筒信息',
    kind: 'coalWellbore',
    failure: FAILURE,
    nameOf: ({ csWellboreName }) => textOf(csWellboreName),
    parts: [
      { rows: [['井筒编码', 'csWellboreCode']] },
      {
        tiles: [
          ['井口经度', 'csWellLongitude'],
          ['井口纬度', 'csWellLatitude'],
          ['井口标高', 'csWellElevation', unit('m')],
          ['垂深/长度', 'csDepth', unit('m')],
          ['断面积', 'csSectionArea', unit('m²')],
          ['倾角', 'csDip'],
          ['支护方式', 'csMineTunnelsupportstyleName'],
        ],
      },
    ],
  },
]

/**
 * In the tiles count writes "3" as 3个 and "0" as ——, and level writes "-320" as -320米 and 0 as ——.
 * Each sentence with a total stands directly before the tiles that break it down.
 */
export const miningLayout: Block[] = [
  {
    title: '开采布置',
    kind: 'coalMineLayout',
    failure: FAILURE,
    parts: [
      {
        tiles: [
          ['现生产水平个数', 'csProductionHplaneNum', count],
          ['现开采水平', 'csRecoverLevel', level],
          ['生产采区个数', 'csProductionMiningAreaNum', count],
        ],
      },
      {
        // A line gets the whole record because it joins two fields. Totals of 4 and 1 read
        // 采煤面合计：4个,其中充填面：1个. Nothing here replaces a zero with dashes, unlike the tiles that
        // follow.
        line: ({ csCoalMineTotal, csCoalMineFill }) =>
          `采煤面合计：${textOf(csCoalMineTotal)}个,其中充填面：${textOf(csCoalMineFill)}个`,
      },
      {
        tiles: [
          ['综采面', 'csCoalMineFull', count],
          ['普采面', 'csCoalMineNormal', count],
          ['炮采面', 'csCoalMineBlast', count],
        ],
      },
      { line: ({ csDriveMineTotal }) => `掘进面合计：${textOf(csDriveMineTotal)}个` },
      {
        tiles: [
          ['综掘面', 'csDriveMineComp', count],
          ['炮掘机装面', 'csDriveMineGunner', count],
          ['炮掘人工扒装', 'csDriveMineArtillery', count],
        ],
      },
    ],
  },
]
