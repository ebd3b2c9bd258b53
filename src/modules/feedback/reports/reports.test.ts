/*
 * Fills in a report form, ends the session, signs in again and expects a newly mounted form to
 * show the same draft. The photo comes back by its name and the pickers by their ids.
 */
import { mount } from '@vue/test-utils'
import { Uploader } from 'vant'
import { expect, it, vi } from 'vitest'
import { markRaw } from 'vue'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { signInForTest, startForTest } from '@/testing'
import { feedbackApi } from '../api'
import ReportForm from './ReportForm.vue'

await startForTest('mine')

it('still has the text, the choices and the stored photos after the session has ended', async () => {
  vi.spyOn(toast, 'hint').mockReturnValue()
  const stored = vi.spyOn(toast, 'success').mockReturnValue()
  await signInForTest()
  const open = () =>
    mount(ReportForm, { props: { kind: 'question' }, global: { plugins: [router] }, attachTo: document.body })
  const form = open()
  await form.get('textarea').setValue('风速传感器离线')
  const picker = (label: string) =>
    form.findAllComponents({ name: 'PickerField' }).find((one) => one.props('label') === label)
  // The choice takes two events: the first sets the value, `chosen` tells the form that the user
  // made it. The modules are then waited for, since one of them is picked later.
  picker('系统')?.vm.$emit('update:modelValue', { id: 'p1', name: '石鸮' })
  picker('系统')?.vm.$emit('chosen')
  await expect.poll(() => picker('模块')?.props('options')).toHaveLength(3)
  vi.spyOn(feedbackApi, 'upload').mockResolvedValue({ data: { fileData: [{ id: 'f-1' }] } } as never)
  const photo = { file: markRaw(new File(['x'], '井口.jpg', { type: 'image/jpeg' })) }
  const uploader = form.getComponent(Uploader)
  // `send` in `useUploads` looks the picked file up in the list and does nothing if it isn't
  // there, so the list is filled before `afterRead` is called.
  uploader.vm.$emit('update:modelValue', [photo])
  uploader.props('afterRead')?.(photo, { name: '', index: 0 })
  // The success message comes after the id has been set, so from here on the draft has a stored
  // file to keep.
  await expect.poll(() => stored.mock.calls).toHaveLength(1)

  picker('模块')?.vm.$emit('update:modelValue', { id: '外部检查', moduleName: '外部检查' })
  await useAuthorization().logout(true)
  form.unmount()
  await signInForTest()
  const again = open()
  expect(again.get('textarea').element.value).toBe('风速传感器离线')
  expect(again.text()).toContain('井口.jpg')
  // The ids in the order of the pickers on the form. The first was never chosen, hence undefined.
  const choices = () => again.findAllComponents({ name: 'PickerField' }).map((one) => one.props('modelValue')?.id)
  await expect.poll(choices).toEqual([undefined, 'p1', '外部检查'])
})
