/*
 * Reads one moment in four notations and expects the same local time.
 */
import { expect, it } from 'vitest'
import { momentOf } from './momentOf'

/**
 * Months count from 0, so 2 is March.
 */
const moment = new Date(2026, 2, 4, 8)

it.each(['2026-03-04 08:00:00', '2026/3/4 8:00:00', moment.getTime(), String(moment.getTime())])(
  'reads the moment %j',
  (value) => {
    expect(momentOf(value)).toEqual(moment)
  },
)
