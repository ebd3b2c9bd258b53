/*
 * Opens the picker and confirms at once, so what is emitted shows which option it began at. The
 * cases are an empty list, two options with the same text, and a list that arrives after opening.
 */
import { mount } from '@vue/test-utils'
import { beforeAll, expect, it } from 'vitest'
import { startForTest } from '@/testing'
import PickerField from './PickerField.vue'

beforeAll(() => startForTest('center'))

// Confirming an empty list must not overwrite the value with nothing; the field emits "missing"
// instead.
it('keeps what was chosen where the list to choose from is lost', async () => {
  const field = mount(PickerField<{ name: string }>, {
    props: {
      label: '隐患类别',
      placeholder: '请选择',
      options: [],
      textOf: ({ name }) => name,
      modelValue: { name: '顶板管理' },
    },
  })
  await field.get('.van-field').trigger('click')
  await field.get('.van-picker__confirm').trigger('click')
  expect(field.emitted('missing')).toHaveLength(1)
  expect(field.emitted('update:modelValue')).toBeUndefined()
})

// The second of two equal texts is chosen. A search by text alone would stop at the first and emit
// an update to id 1.
it('begins at what was chosen, also where another one reads alike', async () => {
  const options = [1, 2].map((id) => ({ id, name: '回风巷' }))
  const field = mount(PickerField<{ name: string }>, {
    props: { label: '传感器位置', placeholder: '请选择', options, textOf: ({ name }) => name, modelValue: options[1] },
  })
  await field.get('.van-field').trigger('click')
  await field.get('.van-picker__confirm').trigger('click')
  expect(field.emitted('chosen')).toHaveLength(1)
  expect(field.emitted('update:modelValue')).toBeUndefined()
})

const levels = ['重大', '一般', '较大'].map((name) => ({ name }))
// "重大" stands at place 0, which must count as found and not fall back to opensAt. The value is a
// new object and not the list's own, so an update comes even when the name stays the same.
it.each([
  [undefined, '一般'],
  ['重大', '重大'],
  ['较大', '较大'],
])('with %s chosen, "确认" alone chooses %s, also in a list that comes late', async (name, taken) => {
  const field = mount(PickerField<{ name: string }>, {
    props: {
      label: '隐患等级',
      placeholder: '请选择',
      options: [],
      textOf: ({ name }) => name,
      opensAt: 1,
      modelValue: name ? { name } : undefined,
    },
  })
  await field.get('.van-field').trigger('click')
  await field.setProps({ options: levels })
  await field.get('.van-picker__confirm').trigger('click')
  expect(field.emitted('update:modelValue')?.[0]).toEqual([{ name: taken }])
})
