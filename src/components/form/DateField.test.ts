/*
 * Opens the field and confirms without turning a wheel, so the value it ends with is the one the
 * picker began at, moved inside the limits where it lay outside.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import DateField from './DateField.vue'

// The milliseconds are 02:00 UTC, so the last case needs a local time zone of UTC+8.
it.each([
  [
    'the last month that can be chosen',
    { precision: 'month' as const, maxDate: new Date(2025, 11, 31) },
    '2026-01',
    '2025-12',
  ],
  ['the first day that can be chosen', { minDate: new Date(2027, 0, 5) }, '2026-12-28', '2027-01-05'],
  ['a day of long ago', {}, '2003-09-01', '2003-09-01'],
  ['a moment with a "T"', { precision: 'second' as const }, '2026-12-28T10:00:00', '2026-12-28 10:00:00'],
  ['a moment in milliseconds', { precision: 'second' as const }, '1798423200000', '2026-12-28 10:00:00'],
])('begins at %s', async (_, props, modelValue, confirmed) => {
  // Hands each update back as the prop, as a parent with v-model would.
  const field = mount(DateField, {
    props: { ...props, modelValue, 'onUpdate:modelValue': (modelValue) => field.setProps({ modelValue }) },
  })
  await field.get('.van-field').trigger('click')
  await field.get('.van-picker__confirm').trigger('click')
  await expect.poll(() => field.find('.van-picker').exists()).toBe(false)
  expect(field.props('modelValue')).toBe(confirmed)
})
