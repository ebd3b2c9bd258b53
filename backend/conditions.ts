import { codeOfNear, type Mine } from './world'

/** How the sample mines are doing. The figures of all overviews are summed up from here. */
export interface Condition {
  producing: boolean
  /** "00" sends data, "01" has stopped sending, "02" was never connected. */
  network: string
  /** The state of its cameras, where it differs from `network`. */
  video?: string
  alarms: number
  underground: number
  allowed: number
  leaders: number
  /** People who are longer underground than allowed. */
  overtime: number
  /** People in areas that are closed to them. */
  restricted: number
  dangers: number
  insurance: { insured: string; service: string; risk: string }
}

const conditions: Record<string, Partial<Condition>> = {
  '53910101': { alarms: 2, underground: 64, overtime: 1, dangers: 3 },
  '53910102': { underground: 38, insurance: { insured: '已投保', service: '已服务', risk: '隐患已核销' } },
  '53910201': {
    network: '01',
    video: '00',
    underground: 97,
    dangers: 1,
    insurance: { insured: '已投保', service: '未服务', risk: '隐患已整改未核销' },
  },
  '53910202': { video: '01', alarms: 1, underground: 45, leaders: 0, restricted: 1 },
  '53910301': {
    underground: 826,
    allowed: 900,
    insurance: { insured: '未投保', service: '未服务', risk: '隐患已核销' },
  },
  '53910302': {
    producing: false,
    network: '02',
    allowed: 30,
    leaders: 0,
    insurance: { insured: '不在参保范围', service: '不在服务范围', risk: '不在服务范围' },
  },
}

const usual: Condition = {
  producing: true,
  network: '00',
  alarms: 0,
  underground: 0,
  allowed: 90,
  leaders: 2,
  overtime: 0,
  restricted: 0,
  dangers: 0,
  insurance: { insured: '已投保', service: '已服务', risk: '存在未整改隐患' },
}
export const conditionOf = ({ code }: Mine): Condition => ({ ...usual, ...conditions[codeOfNear(code)] })
