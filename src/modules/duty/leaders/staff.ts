import { listOf, unwrap } from '@/common/request/unwrap'
import { isTrue } from '@/common/utils/isTrue'
import { textOf } from '@/common/utils/textOf'
import { type MineUser, type ShiftLeaderEntry, signInSettingApi } from './api'

export interface Department {
  name: string
  people: MineUser[]
}

/**
 * Somebody may stand in two departments, with his id as a number in one of them. Who has none is known by all that is
 * stored of him.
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

/** Whether a box over these people is ticked: that of a department without people is. */
export const hasAll = (chosen: ReadonlySet<string>, people: MineUser[]) =>
  people.every((person) => chosen.has(idOf(person)))

/** Some, but not all of them: their box shows that much, also while it hides who it is. */
export const hasSome = (chosen: ReadonlySet<string>, people: MineUser[]) =>
  !hasAll(chosen, people) && people.some((person) => chosen.has(idOf(person)))

/** A tap on their box chooses all who aren't chosen yet, or none any more where all were. */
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
