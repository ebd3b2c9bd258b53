/*
 * Submits real forms against the test services and checks what happens when the answer to a
 * submission is lost. `open` mounts a form and returns the steps a user takes with it, and the
 * tests chain these: choose a period, fill, submit, close. Failure messages are collected in
 * `said`, and the router and the service's stored reports show where the user ended up and what
 * was kept. Forms opened later in a test rely on the draft that an earlier one left behind.
 */
import { mount } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { routeLocationKey, routerKey } from 'vue-router'
import * as dialog from '@/common/dialog'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { addDays, dayOf } from '@/common/utils/days'
import { type ReportCode, reportKind } from '@/modules/inspection/shared/reports'
import { answer, keepScreens, loseAnswer, signInForTest, startForTest } from '@/testing'
import { people } from '../../../../../backend/world'
import { specialReportApi } from '../api'
import BlastingNew from '../blasting/BlastingNew.vue'
import DigEdit from '../digging/DigEdit.vue'
import { targets } from '../lists/targets'
import ElectricityReport from '../monthly/ElectricityReport.vue'
import EmploymentReport from '../monthly/EmploymentReport.vue'
import UndergroundReport from '../underground/UndergroundReport.vue'
import PeriodField from './PeriodField.vue'

const services = await startForTest('mine')
keepScreens()
beforeAll(() => signInForTest('陈永福'))

/**
 * Receives the message of each failure toast; it is emptied before every test, so a call count or
 * a last call concerns one test alone.
 */
const said = vi.fn()
beforeEach(() => {
  said.mockReset()
  vi.spyOn(toast, 'fail').mockImplementation((reason) => said((reason as Error).message))
})

/** Opens a new report from its list. */
async function open(code: ReportCode, screen: Component) {
  // The list is visited first so that it lies behind the form in the history, as it does for a
  // user who goes back after submitting.
  await router.push(reportKind(code).list)
  // `fresh` may be a path or an object with a query; resolving it gives one full address for both.
  await router.push(String(router.resolve(targets[code].fresh).fullPath))
  // The form is mounted outside a router view, so it gets its route by injection. `type` 1 is what
  // `targets` puts in the address of a user who may write.
  const provide = { [routerKey as symbol]: router, [routeLocationKey as symbol]: { query: { type: '1' } } }
  const form = mount(screen, { global: { provide }, attachTo: document.body })
  const submit = () => form.findAll('.vx-button').find((button) => button.text() === '提交')
  await vi.waitFor(() => expect(submit()).toBeDefined())
  // Set to false on closing, so that `submit` stops waiting for the loading button of a form that
  // is already unmounted.
  let isOpen = true
  return {
    close() {
      isOpen = false
      form.unmount()
    },
    async choose(period: string) {
      const field = form.getComponent(PeriodField)
      field.vm.$emit('update:modelValue', period)
      await vi.waitFor(() => expect(field.props('modelValue')).toBe(period))
      // The submit button may vanish while the figures of the new period load, so the step ends
      // when it is there again.
      await vi.waitFor(() => expect(submit()).toBeDefined())
    },
    /** Fills the empty fields, or with `all` every field. */
    async fill(text: string, all = false) {
      for (const field of form.findAll<HTMLInputElement>('input:not([readonly])'))
        if (all || !field.element.value) await field.setValue(text)
    },
    async submit() {
      await submit()?.trigger('click')
      await vi.waitFor(() => expect(isOpen && form.find('.van-button--loading').exists()).toBe(false))
    },
  }
}

const today = dayOf(Date.now())
const month = today.slice(0, 7)

it.each<[ReportCode, Component, string, string]>([
  ['1', DigEdit, today, 'specReportDigWorkface'],
  ['2', BlastingNew, today, 'specReportFireDevice/add'],
  ['3', EmploymentReport, month, 'specReportEmploy/add'],
  ['4', ElectricityReport, month, 'specReportElecConsume/add'],
  ['5', UndergroundReport, dayOf(addDays(new Date(), -1)), 'specReportUndermineOperator/add'],
])(
  'knows its own report %s again, though its answer was lost and its form left',
  async (code, screen, period, call) => {
    const first = await open(code, screen)
    // Choosing comes before filling, because a change of period can alter the figures of a form.
    await first.choose(period)
    await first.fill('7')
    loseAnswer(services, call)
    await first.submit()
    expect(said).toHaveBeenCalledWith('提交失败')
    first.close()
    said.mockReset()

    const second = await open(code, screen)
    // Nothing is chosen or filled here: the period and the figures have to come from the draft,
    // and the report already stored must count as this one.
    await second.submit()
    second.close()
    expect(said).not.toHaveBeenCalled()
    expect(router.currentRoute.value.path).toBe(reportKind(code).list)
  },
)

