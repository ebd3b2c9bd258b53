import { atBeijing, timeText } from './clock'
import { codeOfNear, type Mine, type World } from './world'

export interface Accident {
  mine: Mine
  /** "2026-03-12 10:20:00" */
  time: string
  typeCode: string
  deaths: number
  /** People badly hurt. */
  serious: number
  /** People slightly hurt. */
  minor: number
  /** In units of 10,000 yuan. */
  loss: number
  cause: string
}

export const accidentTypes = [
  { code: 'DINGBAN', name: '顶板事故' },
  { code: 'YUNSHU', name: '运输事故' },
  { code: 'JIDIAN', name: '机电事故' },
  { code: 'WASI', name: '瓦斯事故' },
  { code: 'SHUIHAI', name: '水害事故' },
]
export const typeNameOf = ({ typeCode }: Accident) => accidentTypes.find(({ code }) => code === typeCode)?.name ?? ''

/** A grade holds from this number of deaths on. */
export const accidentGrades = [
  { code: 'TEDA', name: '特大', deaths: 30 },
  { code: 'ZHONGDA', name: '重大', deaths: 10 },
  { code: 'JIAODA', name: '较大', deaths: 3 },
  { code: 'YIBAN', name: '一般', deaths: 0 },
]
export const gradeOf = (accident: Accident) =>
  accidentGrades.find(({ deaths }) => accident.deaths >= deaths) as (typeof accidentGrades)[0]

type Happened = [
  mine: string,
  yearsAgo: number,
  /** Where in its year it happened, from 0 to 1. In the present year 1 is today. */
  part: number,
  typeCode: string,
  hurt: [deaths: number, serious: number, minor: number],
  loss: number,
  cause: string,
]

const happened: Happened[] = [
  ['53910202', 0, 0.88, 'DINGBAN', [1, 1, 0], 186.5, '工作面局部冒顶，作业人员撤离不及时'],
  ['53910202', 0, 0.46, 'YUNSHU', [0, 1, 2], 22.5, '斜巷提升时违章扒车'],
  ['53910101', 0, 0.2, 'JIDIAN', [0, 1, 0], 27, '检修带式输送机未停电闭锁'],
  ['53910201', 1, 0.9, 'SHUIHAI', [0, 0, 3], 64, '探放水钻孔未封严，老空水涌入掘进巷'],
  ['53910202', 1, 0.71, 'DINGBAN', [1, 0, 0], 158, '空顶作业，临时支护未及时架设'],
  ['53910101', 1, 0.52, 'YUNSHU', [0, 1, 0], 31.5, '电机车司机未瞭望，撞上行人'],
  ['53910301', 1, 0.33, 'WASI', [3, 2, 4], 742, '局部通风机停风后违章送电，瓦斯积聚爆燃'],
  ['53910102', 1, 0.12, 'JIDIAN', [0, 0, 1], 9, '带电检修照明线路'],
  ['53910101', 2, 0.81, 'DINGBAN', [1, 1, 0], 171, '回柱顺序错误，顶板突然垮落'],
  ['53910202', 2, 0.6, 'YUNSHU', [0, 2, 0], 45, '矿车跑车，挡车栏失效'],
  ['53910301', 2, 0.25, 'JIDIAN', [0, 1, 0], 18.5, '刮板输送机断链伤人'],
]

/** This year and the two before, the latest first. */
export const accidentYears = (world: World) => [0, 1, 2].map((ago) => String(Number(world.today().slice(0, 4)) - ago))

function timeIn(world: World, yearsAgo: number, part: number) {
  const year = Number(world.today().slice(0, 4)) - yearsAgo
  const [from, next] = [year, year + 1].map((written) => atBeijing(`${written}-01-01 00:00:00`)) as [number, number]
  // Up to midnight, so that an accident keeps its time all day.
  const to = yearsAgo ? next : atBeijing(`${world.today()} 00:00:00`)
  return timeText(from + part * (to - from))
}

/** The accidents at these mines, the latest first. Every count of accidents is taken from this list. */
export function accidentsAt(world: World, mines: Mine[], year = ''): Accident[] {
  const known = happened.map(([near, yearsAgo, part, typeCode, [deaths, serious, minor], loss, cause]) => ({
    near,
    facts: { time: timeIn(world, yearsAgo, part), typeCode, deaths, serious, minor, loss, cause },
  }))
  return known
    .filter(({ facts }) => facts.time.startsWith(year))
    .flatMap(({ near, facts }) =>
      mines.filter(({ code }) => codeOfNear(code) === near).map((mine) => ({ ...facts, mine })),
    )
}
