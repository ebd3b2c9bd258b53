/*
 * These tests mount the real blasting screens and play a writer whose day clashes with a report
 * stored by somebody else. `save` stores a day directly through the API, while `open` mounts a
 * screen and returns the few actions the tests need. Each scenario alternates the two and then
 * reads the two stock fields: the day before's, and the day's own. The spy on `ask` shows whether
 * the writer was asked, and its mocked answer decides whose figures stay. Steps within a test
 * build on the days stored before them, so their order matters.
 */
import { mount } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, it, type MockInstance, vi } from 'vitest'
import type { Component } from 'vue'
import { routeLocationKey, routerKey } from 'vue-router'
import * as dialog from '@/common/dialog'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { signInForTest, startForTest } from '@/testing'
import { specialReportApi } from '../api'
import PeriodField from '../reports/PeriodField.vue'
import BlastingEdit from './BlastingEdit.vue'
import BlastingNew from './BlastingNew.vue'
import { reportOf, writtenOf } from './dayReport'

await startForTest('mine')
beforeAll(() => signInForTest('陈永福'))
let ask: MockInstance<typeof dialog.ask>
beforeEach(() => {
  ask = vi.spyOn(dialog, 'ask')
})

/** Somebody saves the mine's report of a day, with so many detonators left. */
const save = (day: string, detonatorNum: string) => {
  const written = writtenOf({ specReportFireDeviceTakeVOList: [] }, day)
  return specialReportApi.specReportFireDeviceAdd(
    reportOf({ ...written, stock: { ...written.stock, detonatorNum } }, 0),
  )
}

async function open(screen: Component, query = {}) {
  const provide = { [routerKey as symbol]: router, [routeLocationKey as symbol]: { query } }
  const form = mount(screen, { global: { provide }, attachTo: document.body })
  // `getComponent` throws until the period field is rendered, which makes `waitFor` try again.
  // `choose` depends on that component being there.
  await vi.waitFor(() => form.getComponent(PeriodField))
  const tap = (text: string) =>
    form
      .findAll('.van-tab, .vx-button')
      .find((control) => control.text() === text)
      ?.trigger('click')
  /** The two fields with the stock of detonators: that of the day before, then that of the day. */
  const fields = () =>
    form
      .findAll('.van-field')
      .filter((field) => field.text().includes('雷管库存'))
      .map((field) => field.find<HTMLInputElement>('input, textarea'))
  const shows = (...stocks: string[]) =>
    vi.waitFor(async () => {
      // The tap belongs inside the retry. If the tab isn't there yet, `tap` silently does nothing,
      // and the next try repeats it.
      await tap('库存')
      expect(fields().map(({ element }) => element.value)).toEqual(stocks)
    })
  return {
    tap,
    shows,
    choose: (day: string) => form.getComponent(PeriodField).vm.$emit('update:modelValue', day),
    // If the second stock field isn't rendered, nothing is typed and no error is raised, so call
    // `shows` first.
    type: (stock: string) => fields()[1]?.setValue(stock),
    close: () => form.unmount(),
  }
}

/** The session ends under a new report, and its writer comes back to it. */
async function interrupt({ close }: Awaited<ReturnType<typeof open>>) {
  // The logout comes while the form is still mounted. Closing it first would test a writer who
  // left the form, not one whose session ended under it.
  await useAuthorization().logout(true)
  close()
  await signInForTest('陈永福')
  return open(BlastingNew)
}

it("asks about a day that somebody else has saved since, not about the writer's own report", async () => {
  const told = vi.spyOn(toast, 'success').mockReturnValue()
  await save('2020-03-03', '40')
  let form = await open(BlastingNew)
  form.choose('2020-03-04')
  await form.shows('40', '')
  await form.type('30')
  await form.tap('保存')
  await vi.waitFor(() => expect(told).toHaveBeenCalledWith('保存成功'))
  // The stored report now says 30 and the form 31. That difference alone must not raise the
  // question, as the writer stored the 30 himself.
  await form.type('31')
  form = await interrupt(form)
  await form.shows('40', '31')
  expect(ask).not.toHaveBeenCalled()

  await save('2020-03-04', '20')
  ask.mockResolvedValue(false)
  form = await interrupt(form)
  await form.shows('40', '31')
  form = await interrupt(form)
  await form.shows('40', '31')
  // Two returns, but one question: after a no, the same stored version is not asked about again.
  // The save of 21 below makes a new version, so the question returns.
  expect(ask).toHaveBeenCalledOnce()

  await save('2020-03-04', '21')
  ask.mockResolvedValue(true)
  form = await interrupt(form)
  await form.shows('40', '21')
  form.close()
})

it('asks before a report moves to a day that has one, and shows the last stock of that day', async () => {
  for (const [day, stock] of Object.entries({ '2020-04-03': '40', '2020-04-04': '30', '2020-04-05': '25' }))
    await save(day, stock)
  const form = await open(BlastingEdit, { jumpType: 'editpage', permission: 'true', reportDate: '2020-04-03', id: '7' })
  ask.mockResolvedValue(false)
  form.choose('2020-04-04')
  // The first 40 is the stock of 2020-04-03, the day before the chosen one. The second is the
  // form's own figure, which a no keeps instead of the stored 30.
  await form.shows('40', '40')
  ask.mockResolvedValue(true)
  form.choose('2020-04-05')
  // After a yes both figures come from storage: 30 from 2020-04-04 and 25 from the chosen day.
  await form.shows('30', '25')
  expect(ask).toHaveBeenCalledTimes(2)
  form.close()
})
