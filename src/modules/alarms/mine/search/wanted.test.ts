/*
 * Puts search words into the store and checks the days of the filter made from them. The empty
 * query matters: it leads wantedBy to the search rather than to a batch or a user's own disposals.
 */
import { expect, it } from 'vitest'
import { dayOf } from '@/common/utils/days'
import { useMineAlarmCenter } from '../store'
import { filterWith, wantedBy } from './wanted'

const today = dayOf(Date.now())
const chosen = { stime: '2026-03-01', etime: '2026-03-07' }

it.each([
  ['alarms that go on, whenever they have begun', { alarmStatus: 'SA000' }, { startDate: undefined, endDate: today }],
  [
    'alarms that go on, whatever days were chosen before',
    { ...chosen, alarmStatus: 'SA000' },
    { startDate: undefined, endDate: today },
  ],
  ['others of the days chosen', chosen, { startDate: '2026-03-01', endDate: '2026-03-07' }],
  ['others of today', {}, { startDate: today, endDate: today }],
])('a search finds %s', async (_, params, days) => {
  useMineAlarmCenter().SET_SEARCHCENTER_SEARCHQUERY({ params })
  // A running alarm's start is '', which daysIn doesn't replace with today and filterWith turns
  // into undefined.
  expect(filterWith(await wantedBy({}))).toMatchObject(days)
})
