/*
 * These tests check the arithmetic of a digging report: how a day's drive changes the cumulative
 * and remaining lengths, for a new report and for a correction. They also cover telling faces
 * apart by name and adding up totals. Computed lengths come out as text with two decimals, while
 * untouched figures keep the form they had.
 */
import { expect, it } from 'vitest'
import type { Workface } from '@/modules/inspection/shared/reportRecords'
import { totalsOf } from '@/modules/inspection/shared/workfaces'
import { corrected, nameOf, reported, typedWith } from './faces'

const before = { designLength: '300', driveLength: 100, coalOutput: 7 }

/** A new report's face after these were typed in, one after another. */
const after = (...typed: [prop: keyof Workface, text: string][]) =>
  reported(
    before,
    typed.reduce<Workface>((all, [prop, text]) => typedWith({ [prop]: text }, prop, all), {}),
  )

it('adds a day to the length before it, however often the day is corrected', () => {
  expect(after()).toMatchObject({ driveLength: 100, remainLength: '200.00', coalOutput: '' })
  // The second entry replaces the first: 100 + 5.1 gives 105.10, and 300 - 105.1 leaves 194.90.
  // Adding to the running length would have given 155.10.
  expect(after(['dayDriveLength', '50'], ['dayDriveLength', '5.1'])).toMatchObject({
    driveLength: '105.10',
    remainLength: '194.90',
  })
  expect(after(['driveLength', '120'], ['designLength', '400'])).toMatchObject({ remainLength: '280.00' })
  // A day typed after a cumulative length starts again from the 100 before it, not from the typed
  // 120.
  expect(after(['driveLength', '120'], ['dayDriveLength', '5']).driveLength).toBe('105.00')
  expect(after(['designLength', '']).remainLength).toBe('')
})

it('finds each face again on another day, also beside one of the same name', () => {
  const [north, south] = [{ workfaceName: '3101' }, { workfaceName: '3102' }]
  const names = (...faces: Workface[]) => faces.map((_, index) => nameOf(faces, index))
  const [, first, second] = names(north, south, south)
  // The names follow the face and its occurrence among equals, not its place in the list, so
  // swapping the faces changes none of them.
  expect(names(south, north, south)).toEqual([first, names(north)[0], second])
  expect(first).not.toBe(second)
})

// The stored 105 already includes the day's 5, so the length before it is 100. Emptying the day
// returns to that 100, and typing 100 as the cumulative length adds the 5 again. A design of 200
// leaves 200 - 105 = 95.
it.each([
  ['an emptied day', { dayDriveLength: '' }, { driveLength: '100.00', remainLength: '200.00' }],
  ['a cumulative length, which is that before the day', { driveLength: '100' }, { driveLength: '105.00' }],
  ['another design', { designLength: '200' }, { driveLength: 105, remainLength: '95.00' }],
  ['an emptied design', { designLength: '' }, { driveLength: 105, remainLength: '' }],
  ['another output', { coalOutput: '9' }, { driveLength: 105, remainLength: 195 }],
  ['nothing', {}, { driveLength: 105, remainLength: 195 }],
])('corrects a stored face by %s', (_, change, result) => {
  const stored = { designLength: 300, dayDriveLength: 5, driveLength: 105, remainLength: 195 }
  expect(corrected(stored, { ...stored, ...change })).toMatchObject(result)
})

it('sums up exactly what is there', () => {
  const heading = [{ dayDriveLength: 1.1, coalOutput: '0.1' }, { dayDriveLength: '2.2' }]
  // Plain floating-point sums would give 3.3000000000000003 and 0.30000000000000004 here. Texts
  // and numbers are added alike, and the missing output counts as nothing.
  expect(totalsOf({ heading, coal: [{ coalOutput: 0.2 }] }).map(([, sum]) => sum)).toEqual(['3.3', '0', '0.30'])
})
