import { isTrue } from '@/common/utils/isTrue'
import { shortFigure } from '@/common/utils/shortFigure'
import { textOf } from '@/common/utils/textOf'
import type { WorkSurfaceRecord, WorkSurfaceSensor, WorkSurfaceStaff } from './api'

/**
 * What a mine works with, in the order of the tabs. `unset` stands for a team that nobody has entered, `unnamed` for one
 * entered without its name.
 */
export const faceKinds = [
  { name: '采煤', unset: '综采队', unnamed: '综采队', hours: '采煤机开机时长', machines: ['采煤机', '刮板机', '皮带'] },
  { name: '掘进', unset: '掘进队', unnamed: '掘进队', hours: '掘进机开机时长', machines: ['掘进机', '皮带', '局扇'] },
  { name: '皮带', unset: '皮带', unnamed: '皮带队', hours: '皮带开机时长', machines: [] },
  { name: '风机', unset: '风机', unnamed: '风机队', hours: '风机开机时长', machines: [] },
]
type FaceKind = (typeof faceKinds)[0]
export const kindAt = (place: number) => faceKinds[place] ?? (faceKinds[0] as FaceKind)

export interface Team {
  name: string
  /** Finds the people of the team. Missing where `name` is only the usual one of its kind. */
  deptName?: string
  isUnset?: boolean
  count: string
}

/** An empty number says that nobody is there; none at all says nothing. */
const countOf = ({ num }: WorkSurfaceStaff) => (num === '' ? '0' : shortFigure(num))

/** Who works at a face. */
export function teamsOf({ staffList }: WorkSurfaceRecord, { unset, unnamed }: FaceKind): Team[] {
  if (!staffList?.length) return [{ name: unset, isUnset: true, count: '0' }]
  return staffList.map((staff) => ({
    name: staff.deptName || unnamed,
    deptName: staff.deptName ?? undefined,
    isUnset: isTrue(staff.noconfigure),
    count: countOf(staff),
  }))
}

/** What a sensor reads now, and in which unit. */
export const readingOf = ({ ssTransducerValue, unit }: WorkSurfaceSensor) => ({
  value: shortFigure(ssTransducerValue),
  unit: textOf(ssTransducerValue) && textOf(unit),
})

/** How a machine's state reads; 1 runs, 0 stands still, anything else is unknown. */
export function stateColour(value: unknown) {
  if (String(value) === '1') return 'var(--good)'
  return String(value) === '0' ? 'var(--danger)' : 'var(--ink-faint)'
}
