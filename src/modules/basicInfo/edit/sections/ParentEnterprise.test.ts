/*
 * Mounts the ParentEnterprise field over a mocked list and checks what reaches the record. Typing
 * only narrows the offered names, while a tap on an option writes code and name together. The
 * steps build on each other: open, search, blur, tap.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import { mineBasicInfoEditApi } from '../api'
import ParentEnterprise from './ParentEnterprise.vue'

/**
 * The place gives the codes Q0 to Q2. The one without a name must not be offered, so the second
 * option is Q2.
 */
const parents = ['安川矿业', null, '云岭矿业'].map((csEnterpriseName, place) => ({
  csOrgCode: `Q${place}`,
  csEnterpriseName,
}))

it('takes an enterprise that was tapped, and no text that was typed', async () => {
  vi.spyOn(mineBasicInfoEditApi, 'parents').mockResolvedValue(parents)
  const record = reactive({ csParentCode: 'Q9', csParentName: '河湾煤业' })
  const field = mount(ParentEnterprise, { props: { record }, attachTo: document.body })
  await flushPromises()
  const offered = () => field.findAll('.options button').map((button) => button.text())
  const input = field.get('input')

  await field.get('label').trigger('click')
  expect(field.get('.options').text()).toBe('输入内容进行查找')
  await input.setValue('矿业 ')
  expect(offered()).toEqual(['安川矿业', '云岭矿业'])
  // Blur puts the stored name back but leaves the options open, so the tap that follows still
  // finds its button.
  await input.trigger('blur')
  expect([input.element.value, offered()]).toEqual(['河湾煤业', ['安川矿业', '云岭矿业']])
  await field.findAll('.options button')[1]?.trigger('click')
  expect([input.element.value, record]).toEqual(['云岭矿业', { csParentCode: 'Q2', csParentName: '云岭矿业' }])
  expect(field.find('.options').exists()).toBe(false)
  field.unmount()
})
