/*
 * Opens and closes the panel by its button.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import ToggleShow from './ToggleShow.vue'

it('shows its body only while it is open', async () => {
  // With the transition stubbed, the closed body is gone without waiting for an animation.
  const panel = mount(ToggleShow, { slots: { top: '筛选', bottom: '内容' }, global: { stubs: { transition: true } } })
  expect(panel.text()).toBe('筛选')
  await panel.get('button').trigger('click')
  expect(panel.text()).toContain('内容')
  await panel.get('button').trigger('click')
  expect(panel.text()).toBe('筛选')
})
