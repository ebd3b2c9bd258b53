/*
 * Files the accidents of all mines the way the insurance shows them. accidentsOf adds an id, the
 * victims' names and the loss to each accident, and accidentDetail spreads one such record into
 * the fields of the detail page.
 */
import { accidentsAt, gradeOf, type Accident as Happened, typeNameOf } from '../../accidents'
import { daysBefore } from '../../clock'
import { nameOf } from '../../staff'
import { areas, authority, count, mines, type World } from '../../world'

/** What happened at a mine, as the insurance files it. */
export interface Accident extends Happened {
  uuid: string
  day: string
  victims: string[]
  type: string
  reason: string
}

/**
 * The id comes from the place in the list, "sg-1" for the first, so it holds only as long as the
 * order does. `loss` must follow the spread, whose smaller unit it replaces: 3 becomes 30000.
 */
export const accidentsOf = (world: World): Accident[] =>
  accidentsAt(world, mines).map((accident, place) => ({
    ...accident,
    uuid: `sg-${place + 1}`,
    day: accident.time.slice(0, 10),
    victims: count(accident.deaths + accident.serious + accident.minor, (index) => nameOf(70 + 10 * place + index)),
    type: typeNameOf(accident),
    reason: accident.cause,
    loss: 10_000 * accident.loss,
  }))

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

/**
 * The first `deaths` victims count as the dead and have no entries afterwards. The days before run
 * from 1 to 9 back, those after from 12 to 25 on. Only the first victim has an entry on the day
 * itself, without a way out.
 */
export function accidentDetail(accident: Accident, claimsState = '') {
  const { mine, day, victims, deaths, type, reason, loss, uuid } = accident
  return {
    uuid,
    shiguMineName: mine.shortName,
    province: authority.province,
    city: authority.city,
    country: areas.find(({ id }) => id === mine.area)?.text,
    companyType: '地方国有煤矿',
    fashengDate: accident.time,
    mineShiguType: type,
    accGrade: `${gradeOf(accident).name}事故`,
    siwangRenshu: deaths,
    zhongshangRenshu: String(accident.serious),
    qingshangRenshu: accident.minor,
    victims: victims.join('、'),
    directLoss: loss,
    accReason: reason,
    remarks: '已组织事故调查。',
    claimsState,
    isMonitor: deaths ? 1 : '0',
    person: victims.map((name, place) => ({
      name,
      todayDatas: place ? null : [{ ...entry(day), ps_mine_outtime: null }],
      tenDaysBeforeDatas: days(9, (back) => daysBefore(day, back + 1)),
      thirtyDaysAfterDatas: place < deaths ? [] : days(14, (later) => daysBefore(day, -later - 12)),
    })),
  }
}
