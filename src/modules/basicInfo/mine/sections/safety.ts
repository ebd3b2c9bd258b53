/*
 * Describes the sections on disaster prevention, on information and monitoring systems, and on
 * drawings. The first reads one record of the mine, while the other two read lists, and their
 * nameOf makes a heading from each record. The texts written for empty values come from the
 * writers in the cells or from the block's write.
 */
import { orDashes } from '@/components/records/sheet'
import type { Block } from '@/modules/basicInfo/shared/sheet/blocks'
import { FAILURE } from '../api'
import { day, unit } from '../formats'

const RED = 'var(--danger)'

/**
 * Two accidents share the tiles, the last one and the worst one, and both use the labels 事故类型 and
 * 死亡人数. Only the field and the place after the matching date tell them apart, so the order of the
 * six tiles matters. In the parts below, fold carries the label and field of a grade, and rows the
 * measurements that belong to it.
 */
export const disasterPreventionInfo: Block[] = [
  {
    title: '灾害防治信息',
    kind: 'coalDisasterInfo',
    failure: FAILURE,
    parts: [
      {
        tiles: [
          ['最后一次事故日期', 'csLastAccidentDate', day],
          ['事故类型', 'csLastAccidentTypeName', undefined, RED],
          ['死亡人数', 'csLastAccidentDeath', unit('个'), RED],
          ['历史最大事故日期', 'csHismaxAccidentDate', day],
          ['事故类型', 'csHismaxAccidentTypeName', undefined, RED],
          ['死亡人数', 'csHismaxAccidentDeath', undefined, RED],
        ],
      },
      { rows: [['主要灾害类型', 'csGeohazardTypeName']] },
      {
        fold: ['瓦斯等级', 'csGasLevelName'],
        rows: [
          ['瓦斯绝对涌出量(m³/min)', 'csGasAbs'],
          ['瓦斯相对涌出量(m³/t)', 'csGasCom'],
          ['总进风量(m³/min)', 'csTotalInairAmount'],
          ['总回风量(m³/min)', 'csTotalReturnAirAmount'],
          ['总需风量(m³/min)', 'csTotalNeedAirAmount'],
        ],
      },
      {
        fold: ['煤层自燃倾向性', 'csPyrophorisityLevelName'],
        rows: [
          ['煤层自燃发火期(天)', 'csSelfignitionPeriod'],
          ['煤尘爆炸性', 'csExplosiveLevelName'],
          ['煤尘爆炸指数(%)', 'csExplosivenessIndex'],
        ],
      },
      {
        fold: ['矿井地质类型', 'csGeologyTypeName'],
        rows: [
          ['煤层顶底板岩性', 'csRflithologyText'],
          ['冲击倾向性等级鉴定', 'csRockburstName'],
          ['冲击危险性评价', 'csRiskAssessment'],
          ['受冲击地压威胁情况', 'csRockburstThreat'],
        ],
      },
      { rows: [['高温危害防治', 'csHighTempPrev']] },
      {
        fold: ['水文地质类型', 'csHydrologyTypeName'],
        rows: [
          ['主要水害类型', 'csFloodTypeName'],
          ['历史最高洪水位(m)', 'csHighestWaterLevel'],
          ['最大排水量(m³/h)', 'csDisplacementMax'],
          ['最大涌水量(m³/h)', 'csWaterinrushMax'],
          ['正常涌水量(m³/h)', 'csWaterinrushNormal'],
          ['水仓容量(m³)', 'csWaterSumpCapacity'],
          ['主排水管径(mm)', 'csDrainPipeDiameter'],
        ],
      },
    ],
  },
]

export const securitySystem: Block[] = [
  {
    title: '信息及监控系统',
    kind: 'coalSubsystem',
    failure: FAILURE,
    // The type of the system is the heading, and its own name is the first row; both fall back to
    // dashes on their own.
    nameOf: ({ csSubsystemTypeName }) => orDashes(csSubsystemTypeName),
    parts: [
      {
        rows: [
          ['系统名称', 'csSubsystemName', orDashes],
          ['系统型号', 'csSubsystemModel'],
          ['厂家', 'csSubsystemManufacturer'],
        ],
      },
    ],
  },
]

/**
 * The size of 99 takes the place of the default 9999 when the list merges the query over its
 * defaults; the first page and the order by creation time stay.
 */
export const coalMineDrawing: Block[] = [
  {
    title: '煤矿图纸',
    hint: '提示：上传和下载图纸请在pc端',
    kind: 'coalDrawing',
    query: { size: 99 },
    failure: FAILURE,
    nameOf: ({ csDrawingTypeName }) => orDashes(csDrawingTypeName),
    write: orDashes,
    parts: [
      {
        rows: [
          ['图纸说明', 'csDrawingSummary'],
          ['更新时间', 'csDrawingUpdatetime'],
        ],
      },
    ],
  },
]
