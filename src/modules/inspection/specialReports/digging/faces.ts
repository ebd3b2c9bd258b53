import { cutDecimals } from '@/common/utils/cutDecimals'
import { differenceOf, sumOf, twoDecimals } from '@/common/utils/decimals'
import { textOf } from '@/common/utils/textOf'
import type { FormField } from '@/components/form/fields'
import type { Workface } from '@/modules/inspection/shared/reportRecords'
import { faceFigures } from '@/modules/inspection/shared/workfaces'

export const fieldsOf = (verb: string): FormField[] => [
  { prop: 'workfaceName', label: '名称' },
  ...faceFigures(verb).map(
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

const isEmpty = (value: unknown) => textOf(value) === ''

const withRemainder = (face: Workface): Workface => ({
  ...face,
  remainLength: isEmpty(face.designLength) ? '' : twoDecimals(differenceOf(face.designLength, face.driveLength)),
})

/** A face of a new report: the values `before` the day, with what was `typed`. */
export function reported(before: Workface, typed: Workface = {}): Workface {
  const { dayDriveLength } = typed
  const driveLength =
    dayDriveLength === undefined ? before.driveLength : twoDecimals(sumOf([before.driveLength, dayDriveLength]))
  return withRemainder({ ...before, coalOutput: '', driveLength, ...typed })
}

/** Adds one more typed field. After a new length of the day, the cumulative length is calculated again. */
export function typedWith(face: Workface, prop: string, typed: Workface = {}): Workface {
  const { driveLength, ...others } = typed
  return { ...(prop === 'dayDriveLength' ? others : typed), [prop]: face[prop as keyof Workface] }
}

/** A name that no other face of the list has. The place alone wouldn't do, since the list differs from day to day. */
export function nameOf(faces: Workface[], index: number) {
  const name = faces[index]?.workfaceName
  return `${name} ${faces.slice(0, index).filter(({ workfaceName }) => workfaceName === name).length}`
}

/**
 * A stored face with its lengths calculated again, after a field was left. What is typed as the cumulative length
 * counts as the length before the day, so the day's length is added to it.
 */
export function corrected(before: Workface, face: Workface): Workface {
  const changed = (prop: keyof Workface) => textOf(before[prop]) !== textOf(face[prop])
  const hasDesign = !isEmpty(face.designLength)
  if (changed('dayDriveLength')) {
    const more = differenceOf(face.dayDriveLength, before.dayDriveLength)
    return withRemainder({ ...face, driveLength: twoDecimals(sumOf([face.driveLength, more])) })
  }
  if (changed('driveLength') && hasDesign)
    return withRemainder({ ...face, driveLength: twoDecimals(sumOf([face.driveLength, face.dayDriveLength])) })
  return changed('designLength') && !(hasDesign && isEmpty(face.driveLength)) ? withRemainder(face) : face
}
