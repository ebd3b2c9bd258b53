import { conditionOf } from './conditions'
import { numberOf } from './transmission'
import { count, type Mine, type World } from './world'

/** What a machine is measured by. */
export interface Tag {
  id: string
  name: string
  unit: string | null
  usual: number
  /** The machine stands now, so the value is 0. */
  rests: boolean
  /** "normal", or how its value is out of bounds now. */
  alarm: string
}

export interface Machine {
  id: string
  name: string
  /** The first flag that isn't empty is the kind of machine. */
  flags: string[]
  /** 0 stands, 1 runs. Any other number means that it isn't known. */
  state: number
  tags: Tag[]
}

export interface BusinessSystem {
  id: string
  name: string
  flag: string
  machines: Machine[]
}

type Kind = [name: string, flags: string[], tags: [name: string, unit: string | null, usual: number][]]
const fan: Kind[2] = [
  ['风量', 'm³/min', 6240],
  ['负压', 'Pa', 1860],
  ['电机电流', 'A', 142.5],
  ['前轴温度', '℃', 48.3],
  ['后轴温度', '℃', 46.1],
  ['振动', 'mm/s', 2.4],
]
const motor: Kind[2] = [
  ['电机电流', 'A', 86.2],
  ['电机温度', '℃', 58],
  ['转速', 'r/min', 1480],
]
const pump: Kind[2] = [
  ['出口压力', 'MPa', 3.2],
  ['流量', 'm³/h', 285],
  ['水仓水位', 'm', 2.71],
]

const plan: [flag: string, name: string, machines: Kind[]][] = [
  [
    '20',
    '皮带监控系统',
    [
      ['主斜井皮带机', ['Y3'], motor],
      ['采区皮带机', ['Y3'], motor],
    ],
  ],
  [
    '21',
    '通风机监控系统',
    [
      ['1号主通风机', ['F1'], fan],
      ['2号主通风机', ['', 'F1'], fan],
    ],
  ],
  [
    '22',
    '井下水泵监控系统',
    [
      ['1号水泵', ['B15'], pump],
      ['2号水泵', ['B15'], pump],
      ['3号水泵', ['B2'], pump],
    ],
  ],
  ['23', '主井提升监控系统', [['主井提升机', ['T2'], motor]]],
  [
    '42',
    '中央变电所',
    [
      [
        '1号变压器',
        ['DQ2'],
        [
          ['电压', 'kV', 6.3],
          ['电流', 'A', 212],
          ['功率因数', null, 0.92],
        ],
      ],
    ],
  ],
  ['00', '其它', [['地面压风机', ['F2'], pump]]],
]
/** Units that are measured even while a machine stands. */
const STEADY = ['℃', 'm']
const alarmKinds = ['alarm hi', 'warn_up', 'warn_low']

/** The machines that a mine watches; a large one has hundreds of values on each. */
export function machinesOf({ large }: World, mine: Mine): BusinessSystem[] {
  const { producing, network } = conditionOf(mine)
  const stateAt = (flag: string, place: number) => {
    if (flag === '00' || network !== '00') return 2
    return producing && place !== 1 ? 1 : 0
  }
  return plan.map(([flag, name, machines], system) => ({
    id: `${mine.code}${flag}`,
    name,
    flag,
    machines: machines.map(([machine, flags, tags], place) => {
      const id = `${mine.code}${flag}${place + 1}`
      const state = stateAt(flag, place)
      return {
        id,
        name: machine,
        flags,
        state,
        tags: count(large ? 400 : flag === '21' ? 45 : tags.length, (index) => {
          const [tag = '', unit = null, usual = 1] = tags[index % tags.length] ?? []
          const round = Math.floor(index / tags.length)
          return {
            id: `${id}-${index + 1}`,
            name: round ? `${tag}${round + 1}` : tag,
            unit,
            usual,
            rests: state === 0 && !STEADY.includes(unit ?? ''),
            alarm: (system + index) % 11 === 1 && state ? (alarmKinds[(system + index) % 3] ?? 'normal') : 'normal',
          }
        }),
      }
    }),
  }))
}

/** What a value reads at a moment: it waves about its usual one. */
export function readAt(tag: Tag, moment: number) {
  if (tag.rests) return 0
  const shift = numberOf(tag.id) * 1000
  const wave = 1 + 0.06 * Math.sin((moment + shift) / 900_000) + 0.02 * Math.sin((moment + shift) / 47_000)
  return Number((tag.usual * wave * (tag.alarm === 'normal' ? 1 : 1.3)).toFixed(4))
}

/** When a value was out of bounds, the newest first. One that still is has no end yet. */
export function alarmsOf(tag: Tag, now: number) {
  const chance = numberOf(tag.id)
  const past = count(6 + (chance % 24), (index) => {
    const start = now - (index + 1) * 6.5 * 3_600_000 - (chance % 3000) * 1000
    return { start, end: start + (3 + (chance % 17)) * 60_000, kind: index % 2 ? 'warn_up' : 'alarm lo' }
  })
  const running = tag.alarm === 'normal' ? [] : [{ start: now - 540_000, end: 0, kind: tag.alarm }]
  return [...running, ...past]
}
