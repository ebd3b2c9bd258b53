/*
 * Sets up the stores as if an alarm had been opened from a region's list, then checks both the
 * answer of isOfCurrentMine and the mine it leaves as the current one.
 */
import { beforeAll, expect, it } from 'vitest'
import { useAuthorization } from '@/modules/account/store'
import { signInForTest, startForTest } from '@/testing'
import { useMineAlarmCenter } from '../store'
import { isOfCurrentMine } from './ownMine'

beforeAll(async () => {
  await startForTest('center')
  await signInForTest('周建国')
})

it.each([
  ['names its mine', { mineShortName: '大坪煤矿', mineCode: '53910202' }, {}, true, '53910202'],
  ['names it in the whole record', { mineShortName: '大坪煤矿' }, { orgCode: '53910202' }, true, '53910202'],
  ['is of the current mine', { mineShortName: '宏远煤矿' }, {}, true, '53910101'],
  ['may be of another mine', { mineShortName: '大坪煤矿' }, {}, false, '53910101'],
  ['names nothing', {}, {}, false, '53910101'],
])('knows whose people and curve belong to an alarm that %s', (_, named, more, isOwn, mineCode) => {
  const alarm = { id: '7', alarmStartTime: '2026-12-22 08:00:00' }
  const store = useMineAlarmCenter()
  // The stores outlive a case, and the call may change the current mine, so each case sets it anew
  // first.
  useAuthorization().SET_CURRENT_MINE_INFO({ mineCode: '53910101', mineName: '宏远煤矿' })
  // Without this the function answers true at once and looks at no mine.
  store.SET_FROM_CENTER(true)
  store.SET_ALERM_DETAIL({ ...alarm, ...named })
  // The row's codes come before the record's: in the second case the row has none, so `orgCode` of
  // the record decides.
  expect(isOfCurrentMine({ ...alarm, ...more })).toBe(isOwn)
  expect(useAuthorization().mineCode).toBe(mineCode)
})
