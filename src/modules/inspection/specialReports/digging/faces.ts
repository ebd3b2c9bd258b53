import { cutDecimals } from '@/common/utils/cutDecimals'
import { differenceOf, sumOf, twoDecimals } from '@/common/utils/decimals'
import type { FormField } from '@/components/form/fields'
import type { Workface } from '../api'

/** Heading faces are driven (掘进), coal faces extracted (回采); a report lists both. */
export interface Faces {
  heading: Workface[]
  coal: Workface[]
}

export const faceKinds = [
  { list: 'heading', title: '掘进工作面信息', verb: '掘进' },
  { list: 'coal', title: '回采工作面信息', verb: '回采' },
] as const

const lengths = (verb: string) =>
  [
    ['designLength', '设计长度'],
    ['dayDriveLength', `今日${verb}长度`],
    ['driveLength', `累计${verb}长度`],
    ['remainLength', '剩余长度'],
    ['coalOutput', '原煤产量'],
  ] as const

export const fieldsOf = (verb: string): FormField[] => [
  { prop: 'workfaceName', label: '名称' },
  ...lengths(verb).map(
    ([prop, label]): FormField => ({
      prop,
      label,
      type: 'NUMBER',
      formatter: cutDecimals,
      readonly: prop === 'remainLength',
    }),
  ),
  { prop: 'startTime', label: '开工时间', type: 'DATE' },
]

const text = (value: unknown) => String(value ?? '')

export const rowsOf = (face: Workface, verb: string): [string, string][] => [
  ...lengths(verb).map(([prop, label]): [string, string] => [label, text(face[prop])]),
  ['开工时间', text(face.startTime)],
]

export const totalsOf = ({ heading, coal }: Faces): [string, string][] => [
  ['今日掘进总长度', sumOf(heading.map(({ dayDriveLength }) => dayDriveLength))],
  ['今日回采总长度', sumOf(coal.map(({ dayDriveLength }) => dayDriveLength))],
  ['今日原煤总产量', twoDecimals(sumOf([...heading, ...coal].map(({ coalOutput }) => coalOutput)))],
]

const isEmpty = (value: unknown) => text(value) === ''

const withRemainder = (face: Workface): Workface => ({
  ...face,
  remainLength: twoDecimals(differenceOf(face.designLength, face.driveLength)),
})

/** A face before the day's report: its cumulative length is that of the day before. */
export const begun = (face: Workface): Workface => withRemainder({ ...face, coalOutput: '' })

/** A face of a new report after one field was typed in; `before` is its cumulative length before the day. */
export function typed(face: Workface, prop: string, before: Workface['driveLength']): Workface {
  if (prop === 'dayDriveLength')
    return withRemainder({ ...face, driveLength: twoDecimals(sumOf([before, face.dayDriveLength])) })
  return prop === 'driveLength' || prop === 'designLength' ? withRemainder(face) : face
}

/**
 * A stored face after one of its fields was left. What is typed as its cumulative length counts as the length before the
 * day.
 */
export function corrected(entered: Workface, face: Workface): Workface {
  const changed = (prop: keyof Workface) => text(entered[prop]) !== text(face[prop])
  const hasDesign = !isEmpty(face.designLength)
  if (changed('dayDriveLength')) {
    const more = differenceOf(face.dayDriveLength, entered.dayDriveLength)
    const driven = { ...face, driveLength: twoDecimals(sumOf([face.driveLength, more])) }
    return hasDesign ? withRemainder(driven) : driven
  }
  if (changed('driveLength') && hasDesign)
    return withRemainder({ ...face, driveLength: twoDecimals(sumOf([face.driveLength, face.dayDriveLength])) })
  return changed('designLength') && hasDesign && !isEmpty(face.driveLength) ? withRemainder(face) : face
}
