import { dayText, timeText } from './clock'

/** The sample world that all services draw from: one authority, its counties, their mines and the people in both. */

export interface Area {
  id: string
  code: string
  text: string
}

export interface Mine {
  code: string
  name: string
  shortName: string
  area: string
  /** Only in a county that is divided once more. */
  district?: string
  address: string
  longitude: number
  latitude: number
}

export interface Person {
  id: string
  name: string
  phone: string
  duty: string
  /** The code of his mine, authority or firm. */
  org: string
  /** Only inspectors have a role. It decides what they may do. */
  role?: string
}

export const authority = {
  id: '9000',
  code: '5391',
  name: '安川市矿山安全监督管理局',
  city: '安川市',
  province: '云岭省',
}

/** The firm whose experts look after the insured mines. */
export const serviceFirm = { code: 'F01', name: '安川矿山安全技术服务有限公司' }

/** A company that owns several mines, and whose people use the mines' app. */
export const company = { code: 'G01', name: '安川煤业集团有限公司', mines: ['53910101', '53910201', '53910302'] }

/** The authority's department that inspects the mines. */
export const department = { id: '9100', name: '安全监察科' }

export const areas: Area[] = [
  { id: '9001', code: '539101', text: '青石县' },
  { id: '9002', code: '539102', text: '河湾县' },
  { id: '9003', code: '539103', text: '云台县' },
]

/** The areas between the last county and its mines. */
export const districts: Area[] = [
  { id: '9031', code: '53910301', text: '红岩片区' },
  { id: '9032', code: '53910302', text: '长兴片区' },
]

export const mines: Mine[] = [
  {
    code: '53910101',
    name: '青石县宏远煤业有限公司宏远煤矿',
    shortName: '宏远煤矿',
    area: '9001',
    address: '青石县宏远镇石湾村',
    longitude: 102.71,
    latitude: 25.62,
  },
  {
    code: '53910102',
    name: '青石县金河矿业有限公司金河煤矿',
    shortName: '金河煤矿',
    area: '9001',
    address: '青石县金河乡上河村',
    longitude: 102.93,
    latitude: 25.48,
  },
  {
    code: '53910201',
    name: '河湾县新源煤业有限公司新源煤矿',
    shortName: '新源煤矿',
    area: '9002',
    address: '河湾县新源镇大塘村',
    longitude: 103.42,
    latitude: 25.21,
  },
  {
    code: '53910202',
    name: '河湾县大坪煤业有限公司大坪煤矿',
    shortName: '大坪煤矿',
    area: '9002',
    address: '河湾县大坪乡平寨村',
    longitude: 103.68,
    latitude: 25.36,
  },
  {
    code: '53910301',
    name: '云台县红岩矿业有限公司红岩煤矿',
    shortName: '红岩煤矿',
    area: '9003',
    district: '9031',
    address: '云台县红岩镇岩脚村',
    longitude: 103.21,
    latitude: 25.93,
  },
  {
    code: '53910302',
    name: '云台县长兴煤业有限公司长兴煤矿',
    shortName: '长兴煤矿',
    area: '9003',
    district: '9032',
    address: '云台县长兴镇松林村',
    longitude: 103.55,
    latitude: 25.81,
  },
]

export const PLACES = ['永兴', '宏发', '大湾', '石门', '新安', '青龙', '白云']
/** What the further mines of a large region are called. */
export const otherMine = (index: number) => `${PLACES[index % PLACES.length]}${index + 1}号煤矿`

export const count = <Entry>(length: number, entry: (index: number) => Entry) =>
  Array.from({ length }, (_, index) => entry(index))

/** The mines of an area of any level; all of them for the whole region. */
export const minesBelow = (areaId: string) =>
  mines.filter(({ area, district }) => [authority.id, area, district].includes(areaId))

/** How many mines a large region has. */
const MANY = 2000

/** One of them: it lies beside a known mine and has the same figures. */
const mineBeside = (near: Mine, number: number): Mine => ({
  ...near,
  code: `${near.code}-${number}`,
  name: otherMine(number - 1),
  shortName: otherMine(number - 1),
})
export const codeOfNear = (code: string) => code.split('-')[0] ?? code

export function mineOf(code: string) {
  const near = mines.find((mine) => mine.code === codeOfNear(code))
  const number = Number(code.split('-')[1])
  return near && number ? mineBeside(near, number) : near
}

/** The mines of an area as lists show them: the others of a large region lie beside the known ones. */
export function listedMines({ large }: { large: boolean }, areaId = authority.id) {
  const known = minesBelow(areaId)
  if (!large) return known
  const others = count(MANY - mines.length, (index) => mineBeside(mines[index % mines.length] as Mine, index + 1))
  return [...known, ...others.filter(({ area, district }) => [authority.id, area, district].includes(areaId))]
}

