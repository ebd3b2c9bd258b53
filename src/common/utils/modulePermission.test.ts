/*
 * Asks for module permissions against a connected session, first through the plain functions and
 * then through the two directives in a mounted view. Both tests read the same session, which is
 * connected anew before each of them.
 */
import { mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { defineComponent } from 'vue'
import { connect } from '../session'
import { ModulePermissionUtil, vHasModule, vHasModules } from './modulePermission'

// The modules include an empty key, so `hasModule('')` is true here. An element with an empty
// value stays hidden only because the directive checks the value before it asks.
beforeEach(() => {
  connect({
    session: {
      accessToken: 't',
      userId: '',
      mineCode: '',
      mineName: '',
      userModules: ['SAFE', 'VIDEO', ''],
      logout: vi.fn(),
    },
  })
})

it('asks what the user may open', () => {
  expect(ModulePermissionUtil.hasModule('GAS')).toBe(false)
  expect(ModulePermissionUtil.hasModules(['SAFE', 'VIDEO'])).toBe(true)
  expect(ModulePermissionUtil.hasModules(['SAFE', 'GAS'])).toBe(false)
  // `every` holds for an empty list, whereas `vHasModules` hides its element for one.
  expect(ModulePermissionUtil.hasModules([])).toBe(true)
})

it('takes elements out of sight, and lets the view go on updating around them', async () => {
  const view = mount(
    defineComponent({
      directives: { hasModule: vHasModule, hasModules: vHasModules },
      props: { rows: { type: Array<string>, required: true } },
      template: `<div>
        <i v-for="row in rows" :key="row" v-has-module="row">{{ row }}</i>
        <u v-if="rows.length < 2" v-has-module="'GAS'">瓦斯</u><u v-else>更多</u>
        <b v-has-module="''">空</b><b v-has-modules="[]">空</b><b v-has-modules="['SAFE']">安全</b>
      </div>`,
    }),
    { props: { rows: ['GAS'] } },
  )
  // Hidden elements stay among the children, so the flag has to be read and not just the text.
  const seen = () =>
    Array.from(view.element.children as HTMLCollectionOf<HTMLElement>)
      .filter(({ hidden }) => !hidden)
      .map(({ textContent }) => textContent)
  expect(seen()).toEqual(['安全'])
  // VIDEO goes in right before the hidden GAS element, which only works while that is still in the
  // page.
  await view.setProps({ rows: ['VIDEO', 'GAS'] })
  expect(seen()).toEqual(['VIDEO', '更多', '安全'])
})
