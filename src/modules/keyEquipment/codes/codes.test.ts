/*
 * Checks how the flags of machines and business systems lead to their labels, icons and pictures,
 * including flags that are empty, numeric or unlisted.
 */
import { Cog, Fan } from '@lucide/vue'
import { expect, it } from 'vitest'
import fan from './fan.svg'
import { kindOf } from './machines'
import { systemOf } from './systems'

it.each([
  [['F1'], { label: '风机', icon: Fan, picture: fan }],
  // A machine may bring its kind as the second flag.
  [['', 'F1'], { label: '风机', icon: Fan, picture: fan }],
  [[null, 'F1'], { label: '风机', icon: Fan, picture: fan }],
  [[11], { label: '钻机', icon: Cog, picture: undefined }],
  [['C4'], { label: undefined, icon: undefined, picture: undefined }],
  [null, { label: undefined, icon: undefined, picture: undefined }],
])('knows a machine by its flags %s', (Flags, kind) => {
  // The parts are looked up separately: 11 has a label and an icon but no picture, and 'C4' is in
  // none of the tables.
  expect(kindOf({ Flags })).toEqual(kind)
})

it.each([
  [['00', '21'], '其它'],
  [[1], '安全监测监控系统'],
  [['77', '21'], undefined],
  [[], undefined],
])('knows a business system by the first of its flags %s', (Flags, label) => {
  // The number 1 is found as '01'. Unlike a machine, a system never falls back to its second flag,
  // so '77' stays unknown although '21' is listed.
  expect(systemOf({ ID: 1, Flags })?.label).toBe(label)
})