it("takes no colleague's report for its own", async () => {
  const form = await open('4', ElectricityReport)
  await form.choose('2020-01')
  // The first attempt fails with a 504, which leaves the form unsure whether its report was
  // stored.
  const lost = answer(services, 'specReportElecConsume/add', {}, 504)
  await form.submit()
  lost.mockRestore()
  const colleague = people.find(({ name }) => name === '孙丽')
  services.world.tokens.set('hers', colleague as never)
  const request = new Request('http://services.test/services/spec_report_host/vx-slen-c/specReportElecConsume/add', {
    method: 'POST',
    headers: { authorization: 'Bearer hers', 'content-type': 'application/json' },
    body: JSON.stringify({ reportDate: '2020-01' }),
  })
  // Code 0 shows that the month was still free, so the colleague's report now occupies it.
  expect(await (await services.app.fetch(request)).json()).toMatchObject({ code: 0 })

  // `ownReports` compares the writer's name, so the colleague's report isn't found and the
  // service's refusal reaches the user.
  await form.submit()
  form.close()
  expect(said).toHaveBeenLastCalledWith('该月已汇报')
})

it('leads to what it has submitted before it was edited, and replaces that once it is taken back', async () => {
  const form = await open('4', ElectricityReport)
  // The user is led to another screen. In the app that closes his form, so the test closes it here.
  const told = vi.spyOn(dialog, 'tell').mockImplementation(async () => {
    form.close()
    return true
  })
  await form.choose('2020-02')
  await form.fill('7')
  loseAnswer(services, 'specReportElecConsume/add')
  await form.submit()
  // The field already holds 7, so only `all` makes this overwrite it.
  await form.fill('8', true)
  await form.submit()
  await vi.waitFor(() => expect(said).toHaveBeenCalledWith('该月已汇报'))
  expect(told).toHaveBeenCalledOnce()
  // `edited` has led to the stored report, whose address carries its id and status.
  const { id, status } = router.currentRoute.value.query
  const stored = async () => (await specialReportApi.specReportElecConsumeDetail(String(id))).data.data
  expect(status).toBe('2')
  // The edit to 8 wasn't sent over the stored 7.
  expect(await stored()).toMatchObject({ electricityConsumption: '7' })

  await specialReportApi.putWithdraw(String(id))
  // With the first report withdrawn the month is free, and the draft still holds the 8.
  const again = await open('4', ElectricityReport)
  await again.submit()
  again.close()
  expect(await stored()).toMatchObject({ electricityConsumption: '8' })
})

it.each<[ReportCode, Component, string, string, string]>([
  ['1', DigEdit, '2020-04-01', '2020-04-02', 'specReportDigWorkface'],
  ['2', BlastingNew, '2020-04-01', '2020-04-02', 'specReportFireDevice/add'],
  ['4', ElectricityReport, '2020-04', '2020-05', 'specReportElecConsume/add'],
  ['5', UndergroundReport, '2020-04-01', '2020-04-02', 'specReportUndermineOperator/add'],
])('tells of the report %s that a lost answer has left under another day', async (code, screen, first, next, call) => {
  const form = await open(code, screen)
  // Agrees to whatever the form asks when its day or month is changed.
  vi.spyOn(dialog, 'ask').mockResolvedValue(true)
  const told = vi.spyOn(dialog, 'tell').mockImplementation(async () => {
    form.close()
    return true
  })
  await form.choose(first)
  await form.fill('7')
  loseAnswer(services, call)
  await form.submit()
  await form.choose(next)
  await form.fill('7')
  await form.submit()
  await vi.waitFor(() => expect(told).toHaveBeenCalledWith(expect.stringContaining(first)))
  // The second period must stay without a report, since the user is told of the first one instead.
  expect((await specialReportApi.getReportExistJudge(next, code)).data.data).toBe(false)
})
