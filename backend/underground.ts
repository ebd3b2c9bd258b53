import { atBeijing, daysBefore, hourOf, timeText } from './clock'
import { conditionOf } from './conditions'
import { nameOf } from './staff'
import { count, type Mine, mines, people, type World } from './world'

/** Where a mine digs: a heading (掘进) opens up the coal, a coal face (回采) extracts it. */
export interface Workface {
  code: string
  name: string
  heading: boolean
  atWork: boolean
  begun: string
  /** In metres. */
  length: number
  /** Metres on a usual day. */
  advance: number
  /** Tons on a usual day. */
  output: number
}

/** Every mine has as many headings as coal faces. */
export function workfacesOf({ today, large }: World, mine: Mine): Workface[] {
  if (!conditionOf(mine).producing) return []
  const place = mines.indexOf(mine)
  const [each, working] = large ? [250, 25] : [3, 2]
  const face = (heading: boolean) => (index: number) => ({
    code: `${mine.code}-${heading ? 'J' : 'H'}${index + 1}`,
    // Two roads are driven along a panel before its coal is taken.
    name: heading
      ? `${1201 + 2 * (each + Math.floor(index / 2))} ${index % 2 ? '回风巷' : '运输巷'}掘进工作面`
      : `${1201 + 2 * index} 采煤工作面`,
    heading,
    atWork: index < working,
    begun: daysBefore(today(), 40 + ((13 * index + 7 * place) % 60)),
    length: (heading ? 900 : 700) + 40 * ((index + place) % 5),
    advance: (heading ? 6 : 3) + ((index + place) % 4) / 5,
    output: (heading ? 42 : 680) + 5 * ((index + place) % 4),
  })
  return [...count(each, face(true)), ...count(each, face(false))]
}

/** How far a face has come by the end of a day on which nothing was out of the ordinary. */
export const drivenBy = ({ begun, advance }: Workface, day: string) =>
  (advance * Math.max(0, Date.parse(day) - Date.parse(begun))) / 86_400_000

export interface Shift {
  code: string
  name: string
  /** Everybody whom the person-location system saw go down. */
  persons: { name: string; entered: string; post: string | null; team: string }[]
}

/** Posts and teams. Workers from outside have no post at the mine. */
const jobs: [post: string | null, team: string][] = [
  ['采煤工', '综采队'],
  ['支架工', '综采队'],
  ['掘进工', '掘进队'],
  ['爆破工', '掘进队'],
  ['皮带司机', '运输队'],
  ['电钳工', '机电科'],
  ['瓦斯检查员', '通风科'],
  ['安全员', '安全科'],
  [null, '外委施工队'],
]
/** How many go down in each shift; most work is done in the early one. */
const crews = [
  { name: '早班', hour: '07', share: 1 },
  { name: '午班', hour: '15', share: 0.8 },
  { name: '晚班', hour: '23', share: 0.4 },
]
export const crewsOf = ({ large }: World, mine: Mine) =>
  crews.map(({ share, ...crew }) => ({
    ...crew,
    size: Math.round(share * (large ? 1500 : conditionOf(mine).underground)),
  }))

/** Everybody whom a mine employs. */
export const employeesOf = (mine: Mine) => 3 * conditionOf(mine).underground + 60

type Crew = ReturnType<typeof crewsOf>[number]

/** Who goes down with a crew, from the hour on at which it begins. */
const personsOf = (mine: Mine, { hour, size }: Crew, place: number, day: string): Shift['persons'] =>
  count(size, (index) => {
    const [post, team] = jobs[index % jobs.length] ?? [null, '']
    const minute = Math.floor((index * 50) / size)
    return {
      name: nameOf(index + 100 * place + 37 * mines.indexOf(mine)),
      entered: `${day} ${hour}:${String(minute).padStart(2, '0')}:00`,
      post,
      team,
    }
  })

/** The shifts of a day; none where the person-location system sends nothing. */
export function shiftsOf(world: World, mine: Mine, day: string): Shift[] {
  if (conditionOf(mine).network !== '00') return []
  return crewsOf(world, mine).map((crew, place) => ({
    code: String(place),
    name: crew.name,
    persons: personsOf(mine, crew, place, day),
  }))
}

