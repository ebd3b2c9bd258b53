/*
 * Makes up an address book as a tree: the authority at the root, its departments and the areas
 * below it, then mines with their departments. `createStaff` finishes the tree first, teams
 * included, because people are attached to its lowest organisations by id. The people of the world
 * come first, and invented ones fill the book up to the wanted size. The two functions it returns
 * search that one tree and list.
 */
import { areas, authority, mines, type Person, people } from './world'

/** An organisation of the address book: type 1 holds others, type 2 holds people. */
export interface Organisation {
  id: string
  name: string
  type: 1 | 2
  deptId: string
  children: Organisation[]
}

export interface Contact {
  userId: string
  realname: string
  phone: string
  deptId: string
  deptName: string
}

const authorityDepartments = ['局领导', '监察科', '信息中心']
const mineDepartments = ['矿领导', '调度室', '安全科', '通风科', '机电科', '综采队', '掘进队', '运输队']

const surnames = [
  ...'王李张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗梁宋郑谢韩唐冯于董萧程曹袁邓许傅沈曾彭吕苏卢蒋蔡贾丁魏薛叶阎',
]
const givenNames =
  '伟,芳,娜,敏,静,强,磊,军,洋,勇,艳,杰,涛,明,超,秀兰,霞,平,刚,桂英,建华,志强,永红,国庆,晓东,海燕,立军,春梅,文斌,小龙,金凤,德胜,玉珍,长江,雪梅'.split(
    ',',
  )

/** Somebody's name, for as many people as are wanted. */
export const nameOf = (index: number) =>
  `${surnames[(index * 7) % surnames.length]}${givenNames[(index * 11) % givenNames.length]}`

/**
 * Goes by how the duty begins: "安全科长" starts with "安全" and belongs to 安全科. A duty with "矿长" in it,
 * or one that fits no department, goes to 矿领导.
 */
const departmentOf = ({ org, duty }: Person) => {
  if (org === authority.code) return /监察/.test(duty) ? '监察科' : /信息/.test(duty) ? '信息中心' : '局领导'
  return mineDepartments.find((name) => duty.startsWith(name.slice(0, 2)) && !duty.includes('矿长')) ?? '矿领导'
}

/**
 * The type follows from the children given here, so code that adds children later has to set it as
 * well.
 */
function organisation(id: string, name: string, children: Organisation[] = []): Organisation {
  return { id, name, type: children.length ? 1 : 2, deptId: id, children }
}

/**
 * Ids are the owner's id, a hyphen and a number from 1; `leafOf` relies on that form.
 */
const departments = (owner: string, names: string[]) =>
  names.map((name, index) => organisation(`${owner}-${index + 1}`, name))

/** Splits departments into teams until there are as many organisations as wanted. */
function splitIntoTeams(leaves: Organisation[], organisations: number) {
  // 50 organisations over 16 departments give 3 teams each, 48 in all. With fewer than 2 teams
  // each, the departments stay whole.
  const teams = Math.floor(organisations / leaves.length)
  if (teams < 2) return
  for (const leaf of leaves) {
    leaf.type = 1
    leaf.children = Array.from({ length: teams }, (_, index) =>
      organisation(`${leaf.id}-${index + 1}`, `${index + 1}班`),
    )
  }
}

const leavesOf = (nodes: Organisation[]): Organisation[] =>
  nodes.flatMap((node) => (node.children.length ? leavesOf(node.children) : [node]))

/** The whole region's address book, with about `size` people; large ones have teams below the departments. */
export function createStaff(size = 240) {
  const mineNodes = mines.map((mine) => ({
    area: mine.area,
    node: organisation(mine.code, mine.shortName, departments(mine.code, mineDepartments)),
  }))
  const root = organisation(authority.id, authority.name, [
    ...departments(authority.id, authorityDepartments),
    ...areas.map(({ id, text }) =>
      organisation(
        id,
        text,
        mineNodes.filter(({ area }) => area === id).map(({ node }) => node),
      ),
    ),
  ])
  // These nodes also hang in `root`, so the split shows there, and it must come before `leaves` is
  // collected. The authority's own departments aren't split. A size of 2700 asks for 200
  // organisations.
  splitIntoTeams(leavesOf(mineNodes.map(({ node }) => node)), Math.floor(size / 13.5))

  const leaves = leavesOf([root])
  const leafOf = (person: Person) => {
    // People of the authority carry its code, while its departments are numbered under its id.
    const owner = person.org === authority.code ? authority.id : person.org
    // The hyphen keeps out owners whose ids merely begin with the same characters.
    const own = leaves.filter(({ id }) => id.startsWith(`${owner}-`))
    return own.find(({ name }) => name === departmentOf(person)) ?? own[0]
  }
  const contact = (userId: string, realname: string, phone: string, leaf?: Organisation): Contact => ({
    userId,
    realname,
    phone,
    deptId: leaf?.id ?? '',
    deptName: leaf?.name ?? '',
  })

  const known = people.map((person) => contact(person.id, person.name, person.phone, leafOf(person)))
  // None are invented when the known people already reach `size`, so the book can be larger than
  // asked but not smaller.
  const others = Array.from({ length: Math.max(0, size - known.length) }, (_, index) =>
    contact(`s${index}`, nameOf(index), `139${String(index).padStart(8, '0')}`, leaves[(index * 5) % leaves.length]),
  )
  const contacts = [...known, ...others]

  const find = (id: string, nodes = [root]): Organisation | undefined => {
    for (const node of nodes) {
      const found = node.id === id ? node : find(id, node.children)
      if (found) return found
    }
    return undefined
  }
  return {
    /** An organisation with all below it. */
    tree: find,
    /** Everybody in an organisation and below it. */
    contacts(id: string) {
      const top = find(id)
      // An unknown id leaves the set empty, and so gives no contacts and no error.
      const ids = new Set(top && leavesOf([top]).map((leaf) => leaf.id))
      return contacts.filter(({ deptId }) => ids.has(deptId))
    },
  }
}
