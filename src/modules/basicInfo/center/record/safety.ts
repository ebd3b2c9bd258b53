/*
 * Describes the sections on disasters, monitoring systems and drawings as data, in the same form
 * as the mining sections. All three blocks use `nullDash`, so an empty value reads "-" and a 0 is
 * kept.
 */
import { textOf } from '@/common/utils/textOf'
import type { Block } from '@/modules/basicInfo/shared/sheet/blocks'
import { day, nullDash } from './formats'

const RED = 'var(--danger)'

/**
 * `nullDash` matters for the deaths: `zeroDash` would turn a count of 0 into "-". A date of 0
 * still reads "-", because `day` handles that itself. In the tiles with a colour, undefined holds
 * the place of the writing function, as the colour comes fourth.
 */
export const disasterInfo: Block = {
  title: '灾害防治信息',
  kind: 'coalDisasterInfo',
  failure: '获取灾害防治信息失败',
  prepare: nullDash,
  parts: [
    {
      tiles: [
        ['最后一次事故日期', 'csLastAccidentDate', day],
        ['事故类型', 'csLastAccidentTypeName', undefined, RED],
        ['死亡人数', 'csLastAccidentDeath', undefined, RED],
        ['历史最大事故日期', 'csHismaxAccidentDate', day],
        ['事故类型', 'csHismaxAccidentTypeName', undefined, RED],
        ['死亡人数', 'csHismaxAccidentDeath', undefined, RED],
      ],
    },
    {
      rows: [
        ['主要灾害类型', 'csGeohazardTypeName'],
        ['瓦斯等级', 'csGasLevelName'],
        ['煤层自然倾向性', 'csPyrophorisityLevelName'],
        ['矿井地质类型', 'csGeologyTypeName'],
        ['高危危害防治', 'csHighTempPrev'],
        ['水文地质类型', 'csHydrologyTypeName'],
      ],
    },
  ],
}

export const monitoringSystem: Block = {
  title: '信息及监控系统',
  kind: 'coalSubsystem',
  failure: '获取信息及监控系统详情失败',
  prepare: nullDash,
  // The type serves as the name of the record and is also its first row.
  nameOf: ({ csSubsystemTypeName }) => textOf(csSubsystemTypeName),
  parts: [
    {
      rows: [
        ['系统名称', 'csSubsystemTypeName'],
        ['系统型号', 'csSubsystemModel'],
        ['厂家', 'csSubsystemManufacturer'],
      ],
    },
  ],
}

export const mineDrawings: Block = {
  title: '煤矿图纸',
  hint: '（提示：上传和下载图纸请在pc端）',
  kind: 'coalDrawing',
  query: { size: 99 },
  failure: '获取煤矿图纸详情失败',
  nameOf: ({ csDrawingTypeName }) => textOf(csDrawingTypeName),
  open: 'always',
  parts: [
    {
      rows: [
        ['图纸说明', 'csDrawingSummary'],
        ['更新时间', 'csDrawingUpdatetime'],
      ],
    },
  ],
}
