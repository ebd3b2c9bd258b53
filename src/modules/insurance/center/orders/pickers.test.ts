/*
 * Opens two pickers and confirms them without scrolling, so that what is emitted tells at which
 * entry each began. Their options come from mocked calls that are answered after the tap, hence
 * the flush between opening and confirming.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import { startForTest } from '@/testing'
import { zovDictApi, zovOrderApi } from '../api'
import ExpertChecks from './detail/ExpertChecks.vue'
import ServiceTypeField from './planning/ServiceTypeField.vue'

beforeAll(() => startForTest('center'))

const answered = (data: unknown) => ({ data }) as never

// The code is the text "3004" and the type the number 3004, and they still have to match. Without
// a chosen value the picker begins at the first type, though the code is the same.
it.each([
  ['现场会诊', 3004],
  ['', 3001],
])('with the type "%s" chosen, its picker begins at %s', async (value, begins) => {
  const existService = [{ typeCode: 3001 }, { typeCode: 3002 }, { typeCode: 3004 }]
  vi.spyOn(zovOrderApi, 'getServiceType').mockResolvedValue(answered({ existService }))
  const field = mount(ServiceTypeField, { props: { value, code: '3004' } })
  // The types come only after the tap.
  await field.get('.van-field').trigger('click')
  await flushPromises()
  await field.get('.van-picker__confirm').trigger('click')
  await flushPromises()
  expect(field.emitted('choose')).toEqual([[{ typeCode: begins }]])
})

it('begins at the profession that an expert has', async () => {
  const expert_diagnose_type = ['采矿', '机电', '通风'].map((label) => ({ label }))
  vi.spyOn(zovDictApi, 'getExpertDict').mockResolvedValue(answered({ expert_diagnose_type }))
  // His profession is the second of three. Had the picker begun at the first, confirming would
  // have changed it to "采矿".
  const expert = { name: '魏东林', profession: '机电', checkFocus: '' }
  const checks = mount(ExpertChecks, { props: { modelValue: [expert] } })
  await checks.get('.van-field').trigger('click')
  await flushPromises()
  await checks.get('.van-picker__confirm').trigger('click')
  await flushPromises()
  // The expert comes back unchanged, inside the whole list that the model holds.
  expect(checks.emitted('update:modelValue')).toEqual([[[expert]]])
})
