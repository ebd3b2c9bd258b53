import { daysBefore, dayText } from '../../clock'
import { type Call, numbering } from '../../service'
import { type Mine, mines, people, type World } from '../../world'
import { PROOF, SIGNATURE } from './files'
import { insurers, type Order } from './orders'
import { isIn } from './regions'

/** An expert's visit to the danger. The first one is that of the expert who found it. */
interface Sight {
  /** His id. */
  expert: string
  expertName: string
  diagnosetime: string
}

/** The mine says that it is put right. */
export interface Application {
  uuid: string
  applyUserName: string
  applytime: string
  changeExplain: string
  /** As the file store names them; the first one is the signature. */
  applyPhotos: string[]
}

export interface Danger {
  diagnoseId: string
  riskCode: string
  mine: Mine
  mineSafe: string
  riskType: string
  expertPreDiagnose: string
  expertSuggest: string
  seen: Sight[]
  applications: Application[]
  /** The expert who saw that it is gone. */
  resolved?: Sight
}

export const MAJOR = '3602'
export const levels = [
  { dictCode: '3601', dictName: '一般隐患' },
  { dictCode: MAJOR, dictName: '重大隐患' },
]

/** What experts find, by its type. */
const findings: [type: string, content: string, suggest: string][] = [
  ['顶板管理', '回风顺槽超前支护距离不足20米', '按作业规程补足超前支护，并由班组长验收'],
  ['通风系统', '掘进工作面风筒出风口距迎头12米', '延接风筒，使出风口距迎头不超过5米'],
  ['机电运输', '带式输送机机尾护罩缺失', '停机后加装护罩，并悬挂警示牌'],
  ['瓦斯防治', '上隅角甲烷传感器悬挂位置偏低', '按规定高度重新悬挂并标校'],
  ['防治水', '采煤工作面排水泵无备用电源', '增设备用电源，每班试运转一次'],
  ['顶板管理', '锚杆托板松动，局部漏顶', '立即补打锚杆并复紧托板'],
]
export const riskTypes = [...new Set(findings.map(([type]) => type))]

export const isApplied = ({ applications }: Danger) => applications.length > 0
export const firstSight = ({ seen }: Danger) => seen[0] as Sight

/** What the experts of each service found; what a later one at the same mine saw put right is resolved. */
export function dangersOf(orders: Order[], world: World) {
  const nextNumber = numbering()
  const today = dayText(world.now())
  const sight = ({ experts: [expert] }: Order, diagnosetime: string): Sight => ({
    expert: expert?.thirdCode ?? '',
    expertName: expert?.thirdPartyOrg ?? '',
    diagnosetime,
  })

  function found(mine: Mine, first: Sight, place: number): Danger {
    const [riskType, expertPreDiagnose, expertSuggest] = findings[place % findings.length] as (typeof findings)[0]
    const number = nextNumber()
    return {
      diagnoseId: `yh-${number}`,
      riskCode: `YH${first.diagnosetime.slice(0, 10).replaceAll('-', '')}${number.padStart(4, '0')}`,
      mine,
      mineSafe: place % 5 ? '3601' : MAJOR,
      riskType,
      expertPreDiagnose,
      expertSuggest,
      seen: [first],
      applications: [],
    }
  }
  function apply(danger: Danger, day: string) {
    danger.applications.push({
      uuid: `zg-${danger.diagnoseId}`,
      applyUserName: people.find(({ org }) => org === danger.mine.code)?.name ?? '',
      applytime: `${day} 16:20:00`,
      changeExplain: '已按专家建议整改，矿长组织验收合格。',
      applyPhotos: [SIGNATURE, PROOF],
    })
  }

  function ofOrder(order: Order, place: number) {
    const mine = order.mines[0] as Mine
    const later = orders[place - mines.length]
    const count = place % 3 ? 1 : 2
    return Array.from({ length: count }, (_, index) => {
      const danger = found(mine, sight(order, `${order.establishOrgTime} 10:30:00`), place + 3 * index)
      if (later?.serviceState !== '服务完成') {
        if (place % 2) apply(danger, daysBefore(today, 1))
      } else if (place % 4 === 1) {
        danger.seen.push(sight(later, `${later.establishOrgTime} 11:00:00`))
      } else {
        apply(danger, daysBefore(later.establishOrgTime, 2))
        danger.resolved = sight(later, `${later.establishOrgTime} 15:00:00`)
      }
      return danger
    })
  }

  const expert = people.find(({ duty }) => duty.includes('专家'))
  const own = { expert: expert?.id ?? '', expertName: expert?.name ?? '', diagnosetime: `${today} 00:10:00` }
  // Some dangers of each kind are from today, so that this year is never empty.
  const ofToday = mines.slice(0, 3).map((mine, place) => found(mine, own, place))
  const [, , gone] = ofToday
  if (gone) gone.resolved = own

  const dangers = [
    ...ofToday,
    ...orders.flatMap((order, place) => (order.serviceState === '服务完成' ? ofOrder(order, place) : [])),
  ]
  return { dangers, found }
}

