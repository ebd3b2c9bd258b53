/*
 * Checks when a phone is named by its device data and when by the time.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { SmsUtil } from './smsUtil'

afterEach(() => vi.unstubAllGlobals())

it('names the phone, or the moment where the phone is not fully known', () => {
  vi.spyOn(Date, 'now').mockReturnValue(7)
  expect(SmsUtil.getDeviceInfo()).toBe(7)
  vi.stubGlobal('device', { uuid: 'U1' })
  // A uuid without a serial isn't enough, so the mocked clock's 7 still comes back.
  expect(SmsUtil.getDeviceInfo()).toBe(7)
  vi.stubGlobal('device', { serial: 'S1', uuid: 'U1' })
  expect(SmsUtil.getDeviceInfo()).toBe('S1U1')
})
