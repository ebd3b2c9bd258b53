import { dayIn } from '@/common/utils/momentOf'
import { dayPart, textOf } from '@/common/utils/textOf'
import type { Write } from '@/components/records/sheet'
import type { MineRecord } from '@/modules/basicInfo/shared/records'

const DASH = '-'
const dashed = (isEmpty: (value: unknown) => boolean) => (record: MineRecord) =>
  Object.fromEntries(
    Object.entries(record).map(([field, value]) => [field, value !== undefined && isEmpty(value) ? DASH : value]),
  ) as MineRecord

/** An empty value reads "-". A field that the answer doesn't have at all stays blank. */
export const nullDash = dashed((value) => textOf(value) === '')
/** For records in which 0 also means that there is no value. */
export const zeroDash = dashed((value) => ['', '0', 'false'].includes(textOf(value)))

export const day: Write = (value) => {
  const written = textOf(value)
  if (written === '0') return DASH
  return /^\d{4}-\d\d-\d\d/.test(written) ? dayPart(written) : dayIn(written) || DASH
}
export const unit =
  (text: string): Write =>
  (value) =>
    value === undefined ? '' : textOf(value) + text
