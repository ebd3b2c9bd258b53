import { Cog, Fan } from '@lucide/vue'
import { expect, it } from 'vitest'
import fan from './fan.svg'
import { kindOf } from './machines'
import { systemOf } from './systems'

it.each([
  [['F1'], { label: '风机', icon: Fan, picture: fan }],
  // A machine may bring its kind as the second flag.
  [['', 'F1'], { label: '风机', icon: Fan, picture: fan }],
  [[11], { label: '钻机', icon: Cog, picture: undefined }],
  [['C4'], { label: undefined, icon: undefined, picture: undefined }],
  [null, { label: undefined, icon: undefined, picture: undefined }],
])('knows a machine by its flags %s', (Flags, kind) => {
  expect(kindOf({ Flags })).toEqual(kind)
})

it('knows a business system by its first flag, and none by others', () => {
  expect(systemOf({ ID: 1, Flags: ['00', '21'] })?.label).toBe('其它')
  expect(systemOf({ ID: 1, Flags: ['77', '21'] })).toBeUndefined()
})
