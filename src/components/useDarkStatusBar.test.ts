/*
 * Moves through two dark screens to a plain one and looks at the last letters asked for.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { useDarkStatusBar } from './useDarkStatusBar'

it('stays dark from one such screen to the next', async () => {
  const letters: string[] = []
  Object.assign(window, {
    StatusBar: { styleDefault: () => letters.push('dark'), styleLightContent: () => letters.push('light') },
  })
  // Two separate definitions, or Vue would keep the same instance and run neither setup nor
  // unmount hook.
  const screen = () => defineComponent({ setup: useDarkStatusBar, render: () => h('p') })
  const screens = [screen(), screen()]
  const app = mount(defineComponent({ props: { place: Number }, render: ({ place = 0 }) => h(screens[place] ?? 'p') }))
  await app.setProps({ place: 1 })
  expect(letters.pop()).toBe('dark')
  // There is no third screen, so a plain paragraph follows.
  await app.setProps({ place: 2 })
  expect(letters.pop()).toBe('light')
})
