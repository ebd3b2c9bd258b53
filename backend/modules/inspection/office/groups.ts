/*
 * Makes up the organisations and their groups of inspectors from the world's people, areas and
 * mines. The first group takes the people with accounts; the others are filled with invented
 * inspectors. Names, numbers and mines follow from positions and a running counter, so the same
 * world gives the same groups as long as the order of creation stays the same. A large world adds
 * more counties and more groups for each.
 */
import { conditionOf } from '../../../conditions'
import { nameOf } from '../../../staff'
import { areas, authority, department, type Mine, mines, type Person, people, type World } from '../../../world'

/** An inspector with an account is known by its id. */
export interface Inspector {
  id: string
  name: string
  phone: string
  position: string
  leads: boolean
}

/** A county, or the authority above them. */
export interface Organisation {
  id: string
  name: string
}

/** Five inspectors who go out together. */
export interface Group {
  id: string
  name: string
  organisation: Organisation
  members: Inspector[]
  /** Where it goes, one after another. */
  mines: Mine[]
}

const SIZE = 5
const COUNTIES = 130

/** Group leader and members, unlike those above the groups. */
export const isOfGroup = ({ role = '' }: Person) => /ZUZHANG|ZUYUAN/.test(role)

const syllables = [[...'安平永宁长福泰和清兴'], [...'川江阳山河源岭溪谷泉桥城坪']]
/**
 * The first syllable changes with each index, the second after every ten: index 0 gives 安川县 and 13
 * gives 宁江县. Ten times thirteen syllables make 130 names before one repeats.
 */
const countyName = (index: number) =>
  `${syllables.map((choice, place) => choice[(place ? Math.floor(index / 10) : index) % choice.length]).join('')}县`

/** The authority's counties. */
export const countiesOf = ({ large }: World): Organisation[] => {
  const known = areas.map(({ id, text }) => ({ id, name: text }))
  const others = Array.from({ length: large ? COUNTIES - known.length : 0 }, (_, index) => ({
    id: `c${index + 1}`,
    name: countyName(index),
  }))
  return [...known, ...others]
}

/** Every group of the authority and its counties; the first is the one whose members have accounts. */
export function groupsOf(world: World): Group[] {
  // Shared by all groups of one call, so that ids, names and phones run on from group to group;
  // number 1 gets the phone 13700000001.
  let hired = 0
  const hire = (place: number): Inspector => {
    const number = ++hired
    return {
      id: `i${number}`,
      name: nameOf(number + 300),
      phone: `137${String(number).padStart(8, '0')}`,
      position: place ? '监察员' : '组长',
      leads: !place,
    }
  }
  const group = (organisation: Organisation, index: number, own: Partial<Group> = {}): Group => {
    // Own members come first and hired ones fill up to SIZE. Only place 0 is hired as leader, so a
    // group with members of its own must bring its leader along.
    const members = own.members ?? []
    // The order matters: own may replace id, name and mines, but members comes after it, or the
    // filled-up list would be lost.
    return {
      id: `${organisation.id}-g${index + 1}`,
      name: `${organisation.name}执法${'一二三四五六七八九十'[index]}组`,
      organisation,
      mines: mines.slice(0, SIZE),
      ...own,
      members: [
        ...members,
        ...Array.from({ length: SIZE - members.length }, (_, place) => hire(members.length + place)),
      ],
    }
  }

  const head = { id: authority.id, name: authority.name }
  const withAccounts = people.filter(isOfGroup).map(({ id, name, phone, duty, role = '' }) => ({
    id,
    name,
    phone,
    position: duty,
    leads: role.includes('ZUZHANG'),
  }))
  const several = (organisation: Organisation, count: number, own?: Partial<Group>) =>
    Array.from({ length: count }, (_, index) => group(organisation, index, own))
  // The department already stands for the authority's first group, so slice(1) drops the generated
  // one; a small world has no further ones.
  return [
    group(head, 0, { ...department, members: withAccounts }),
    ...several(head, world.large ? 10 : 1).slice(1),
    ...countiesOf(world).flatMap((county, index) => {
      // A county without a producing mine borrows two neighbours from the whole list, wrapping at
      // its end: index 0 takes mines 0 and 1.
      const own = mines.filter((mine) => mine.area === county.id && conditionOf(mine).producing)
      return several(county, world.large ? 3 : 2, {
        mines: own.length ? own : [0, 1].flatMap((next) => mines[(index + next) % mines.length] ?? []),
      })
    }),
  ]
}
