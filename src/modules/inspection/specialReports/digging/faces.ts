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
  const changed = (prop: keyof Workface) => textOf(entered[prop]) !== textOf(face[prop])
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
