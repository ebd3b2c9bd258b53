import { writtenMoment } from '@/common/utils/momentOf'

const NAMES = /(time|date)(start|end)?$/i
const MILLISECONDS = /^\d{12,13}$/
const MIDNIGHT = / 00:00:00$/

/** Some of these services send a time in milliseconds: in all that they bring, it becomes the text that others send. */
export function writeTimes(content: unknown) {
  if (!content || typeof content !== 'object') return
  const record = content as Record<string, unknown>
  for (const [name, value] of Object.entries(record)) {
    if (typeof value === 'object') writeTimes(value)
    else if (NAMES.test(name) && MILLISECONDS.test(String(value)))
      record[name] = writtenMoment(value as string | number, 'yyyy-MM-dd hh:mm:ss').replace(MIDNIGHT, '')
  }
}
