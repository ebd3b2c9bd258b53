/*
 * Checks that a wheel sheet confirms an entry it offers when its `chosen` value is gone.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import WheelSheet from './WheelSheet.vue'

it('chooses what the wheel shows where the former choice is no longer offered', async () => {
  const sheet = mount(WheelSheet, {
    props: {
      columns: ['主井', '副井'].map((text, value) => ({ text, value })),
      chosen: [7],
      open: false,
      'onUpdate:open': (open: boolean) => sheet.setProps({ open }),
    },
  })
  // `chosen` stays 7 throughout, so the second opening has to fall back to 0 again.
  for (let time = 0; time < 2; time++) {
    await sheet.setProps({ open: true })
    await sheet.get('.van-picker__confirm').trigger('click')
  }
  expect(sheet.emitted('choose')).toEqual([[0], [0]])
})
