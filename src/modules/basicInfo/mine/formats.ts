import { dayPart, textOf } from '@/common/utils/textOf'
import { orDashes, type Write } from '@/components/records/sheet'

export const day: Write = (value) => dayPart(value) || '——'
export const unit =
  (text: string): Write =>
  (value) =>
    textOf(value) + text
/** None reads like one that nobody has told. */
export const count: Write = (value) => (Number(value) > 0 ? `${textOf(value)}个` : '——')
/** Most lie below zero. */
export const level: Write = (value) => (Number(value) ? `${textOf(value)}米` : '——')

/** Keeps the ends of a mobile number, or of whatever else has as many digits in a row. */
export const masked: Write = (value) =>
  orDashes(textOf(value).replace(/\d{7,}/, (digits) => `${digits.slice(0, 3)}****${digits.slice(-4)}`))
