import { daysBefore } from './clock'
import { conditionOf } from './conditions'
import { nameOf } from './staff'
import { type Mine, mines, type World } from './world'

/** Where a mine digs: a heading (掘进) opens up the coal, a coal face (回采) extracts it. */
export interface Workface {
  code: string
  name: string
  heading: boolean
  atWork: boolean
  begun: string
  /** Metres, of the whole face and of a usual day. */
  length: number
  advance: number
  /** Tons of a usual day. */
  output: number
}

const count = <Entry>(length: number, entry: (index: number) => Entry) =>
  Array.from({ length }, (_, index) => entry(index))

/** Every mine has as many headings as coal faces. */
export function workfacesOf({ today, large }: World, mine: Mine): Workface[] {
  if (!conditionOf(mine).producing) return []
  const place = mines.indexOf(mine)
  const [each, working] = large ? [250, 20] : [3, 2]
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

/** Who comes from outside has no post at the mine. */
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

/** The shifts of a day; none where the person-location system sends nothing. */
export function shiftsOf(world: World, mine: Mine, day: string): Shift[] {
  if (conditionOf(mine).network !== '00') return []
  return crewsOf(world, mine).map(({ name, hour, size }, place) => ({
    code: String(place),
    name,
    persons: count(size, (index) => {
      const [post, team] = jobs[index % jobs.length] ?? [null, '']
      const minute = Math.floor((index * 50) / size)
      return {
        name: nameOf(index + 100 * place + 37 * mines.indexOf(mine)),
        entered: `${day} ${hour}:${String(minute).padStart(2, '0')}:00`,
        post,
        team,
      }
    }),
  }))
}
