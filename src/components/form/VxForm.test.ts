/*
 * Checks which values a form still asks for, and which record it hands back when somebody types,
 * chooses, picks a date or uploads. `missingIn` is tried alone, with one field at a time. The
 * other tests mount `VxForm`, work the vant widgets inside it and read its `update:value` events.
 * Those for uploads also feed each event back into the `value` prop, as a parent would.
 */
import { mount } from '@vue/test-utils'
import { Field, Radio, Uploader } from 'vant'
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { type FormField, missingIn } from './fields'
import VxForm from './VxForm.vue'

const option = (value: string, label: string) => ({ id: value, value, text: label, label })

// The third column is the value of the field, the last the expected message, empty when nothing is
// missing. 0 is a value, not a gap.
it.each<[string, Partial<FormField>, unknown, string]>([
  ['an empty text', {}, '', '请输入名称'],
  ['no choice', { type: 'TAB_SELECT' }, undefined, '请选择名称'],
  ['no file', { type: 'UPLOAD' }, [], '请上传名称'],
  ['0', {}, 0, ''],
  ['an empty text that may be', { required: false }, '', ''],
  ['an empty hidden field', { hidden: true }, '', ''],
  ['an empty slot', { type: 'FULL_SLOT' }, '', ''],
])('finds what is missing: %s', (_, field, name, missing) => {
  expect(missingIn([{ prop: 'name', label: '名称', ...field }], { name })).toBe(missing)
})

it('hands back a new record with the typed text, the choice and its label', async () => {
  const fields: FormField[] = [
    { prop: 'name', label: '名称' },
    { prop: 'kind', type: 'RADIO', dictData: [option('1', '通风'), option('2', '机电')] },
  ]
  const before = { id: 7, name: '', kind: '2' }
  const form = mount(VxForm<object>, { props: { fields, value: before } })
  form.getComponent(Field).vm.$emit('update:modelValue', '主井')
  await form.getComponent(Radio).trigger('click')
  // The second record still holds the typed text, though the `value` prop was never updated in
  // between. `id` belongs to no field and has to survive.
  expect(form.emitted('update:value')).toEqual([
    [{ id: 7, name: '主井', kind: '2' }],
    [{ id: 7, name: '主井', kind: '1', kindName: '通风' }],
  ])
  expect(before.name).toBe('')
})

it('hands back whole what was stored beyond the limit of typing, which only lets it get shorter', async () => {
  const fields: FormField[] = [
    { prop: 'remark', type: 'TEXTAREA', maxLength: 3 },
    { prop: 'length', type: 'NUMBER', formatter: (text) => text.slice(0, 3) },
  ]
  // The stored remark has 4 characters, so the limit is max(3, 4) = 4: six typed ones change
  // nothing, four others pass. The formatter would make 1.2 of 1.25, but must not touch a field in
  // which nobody types.
  const form = mount(VxForm<object>, { props: { fields, value: { remark: '主井停产', length: 1.25 } } })
  const remark = form.get('textarea')
  await remark.setValue('主井停产整顿')
  expect(form.emitted('update:value')).toBeUndefined()
  await remark.setValue('停产整顿')
  expect(form.emitted('update:value')).toEqual([[{ remark: '停产整顿', length: 1.25 }]])
})

it.each<[FormField['type'], string | number, string, string]>([
  ['NUMBER', '1.0E7', '12。5', '12.5'],
  ['NUMBER', 1e-7, '-0.5米', '-0.5'],
  ['DIGIT', '12.5', '12。5', '12'],
])('a field for a %s leaves %j as it was stored, and takes %s for %s', async (type, stored, typed, taken) => {
  const form = mount(VxForm<object>, { props: { fields: [{ prop: 'length', type }], value: { length: stored } } })
  // Mounting alone must change nothing: cleaned like typed text, 1.0E7 would lose its exponent.
  expect(form.emitted('update:value')).toBeUndefined()
  await form.get('input').setValue(typed)
  expect(form.emitted('update:value')).toEqual([[{ length: taken }]])
})

const dateForm = async (until: string, minDate?: Date) => {
  const fields: FormField[] = [{ prop: 'until', type: 'DATETIME', minDate }]
  const form = mount(VxForm<object>, { props: { fields, value: { until } } })
  await form.getComponent(Field).trigger('click')
  return form
}

it('takes no moment before the earliest one, even on the same day', async () => {
  // Months count from 0, so 11 is December. The stored 08:00 lies before the minimum, and
  // confirming without turning a wheel gives 14:30.
  const form = await dateForm('2026-12-22 08:00:00', new Date(2026, 11, 22, 14, 30))
  await form.get('.van-picker__confirm').trigger('click')
  expect(form.emitted('update:value')).toEqual([[{ until: '2026-12-22 14:30:00' }]])
})

it('takes the day at which a wheel points that still turns', async () => {
  const form = await dateForm('2026-12-22 08:00:00')
  const days = form.findAll('.van-picker-column')[2]
  // A pull of 2000 pixels goes far past the first day, so the wheel heads for 1. It is confirmed
  // before it has come to rest.
  for (const [type, clientY] of [
    ['touchstart', 0],
    ['touchmove', 2000],
    ['touchend', 2000],
  ] as const) {
    await days?.trigger(type, { touches: [{ clientX: 0, clientY }] })
  }
  await form.get('.van-picker__confirm').trigger('click')
  expect(form.emitted('update:value')).toEqual([[{ until: '2026-12-01 08:00:00' }]])
})

it('sends one file after another, and calls none failed that only waits', async () => {
  // Never settles, so the first file stays on its way and the second has to wait for it.
  const upload = vi.fn(() => new Promise<never>(() => {}))
  const fields: FormField[] = [{ prop: 'photos', type: 'UPLOAD', upload }]
  const form = mount(VxForm<object>, {
    props: {
      fields,
      value: { photos: [] },
      'onUpdate:value': (value) => form.setProps({ value }),
    },
  })
  const picked = ['甲.png', '乙.png'].map((name) => ({ file: new File([], name) }))
  form.getComponent(Uploader).props('afterRead')?.(picked, { name: '', index: 0 })
  await nextTick()
  expect(upload).toHaveBeenCalledOnce()
  expect(form.text()).toBe('上传中上传中')

  const reopened = mount(VxForm<object>, { props: { fields, value: form.props('value') } })
  expect(upload).toHaveBeenCalledOnce()
  expect(reopened.text()).toBe('上传中上传中')
})

it('deletes one file at a double tap, neither the next one nor another of the same address', async () => {
  const fields: FormField[] = [{ prop: 'photos', type: 'UPLOAD' }]
  const photos = ['1', '2', '3'].map((id) => ({ id, fileName: `${id}.png`, path: '/same' }))
  const form = mount(VxForm<object>, {
    props: {
      fields,
      value: { photos },
      'onUpdate:value': (value) => form.setProps({ value }),
    },
  })
  // Runs twice, once per character. After the first tap the next photo moves up under the button,
  // and the second tap must spare it. All share one path, so the path can't tell which to delete.
  for (const _ of '12') await form.get('.van-uploader__preview-delete').trigger('click')
  expect(form.props('value')).toEqual({ photos: photos.slice(1) })
})
