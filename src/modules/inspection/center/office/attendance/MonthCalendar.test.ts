/*
 * Mounts the calendar for two months over one stubbed answer, and checks which days carry a mark
 * and what the section below tells. The answer holds records of both February and March, so the
 * marks are right only if the calendar picks out its own month. The clock stands at 30 March 2026
 * for both.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { signInForTest, startForTest } from '@/testing'
import { slencLeaveApi } from '../leave/api'
import MonthCalendar from './MonthCalendar.vue'

beforeAll(async () => {
  await startForTest('center')
  await signInForTest('何志强')
  // Only Date is faked: timers stay real, so that flushPromises can still settle. Months count
  // from 0, so 2 is March.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 30, 9) })
})
afterAll(() => {
  vi.useRealTimers()
})

const person = {
  slenClockInList: [
    { clockInDate: '2026-03-30', clockInTime: '2026-03-30 08:17:00', locationName: '石湾村' },
    { clockInDate: '2026-03-30', clockInTime: '2026-03-30 13:05:00', locationName: '上河村' },
    { clockInDate: '2026-02-27', clockInTime: '2026-02-27 08:17:00', locationName: '大塘村' },
  ],
  slenLeaveList: [
    { startTime: '2026-02-28 08:00:00', leaveType: '1' },
    { startTime: '2026-03-03 08:00:00', leaveType: 2 },
  ],
}

async function open(month: string) {
  vi.spyOn(slencLeaveApi, 'slenLeavePerson').mockResolvedValue({ data: { code: 0, data: person } } as never)
  const calendar = mount(MonthCalendar, { props: { userId: 'u3', month, time: `${month}-01` } })
  await flushPromises()
  const marks = calendar.findAll('.van-calendar__day').filter((day) => /签到|假/.test(day.text()))
  return { calendar, marks: marks.map((day) => day.text()) }
}

it('marks the days of its own month, and tells of the one with the number of today', async () => {
  const march = await open('2026-03')
  // Two sign-ins on the 30th give one mark. The leave types are mixed text and number on purpose.
  expect(march.marks).toEqual(['病假3', '30签到'])
  expect(march.calendar.get('section').text()).toMatch(
    /今日签到2次.*第 1 次签到时间 2026-03-30 08:17:00.*石湾村.*第 2 次/s,
  )

  const february = await open('2026-02')
  expect(february.marks).toEqual(['27签到', '事假28'])
  // February has no 30th, so nothing is counted here although the answer has two sign-ins for 30
  // March.
  expect(february.calendar.get('section').text()).toBe('今日签到0次')
  // Counted from 0, so 26 is the 27th.
  await february.calendar.findAll('.van-calendar__day')[26]?.trigger('click')
  expect(february.calendar.get('section').text()).toContain('大塘村')
})