/** "2026-03" and "2026" end with their last day. */
const isWithin = (time: string, from: string, to: string) =>
  time.slice(0, 10) >= from && (!to || time.slice(0, 10) <= `${to}~`)

/** The dangers that a request asks for, by whatever it is narrowed. */
export function selectDangers(dangers: Danger[], query: Call['query']) {
  const is = (field: string, value: string) => !query(field) || query(field) === value
  // A request that names dangers gets all of them, even those resolved meanwhile.
  const state = query('uuids') ? '' : query('code')
  const [isResolved, isOpen] = [state === '1', state === '2']
  return dangers.filter(
    (danger) =>
      isIn(danger.mine, query) &&
      is('diagnoseMineId', danger.mine.code) &&
      danger.mine.name.includes(query('mineName')) &&
      (!isResolved || danger.resolved) &&
      (!isOpen || !danger.resolved) &&
      (!query('uuids') || query('uuids').split(',').includes(danger.diagnoseId)) &&
      is('riskGrade', danger.mineSafe) &&
      is('riskType', danger.riskType) &&
      is('mineIsResolve', isApplied(danger) ? '已整改' : '未整改') &&
      is('year', firstSight(danger).diagnosetime.slice(0, 4)) &&
      isWithin(firstSight(danger).diagnosetime, query('diagnoseDateStart'), query('diagnoseDateEnd')) &&
      (!query('sTime') || isWithin(danger.resolved?.diagnosetime ?? '', query('sTime'), query('eTime'))),
  )
}

/** The dangers of each mine, in the order of the mines. Mines without any are left out. */
export const byMine = (dangers: Danger[]) =>
  mines.map((mine) => ({ mine, own: dangers.filter((danger) => danger.mine === mine) })).filter(({ own }) => own.length)

/** What a service has to do with the dangers of one of its mines. */
export function dangersAt(dangers: Danger[], { code }: Mine, { establishOrgTime, establishOrgEndTime }: Order) {
  const during = ({ diagnosetime } = { diagnosetime: '' }) =>
    isWithin(diagnosetime, establishOrgTime, establishOrgEndTime)
  const own = dangers.filter(({ mine }) => mine.code === code)
  const kinds = {
    newRisk: own.filter((danger) => during(firstSight(danger))),
    stillNotResolveRisk: own.filter(({ seen }) => seen.slice(1).some(during)),
    resolveRisk: own.filter((danger) => during(danger.resolved) && !during(firstSight(danger))),
    notResolveRisk: own.filter(
      (danger) => !danger.resolved && !danger.seen.some(during) && firstSight(danger).diagnosetime < establishOrgTime,
    ),
  }
  return Object.fromEntries(
    Object.entries(kinds).flatMap(([kind, found]) => [
      [`${kind}Count`, found.length],
      [`${kind}s`, found.map(({ diagnoseId }) => diagnoseId)],
    ]),
  )
}

/** The insurers share the mines. */
export const insurerOf = (mine: Mine) => insurers[mines.indexOf(mine) % insurers.length]
