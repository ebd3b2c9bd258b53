import { listOf, unwrap } from '@/common/request/unwrap'
import { isTrue } from '@/common/utils/isTrue'
import { textOf } from '@/common/utils/textOf'
import { type MineUser, type ShiftLeaderEntry, signInSettingApi } from './api'

export interface Department {
  name: string
  people: MineUser[]
}

/**
 * Always text: somebody may be in two departments, and have his id as a number in one of them. For people without an
 * id, all that is stored of them stands for it.
 */
export const idOf = (person: MineUser) => textOf(person.userId) || JSON.stringify(entryOf(person))
export const isLeader = ({ isShiftLeader }: MineUser) => isTrue(isShiftLeader)

/** The mine's whole staff. */
export async function loadStaff(): Promise<Department[]> {
  const groups = await listOf(signInSettingApi.getMineUsers(), '获取人员列表失败')
  return groups.map(({ deptName, users }) => ({ name: deptName || '--', people: Array.isArray(users) ? users : [] }))
}

export async function mayChoose(failure: string, loadingMsg?: string) {
  const right = await unwrap(signInSettingApi.getroleoperationauth('config_leader', { loadingMsg }), failure)
  return isTrue(right)
}

/** Whether the box for these people is ticked. The box of an empty department is. */
export const hasAll = (chosen: ReadonlySet<string>, people: MineUser[]) =>
  people.every((person) => chosen.has(idOf(person)))

/** Some of these people are chosen, but not all. Their box shows that, also while their department is folded. */
export const hasSome = (chosen: ReadonlySet<string>, people: MineUser[]) =>
  !hasAll(chosen, people) && people.some((person) => chosen.has(idOf(person)))

/** The choice after a tap on their box: all of them, or none if all were chosen. */
export function afterTap(chosen: ReadonlySet<string>, people: MineUser[]): ReadonlySet<string> {
  const isWanted = !hasAll(chosen, people)
  const next = new Set(chosen)
  for (const id of people.map(idOf)) {
    if (isWanted) next.add(id)
    else next.delete(id)
  }
  return next
}

export const entryOf = ({
  userId,
  phone,
  deptId,
  deptName,
  realname,
  dutyId,
  dutyName,
}: MineUser): ShiftLeaderEntry => ({
  userId,
  phone,
  deptId,
  deptName,
  realname,
  dutyId,
  dutyName,
  isShiftLeader: true,
})
