import { dayPart, textOf } from '@/common/utils/textOf'
import { orDashes, type Write } from '@/components/records/sheet'

export const day: Write = (value) => dayPart(value) || '——'
export const unit =
  (text: string): Write =>
  (value) =>
    textOf(value) + text
/** 0 reads like an unknown number. */
export const count: Write = (value) => (Number(value) > 0 ? `${textOf(value)}个` : '——')
/** A height above sea level: most are below zero. */
export const level: Write = (value) => (Number(value) ? `${textOf(value)}米` : '——')

/** Hides the middle of a phone number. */
export const masked: Write = (value) =>
  orDashes(textOf(value).replace(/\d{7,}/, (digits) => `${digits.slice(0, 3)}****${digits.slice(-4)}`))
