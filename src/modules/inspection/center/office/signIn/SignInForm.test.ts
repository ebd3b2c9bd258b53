/*
 * Drives the sign-in form against a test backend: one test follows which choice decides the mine
 * and what is left out on sending, the other checks that unsent input survives a logout. Both go
 * through `open`, which mounts the form for a given place and returns helpers for its cells,
 * radios, scheme picker and button. Each test signs in afresh, while the services start once.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { Picker } from 'vant'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { routeLocationKey, routerKey } from 'vue-router'
import { router } from '@/common/router/router'
import { useAuthorization } from '@/modules/account/store'
import { signInForTest, startForTest } from '@/testing'
import MineSelection from '../../pickers/MineSelection.vue'
import { slencClockInApi } from './api'
import SignInForm from './SignInForm.vue'

const ROUTE = 'textarea[placeholder*="路线"]'

beforeAll(() => startForTest('center'))
beforeEach(() => signInForTest('何志强'))

async function open(locationName = '石湾村') {
  const query = { locationName, lng: '102.71', lat: '25.62' }
  const provide = { [routerKey as symbol]: router, [routeLocationKey as symbol]: { query } }
  const form = mount(SignInForm, { global: { provide, stubs: { MineSelection: true } }, attachTo: document.body })
  await flushPromises()
  const cell = (title: string) => form.findAll('.van-cell').find((found) => found.text().startsWith(title))
  return {
    form,
    cell,
    // If no cell or radio matches, nothing is tapped and no error is raised, so a wrong title
    // shows only in later expectations.
    choose: (name: string, option: string) =>
      cell(name)
        ?.findAll('.van-radio')
        .find((radio) => radio.text() === option)
        ?.trigger('click'),
    linkScheme: async () => {
      await cell('关联方案')?.trigger('click')
      const picker = form.getComponent(Picker)
      const columns = picker.props('columns') as { value: string }[]
      picker.vm.$emit('confirm', { selectedOptions: columns, selectedValues: columns.map(({ value }) => value) })
      await flushPromises()
    },
    submit: async () => {
      await form.get('.vx-button').trigger('click')
      await flushPromises()
    },
  }
}

it('belongs to a scheme or to a mine, whichever was chosen last, and sends nothing that it hides', async () => {
  // Sending is made to fail, so that the same form can be changed and sent a second time.
  const add = vi.spyOn(slencClockInApi, 'add').mockRejectedValue(new Error())
  const { form, cell, choose, linkScheme, submit } = await open()
  await choose('是否按计划执行', '否')
  await form.get('textarea[placeholder="请输入"]').setValue('临时抽查')
  await choose('是否按计划执行', '是')
  await form.get(ROUTE).setValue('副井—运输大巷')
  await choose('是否下井', '否')
  await cell('检查煤矿')?.trigger('click')
  const mines = [{ code: '53910102', name: '金河煤矿' }]
  form.getComponent(MineSelection).vm.$emit('update:value', mines)
  await linkScheme()
  expect(cell('检查煤矿')?.text()).not.toContain('金河煤矿')
  await submit()
  // The scheme was linked last, so its mine 53910101 is sent, while the mine picked before stays
  // in `planMineList`. Both texts were typed but are hidden by the later answers, so they go out
  // empty.
  expect(add).toHaveBeenLastCalledWith(
    expect.objectContaining({ mineCode: '53910101', planMineList: mines, hasPlan: 'true', remark: '', wellRoute: '' }),
  )

  await cell('检查煤矿')?.trigger('click')
  expect(cell('检查煤矿')?.text()).toContain('金河煤矿')
  await choose('是否按计划执行', '否')
  await choose('是否下井', '是')
  await submit()
  // Hiding the fields did not erase these texts, so they are sent once the answers show them
  // again. The mine also returns without a new choice.
  const texts = { remark: '临时抽查', wellRoute: '副井—运输大巷' }
  expect(add).toHaveBeenLastCalledWith(expect.objectContaining({ planId: '', mineCode: '53910102', ...texts }))
})

it('comes back after a lost session as it was written, but for the place where the inspector is now', async () => {
  const { form } = await open()
  await form.get(ROUTE).setValue('副井—运输大巷')
  await useAuthorization().logout(true)
  form.unmount()
  await signInForTest('何志强')
  const { form: next, cell } = await open('上河村')
  expect(next.get(ROUTE).element).toHaveProperty('value', '副井—运输大巷')
  expect(cell('签到地点')?.get('textarea').element).toHaveProperty('value', '上河村')
})