/** Somebody underground, with what his card and his file tell. */
export interface Located {
  card: string
  name: string
  leads: boolean
  /** Longer than allowed. */
  overtime: boolean
  entered: string
  post: string | null
  team: string
  shift: Pick<Shift, 'code' | 'name'>
  area: PlaceBelow
  station: PlaceBelow['stations'][number]
}

export interface PlaceBelow {
  code: string
  name: string
  stations: { code: string; name: string; place: string }[]
}

/** Where people are located: at the shaft, and at each face that is worked at. */
export function placesBelow(world: World, mine: Mine): PlaceBelow[] {
  const faces = workfacesOf(world, mine).filter(({ atWork }) => atWork)
  return ['井底车场', ...faces.map(({ name }) => name)].map((name, place) => ({
    code: `Q${place + 1}`,
    name,
    stations: ['入口', '作业点'].map((end, index) => {
      const number = 2 * place + index + 1
      return { code: `F${number}`, name: `${number}#读卡分站`, place: `${name}${end}` }
    }),
  }))
}

/** How many there are in a mine at this moment, in every figure and list. */
export const countBelow = ({ large }: World, mine: Mine) =>
  large && conditionOf(mine).underground ? 1500 : conditionOf(mine).underground

/** Everybody who is underground now, the leaders first. */
export function peopleBelow(world: World, mine: Mine): Located[] {
  const { leaders, overtime } = conditionOf(mine)
  const size = countBelow(world, mine)
  const hour = hourOf(world.now())
  const begun = crews.filter((crew) => Number(crew.hour) <= hour).length
  // Before the day's first crew begins, the last crew of the day before is still there.
  const place = (begun || crews.length) - 1
  const day = begun ? world.today() : daysBefore(world.today(), 1)
  const crew = crewsOf(world, mine)[place]
  const places = placesBelow(world, mine)
  const head = people.filter(({ org, duty }) => org === mine.code && /矿长|总工程师/.test(duty))

  return (crew ? personsOf(mine, { ...crew, size }, place, day) : []).flatMap((person, index) => {
    const area = places[index % places.length]
    const station = area?.stations[index % 2]
    if (!crew || !area || !station) return []
    const leads = index < leaders
    const isLate = index >= size - overtime
    return [
      {
        ...person,
        card: `${mine.code.slice(-3)}${String(index + 1).padStart(4, '0')}`,
        name: (leads && head[index]?.name) || person.name,
        post: leads ? (head[index]?.duty ?? '带班矿领导') : person.post,
        team: leads ? '矿领导' : person.team,
        leads,
        overtime: isLate,
        entered: isLate ? `${daysBefore(day, 1)}${person.entered.slice(10)}` : person.entered,
        shift: { code: String(place), name: crew.name },
        area,
        station,
      },
    ]
  })
}

/** How many were underground at a moment: each crew goes down, works and comes up again. */
export function countAt(world: World, mine: Mine, moment: number) {
  const now = countBelow(world, mine)
  if (Number(world.now()) - moment < 300_000) return now
  const hour = hourOf(moment)
  const share = hour >= 7 && hour < 15 ? 1 : hour >= 15 && hour < 23 ? 0.8 : 0.4
  return Math.round(now * share * (0.92 + 0.08 * Math.sin(moment / 5_400_000)))
}

/** How many people were underground from one moment to another, or until now. */
export function countsBetween(world: World, mine: Mine, from: string, to: string, minutes: number) {
  const end = Math.min(atBeijing(to), Number(world.now()))
  const counts = []
  for (let moment = atBeijing(from); moment <= end; moment += minutes * 60_000) {
    counts.push({ time: timeText(moment), timeCount: countAt(world, mine, moment) })
  }
  return counts
}

/** The figures of a mine's people, as both sides read them. */
export const peopleSummary = (world: World, mine: Mine) => {
  const { network, leaders, overtime } = conditionOf(mine)
  return {
    csMineCode: mine.code,
    csMineShortname: mine.shortName,
    transmissionState: network === '00' ? 0 : 1,
    csDataTime: `${world.time().slice(0, 16)}:00`,
    psPersonNum: countBelow(world, mine),
    psLeaderNum: leaders,
    psOvertimeNum: overtime,
  }
}
