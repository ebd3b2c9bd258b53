import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import DateField from './DateField.vue'

it('begins at the last month that can be chosen where the shown one lies beyond it', async () => {
  const field = mount(DateField, {
    props: { label: '月份', month: true, modelValue: '2026-01', maxDate: new Date(2025, 11, 31) },
  })
  await field.get('.van-field').trigger('click')
  await field.get('.van-picker__confirm').trigger('click')
  await expect.poll(() => field.emitted('update:modelValue')).toEqual([['2025-12']])
})
