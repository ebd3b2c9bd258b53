import { daysBefore, dayText } from '../../clock'
import { conditionOf } from '../../conditions'
import { nameOf } from '../../staff'
import { areas, authority, type Mine, mines, type World } from '../../world'

export interface Accident {
  uuid: string
  mine: Mine
  day: string
  victims: string[]
  deaths: number
  type: string
  reason: string
  loss: number
}

const causes: [type: string, reason: string][] = [
  ['顶板事故', '工作面局部冒顶，作业人员撤离不及时'],
  ['运输事故', '斜巷提升时违章扒车'],
  ['机电事故', '检修带式输送机未停电闭锁'],
]

/** This year's accidents, as the conditions of the mines have them, and those of the two years before. */
export function accidentsOf(world: World): Accident[] {
  const today = dayText(world.now())
  const years = [0, 1, 2].map((ago) => Number(today.slice(0, 4)) - ago)
  return years
    .flatMap((year) =>
      mines.flatMap((mine) =>
        Object.keys(conditionOf(mine).accidents).map((month) => ({
          mine,
          day: `${year}-${month.padStart(2, '0')}-12`,
        })),
      ),
    )
    .filter(({ day }) => day <= today)
    .sort((one, other) => other.day.localeCompare(one.day))
    .map((accident, place) => {
      const [type, reason] = causes[place % causes.length] as (typeof causes)[0]
      const victims = [nameOf(70 + place), nameOf(90 + place)].slice(place % 2)
      const deaths = Number(place % 3 === 0)
      return { ...accident, uuid: `sg-${place + 1}`, victims, deaths, type, reason, loss: 180_000 + 45_000 * place }
    })
}

const entry = (day: string) => ({
  ps_mine_entertime: `${day} 07:42:10`,
  ps_mine_outtime: `${day} 16:05:33`,
  ps_person_post: '采煤工',
  ps_person_dept: '综采队二班',
  ps_person_duty: '工人',
  ps_class_code: '早班',
})
const days = (count: number, dayOf: (place: number) => string) =>
  Array.from({ length: count }, (_, place) => entry(dayOf(place)))

export function accidentDetail({ mine, day, victims, deaths, type, reason, loss, uuid }: Accident, claimsState = '') {
  return {
    uuid,
    shiguMineName: mine.shortName,
    province: authority.province,
    city: authority.city,
    country: areas.find(({ id }) => id === mine.area)?.text,
    companyType: '地方国有煤矿',
    fashengDate: `${day} 10:20:00`,
    mineShiguType: type,
    accGrade: '一般事故',
    siwangRenshu: deaths,
    zhongshangRenshu: String(victims.length - deaths),
    qingshangRenshu: 0,
    victims: victims.join('、'),
    directLoss: loss,
    accReason: reason,
    remarks: '已组织事故调查。',
    claimsState,
    isMonitor: loss % 2 ? 1 : '0',
    person: victims.map((name, place) => ({
      name,
      todayDatas: place ? null : [{ ...entry(day), ps_mine_outtime: null }],
      tenDaysBeforeDatas: days(9, (back) => daysBefore(day, back + 1)),
      thirtyDaysAfterDatas: place < deaths ? [] : days(14, (later) => daysBefore(day, -later - 12)),
    })),
  }
}
