import type { HoleType } from '../api'
import { writtenFigure, writtenOrZero } from '../written'

type Fact = [label: string, field: keyof HoleType]

/** How the holes of a design, or those of a measure, are told. */
export interface Wording {
  facts: Fact[]
  remark: Fact
  pictures: string
  /** The pictures open from their label as well. */
  labelOpens?: boolean
  write: (value: unknown) => string
  holeTitle: (number: unknown) => string
  /** Stands for a roadway without a name. */
  unnamed: string
}

export const wordings = {
  design: {
    facts: [
      ['钻机型号：', 'machineType'],
      ['钻杆规格：', 'poleSpecification'],
      ['封堵方式：', 'sealType'],
      ['封孔长度(m)：', 'sealingLength'],
      ['套管长度(m)：', 'pipeLength'],
    ],
    remark: ['备注：', 'remark'],
    pictures: '钻孔布局示意图：',
    labelOpens: true,
    write: writtenFigure,
    holeTitle: (number) => String(number ?? ''),
    unnamed: '',
  },
  measure: {
    facts: [
      ['钻机型号:', 'machineType'],
      ['钻杆规格:', 'poleSpecification'],
      ['封孔方式:', 'sealType'],
      ['封孔长度(m):', 'sealingLength'],
      ['套管长度(m):', 'pipeLength'],
    ],
    remark: ['备注:', 'type'],
    pictures: '钻孔布置示意图:',
    write: (value) => writtenOrZero(value, ''),
    holeTitle: (number) => `${number ?? ''}号钻孔`,
    unnamed: '---',
  },
} satisfies Record<string, Wording>
