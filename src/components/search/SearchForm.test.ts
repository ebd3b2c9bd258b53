/*
 * Mounts the search form with different kinds of fields, works them through their child components
 * and submits. What counts is the record that comes with the search event, or that no such event
 * comes. One test takes a form from lost options to a full search, one compares the two days of a
 * range, and one confirms a day without turning the wheels.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { startForTest } from '@/testing'
import ChosenValue from '../form/ChosenValue.vue'
import DateField from '../form/DateField.vue'
import VxTabSelect from '../form/VxTabSelect.vue'
import SearchForm from './SearchForm.vue'
import type { SearchField } from './searchFields'

it('asks again for options that were lost, and searches by their ids, the one day that was chosen and the bare name', async () => {
  await startForTest()
  // The first call fails and the later ones answer, so the choice has nothing to offer until the
  // options are asked for once more.
  const options = vi
    .fn()
    .mockRejectedValueOnce(new Error('网络连接失败'))
    .mockResolvedValue([
      { value: 0, label: '3105,3107联合工作面' },
      { value: 1, label: '3108切眼' },
    ])
  const fields: SearchField[] = [
    { label: '工作面名称', choice: 'workName', placeholder: '', options, missingText: '请选择工作面' },
    { label: '选择时间', days: ['startTime', 'endTime'] },
    { label: '煤矿名称', text: 'mineName', placeholder: '请输入煤矿名称' },
  ]
  // With teleport stubbed, panels stay within the mounted tree, where the wrapper can find them.
  const form = mount(SearchForm, { props: { title: '查询', fields }, global: { stubs: { teleport: true } } })
  await flushPromises()
  await form.get('form').trigger('submit')
  // No work face is chosen yet and the field has a missingText, so the submit must give nothing.
  expect(form.emitted('search')).toBeUndefined()

  form.getComponent(ChosenValue).vm.$emit('open')
  await flushPromises()
  // The id 0 is falsy: a check for truth would take it for no choice. It has to arrive as '0'.
  form.getComponent(VxTabSelect).vm.$emit('update:value', 0)
  // Index 1 is the end of the range. The start stays untouched and goes out as an empty string.
  form.findAllComponents(DateField)[1]?.vm.$emit('update:modelValue', '2026-03-04')
  // Blanks at both ends must go, while the one between the words belongs to the name.
  await form.get('[placeholder=请输入煤矿名称]').setValue(' 红岩 二矿 ')
  await flushPromises()
  // The label holds a comma itself, so it must not be split as if several had been ticked.
  expect(form.getComponent(ChosenValue).props('value')).toBe('3105,3107联合工作面')
  await form.get('form').trigger('submit')
  expect(form.emitted('search')).toEqual([
    [{ workName: '0', startTime: '', endTime: '2026-03-04', mineName: '红岩 二矿' }],
  ])
})

// In the second case the start has a time of day and is the greater string, '2026-03-04 10:00'
// against '2026-03-04'. Both are the same day, so the search must still go out.
it.each([
  ['2026-03-05', '2026-03-04', 0],
  ['2026-03-04 10:00', '2026-03-04', 1],
])('searches from %s to %s %i times', async (from, to, times) => {
  const fields: SearchField[] = [{ label: '探水时间', days: ['from', 'to'] }]
  const form = mount(SearchForm, { props: { title: '搜索', fields, opened: { from, to } } })
  await form.get('form').trigger('submit')
  // Without an event emitted gives undefined, which counts as 0 here.
  expect(form.emitted('search') ?? []).toHaveLength(times)
})

it('leaves a day as it is for whoever only looks at it, whichever was chosen last', async () => {
  const fields: SearchField[] = [{ label: '探水时间', days: ['from', 'to'], clearable: true }]
  const form = mount(SearchForm, { props: { title: '搜索', fields, opened: { from: '2026-03-01' } } })
  const [first, last] = form.findAllComponents(DateField)
  // The end is chosen last, so 2026-03-05 is the day that the wheels of the start could wrongly
  // take over.
  last?.vm.$emit('update:modelValue', '2026-03-05')
  await form.get('.date-choice').trigger('click')
  // Confirmed as it stands, the start has to remain 2026-03-01.
  first?.getComponent({ name: 'van-picker-group' }).vm.$emit('confirm')
  await flushPromises()
  await form.get('form').trigger('submit')
  expect(form.emitted('search')).toEqual([[{ from: '2026-03-01', to: '2026-03-05' }]])
})
