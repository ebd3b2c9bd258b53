import { expect, it } from 'vitest'
import { resultsOf, searchedIn } from './searched'

const days = { start: '2026-03-01', end: '2026-03-07' }

it.each(['MKTXJSXT', ''])('finds in the address what was searched for: "%s"', (system) => {
  expect(searchedIn(resultsOf({ days, system }).query)).toEqual({ days, system })
})

it.each([
  '{"startTime":"2026-03',
  '[]',
  'null',
  '{"startTime":"2026-03-01"}',
  '{"startTime":"2026-02-31","endTime":"2026-03-07"}',
  '{"startTime":"2026-03-09","endTime":"2026-03-07"}',
  null,
])('takes %s for no search', (data) => {
  expect(searchedIn({ from: 'search', data })).toBeUndefined()
})
