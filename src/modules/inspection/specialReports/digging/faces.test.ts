import { expect, it } from 'vitest'
import { totalsOf } from '@/modules/inspection/shared/workfaces'
import { begun, corrected, typed } from './faces'

const face = begun({ designLength: '300', driveLength: 100, coalOutput: 7 })

it('adds a day to the length before it, however often the day is corrected', () => {
  expect(face).toMatchObject({ remainLength: '200.00', coalOutput: '' })
  const first = typed({ ...face, dayDriveLength: '50' }, 'dayDriveLength', 100)
  const second = typed({ ...first, dayDriveLength: '5.1' }, 'dayDriveLength', 100)
  expect(second).toMatchObject({ driveLength: '105.10', remainLength: '194.90' })
  expect(typed({ ...second, designLength: '400' }, 'designLength', 100).remainLength).toBe('294.90')
  expect(typed({ ...second, designLength: '' }, 'designLength', 100).remainLength).toBe('')
})

it.each([
  ['an emptied day', { dayDriveLength: '' }, { driveLength: '100.00', remainLength: '200.00' }],
  ['a cumulative length, which is that before the day', { driveLength: '100' }, { driveLength: '105.00' }],
  ['another design', { designLength: '200' }, { driveLength: 105, remainLength: '95.00' }],
  ['another output', { coalOutput: '9' }, { driveLength: 105, remainLength: 195 }],
  ['nothing', {}, { driveLength: 105, remainLength: 195 }],
])('corrects a stored face by %s', (_, change, result) => {
  const stored = { designLength: 300, dayDriveLength: 5, driveLength: 105, remainLength: 195 }
  expect(corrected(stored, { ...stored, ...change })).toMatchObject(result)
})

it('sums up exactly what is there', () => {
  const heading = [{ dayDriveLength: 1.1, coalOutput: '0.1' }, { dayDriveLength: '2.2' }]
  expect(totalsOf({ heading, coal: [{ coalOutput: 0.2 }] }).map(([, sum]) => sum)).toEqual(['3.3', '0', '0.30'])
})
