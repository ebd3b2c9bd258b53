/*
 * Checks how the expected head count and the attendance rate follow from the counts, including
 * text, null and zero figures.
 */
import { expect, test } from 'vitest'
import { attendanceOf } from './categories'

/**
 * Expected are 10 - 1 - 2 - 1 - 1 = 5, and 4 of 5 make 80 percent. Each case overrides some of
 * these.
 */
const counts = { allCount: 10, normal: 4, personalAffairs: 1, sickLeave: 2, goOut: 1, interior: 1 }

test.each([
  ['leave of every kind', {}, { expected: 5, rate: 80 }],
  ['figures as text', { allCount: '10', normal: '4' }, { expected: 5, rate: 80 }],
  ['one of many missing', { allCount: 1005, normal: 999 }, { expected: 1000, rate: 99 }],
  ['nobody at home', { allCount: 5, normal: 0 }, { expected: 0, rate: undefined }],
  ['a kind of leave that was not counted', { goOut: null }, { expected: undefined, rate: undefined }],
  ['no count of those at work', { normal: null }, { expected: 5, rate: undefined }],
])('attendance with %s', (_, changes, attendance) => {
  expect(attendanceOf({ ...counts, ...changes } as typeof counts)).toEqual(attendance)
})
