import { mount } from '@vue/test-utils'
import { beforeAll, expect, it } from 'vitest'
import { startForTest } from '@/testing'
import PickerField from './PickerField.vue'

beforeAll(() => startForTest('center'))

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
