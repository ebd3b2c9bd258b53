import { atBeijing, timeText } from './clock'
import { linkOn, numberOf } from './transmission'
import { count, type Mine, type World } from './world'

/** What the automatic checks look for in the data that a mine's monitoring sends. */
export const checkTypes = [
  {
    code: 'T01',
    name: '数据缺失',
    items: [
      { code: 'E0101', text: '测点定义文件缺少报警门限' },
      { code: 'E0102', text: '实时数据文件缺少测点' },
    ],
  },
  {
    code: 'T02',
    name: '数据格式错误',
    items: [
      { code: 'E0201', text: '测点编码不符合联网规范' },
      { code: 'E0202', text: '时间格式不正确' },
    ],
  },
  { code: 'T03', name: '数据越限', items: [{ code: 'E0301', text: '测点数值超出量程' }] },
  { code: 'T04', name: '上传不及时', items: [{ code: 'E0401', text: '文件生成时间晚于数据时间5分钟以上' }] },
]
type CheckType = (typeof checkTypes)[number]

/** The companies that built the mines' monitoring, and whom to call there. */
export const makers = [
  { code: 'CJ01', name: '安川矿用电子有限公司', contact: '刘工', phone: '0871-65550101' },
  { code: 'CJ02', name: '云岭煤安科技股份有限公司', contact: '张工', phone: '0871-65550102' },
  { code: 'CJ03', name: '青石自动化技术研究所', contact: null, phone: null },
]
export const makerOf = (mine: Mine) => makers[numberOf(mine.code) % makers.length] as (typeof makers)[number]
/** The rules by which a mine's monitoring sends. */
export const DRIVER = 'DB14SS'

export interface Problem {
  type: CheckType
  item: CheckType['items'][number]
  /** When it was found. */
  found: number
  /** When the data were measured. */
  dataTime: string
  source: object
}

/** What was wrong in a mine's data of a day. A mine that sends no data has no problems either. */
export function problemsOf(world: World, mine: Mine, day: string): Problem[] {
  if (linkOn(world, mine, 'MKAQJKXT', day) === '02' || day >= world.today()) return []
  const chance = numberOf(`${mine.code}${day}`)
  // Some mines never have a fault, others a few dozen, with at least one of each type.
  const size = numberOf(mine.code) % 4 === 0 ? 0 : checkTypes.length + (chance % 30)
  return count(size, (index) => {
    const type = checkTypes[(index + chance) % checkTypes.length] as CheckType
    const item = type.items[Math.floor(index / checkTypes.length) % type.items.length] as CheckType['items'][number]
    const moment = atBeijing(`${day} 00:10:00`) + index * 41 * 60_000
    const sensor = { code: `${mine.code}MN${String(index + 1).padStart(4, '0')}`, type: '甲烷', unit: '%CH4' }
    return {
      type,
      item,
      found: Math.floor(moment / 1000) + 90,
      dataTime: timeText(moment),
      source: {
        file: `${mine.code}_CDSS_${timeText(moment).replace(/\D/g, '')}.txt`,
        sensor,
        values: [0.32, null, 140],
      },
    }
  })
}