/** What the area right above a mine is called. */
export const placeOf = ({ area, district }: Mine) =>
  [...districts, ...areas].find(({ id }) => id === district || id === area)?.text

/** The areas right below one, with "00" for those below which there are only mines. */
export const areasBelow = (areaId: string) => {
  if (areaId === authority.id) return areas.map((area) => ({ ...area, childrenType: area.id === '9003' ? '01' : '00' }))
  return areaId === '9003' ? districts.map((area) => ({ ...area, childrenType: '00' })) : []
}

const staff: [org: string, people: [name: string, duty: string][]][] = [
  [
    authority.code,
    [
      ['周建国', '局长'],
      ['林晓梅', '监察科科长'],
      ['何志强', '监察员'],
      ['唐雪', '监察员'],
      ['罗文斌', '信息中心主任'],
    ],
  ],
  [
    '53910101',
    [
      ['陈永福', '矿长'],
      ['李秀英', '安全副矿长'],
      ['王大勇', '总工程师'],
      ['赵军', '通风科长'],
      ['孙丽', '调度员'],
    ],
  ],
  [
    '53910102',
    [
      ['吴国强', '矿长'],
      ['郑敏', '调度员'],
    ],
  ],
  [
    '53910201',
    [
      ['钱志明', '矿长'],
      ['冯涛', '安全员'],
    ],
  ],
  [
    '53910202',
    [
      ['蒋德海', '矿长'],
      ['沈洁', '调度员'],
    ],
  ],
  [
    '53910301',
    [
      ['韩立新', '矿长'],
      ['杨帆', '安全员'],
    ],
  ],
  [
    '53910302',
    [
      ['朱成林', '矿长'],
      ['秦芳', '调度员'],
    ],
  ],
  [authority.code, [['彭立新', '监察执法队队长']]],
  [
    serviceFirm.code,
    [
      ['高志远', '服务机构项目经理'],
      ['魏东林', '采矿专家'],
    ],
  ],
  [company.code, [['高建平', '集团总调度长']]],
]

/** The inspectors among the staff, by their duty. */
const roles: Record<string, string> = {
  局长: 'SLENC_JUZHANG',
  监察执法队队长: 'SLENC_DUIZHANG',
  监察科科长: 'SLENC_ZUZHANG',
  监察员: 'SLENC_ZUYUAN',
}

export const people: Person[] = staff
  .flatMap(([org, members]) => members.map(([name, duty]) => ({ org, name, duty, role: roles[duty] })))
  .map((person, index) => ({ ...person, id: `u${index + 1}`, phone: `138${String(index + 1).padStart(8, '0')}` }))

export const headOf = ({ code }: Mine) => people.find(({ org, duty }) => org === code && duty === '矿长')
/** Who looks after a mine's alarms: the head of its ventilation, where it has one. */
export function officerOf({ code }: Mine) {
  const own = people.filter(({ org }) => org === code)
  return own.find(({ duty }) => duty === '通风科长') ?? own[1]
}

export const phoneOf = (name: string) => people.find((person) => person.name === name)?.phone ?? ''

/** Everybody's password at the start. */
export const PASSWORD = 'Kuang2026!'

/** Adds a listener, and answers how to remove it. `hostUrl` is where the services of its host answer. */
type Feed = (name: string, tell: (message: object) => void, hostUrl: string) => () => void

export interface WorldOptions {
  /** Told the text of each message that would reach a person outside the app, such as an SMS. */
  tell?: (text: string) => void
  /** The size of the address book. */
  people?: number
  /** The largest mines and authorities that there are, to see whether the app stays quick. */
  large?: boolean
  /** The present moment for all services. */
  now?: () => Date
}

/** What one running server stores. A new server starts afresh. */
export function createWorld({
  tell = () => {},
  people: staffSize,
  large = false,
  now = () => new Date(),
}: WorldOptions = {}) {
  return {
    tell,
    staffSize,
    large,
    now,
    /** The present moment as the services write it. */
    time: () => timeText(now()),
    today: () => dayText(now()),
    passwords: new Map(people.map(({ phone }) => [phone, PASSWORD])),
    /** The person that each bearer token was given to. */
    tokens: new Map<string, Person>(),
    refreshTokens: new Map<string, Person>(),
    /** The SMS code last sent to a phone. */
    smsCodes: new Map<string, string>(),
    /** Each picture code, by the random text that it was asked with. */
    pictureCodes: new Map<string, string>(),
    /** How many tasks of a kind wait for a person, by the code of the task. Each field adds its own. */
    waiting: new Map<string, (person: Person) => number>(),
    /** What the log service was told, as the text of each form. */
    visits: [] as string[],
    /** What sends messages over a socket, by host code. */
    feeds: new Map<string, Feed>(),
    /** The newest build of the app. 0 offers none. */
    announcedBuild: 0,
    /** The lowest build that may still be used. */
    validBuild: 0,
  }
}

export type World = ReturnType<typeof createWorld>
