import type { OrgNode } from '@/modules/account/store'
import type { AddressBookUser } from './api'

/** An organisation with its own people; `type` 1 is a branch that holds others, 2 a department that holds people. */
export interface AddressBookOrgNode {
  id: string
  name: string
  parentId: string
  type: number
  children: AddressBookOrgNode[]
  userList: AddressBookUser[]
  /** The people here and in everything below. */
  userCount: number
}

const BRANCH = 1
const DEPARTMENT = 2
/** The people of a department with this name are listed as those of the organisation above it. */
export const LEADERS = '局领导'

/** Every organisation of the tree by its id, its people attached and counted. */
export function flattenOrganisations(tree: readonly OrgNode[], users: readonly AddressBookUser[]) {
  const byId = new Map<string, AddressBookOrgNode>()

  const add = (node: OrgNode, parentId: string): AddressBookOrgNode => {
    const entry = {
      id: String(node.id),
      name: node.name ?? '',
      parentId,
      type: Number(node.type),
      children: [] as AddressBookOrgNode[],
      userList: [] as AddressBookUser[],
      userCount: 0,
    }
    byId.set(entry.id, entry)
    entry.children = (node.children ?? []).map((child) => add(child, entry.id))
    return entry
  }
  const top = tree.map((node) => add(node, ''))

  for (const user of users) {
    const department = byId.get(String(user.deptId))
    if (department?.type === DEPARTMENT) department.userList.push(user)
  }

  const count = (entry: AddressBookOrgNode): number => {
    entry.userCount = entry.children.reduce((sum, child) => sum + count(child), entry.userList.length)
    return entry.userCount
  }
  top.forEach(count)
  return byId
}

const byLetter = (a: AddressBookUser, b: AddressBookUser) =>
  a.firstLetter === b.firstLetter
    ? 0
    : !a.firstLetter
      ? 1
      : !b.firstLetter
        ? -1
        : a.firstLetter.localeCompare(b.firstLetter)

/** What the address book shows of one organisation. */
export function describeOrganisation(organisations: Map<string, AddressBookOrgNode>, id: string) {
  const entry = organisations.get(id)
  const names: AddressBookOrgNode[] = []
  for (let above = entry; above; above = organisations.get(above.parentId)) names.unshift(above)
  const children = entry?.children ?? []
  const leaders = children.find(({ name }) => name === LEADERS)
  return {
    currentOrgParentId: entry?.parentId ?? '',
    currentOrgName: entry?.name ?? '',
    /** From the top down to the organisation itself. */
    currentOrgNames: names,
    /** Departments before branches. */
    currentOrgs: [...children].sort((a, b) => b.type - a.type),
    /** How many of them are branches. */
    currentOrgLength: children.filter(({ type }) => type === BRANCH).length,
    currentUserList: [...((leaders ?? entry)?.userList ?? [])].sort(byLetter),
  }
}
