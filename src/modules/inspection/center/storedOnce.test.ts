/*
 * Checks that repeating a step after a lost answer neither stores a thing twice nor decides it
 * twice. The tests mount the real forms against a test service that does its work but loses the
 * answer, then tap again and look at what the service holds. They share one service and one
 * signed-in user, so what earlier cases stored is still there: plans are compared by their earlier
 * ids and records by their earlier count. `asColleague` acts between two attempts, to show that a
 * form recognises its own entry and not merely a similar one.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import * as dialog from '@/common/dialog'
import { unwrap } from '@/common/request/unwrap'
import { router } from '@/common/router/router'
import { deleteDraftsOf } from '@/common/storage/drafts'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { FileUtil } from '@/platform/fileUtil'
import { answer, keepScreens, loseAnswer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import { people } from '../../../../backend/world'
import { ALL_ROWS, type PlanRow, slencPlanApi } from './api'
import { loadDictionaries } from './dictionaries'
import { centerInspection } from './module'
import LeaveDetail from './office/leave/LeaveDetail.vue'
import DraftPickers from './pickers/DraftPickers.vue'
import ApprovalDecision from './plans/ApprovalDecision.vue'
import PlanForm from './plans/PlanForm.vue'
import { loadDraft, planOf } from './plans/planDraft'
import { type RecordRow, slencOnsiteApi } from './recordApi'
import RecordDetail from './records/RecordDetail.vue'
import RecordForm from './records/RecordForm.vue'
import { loadRecordDraft } from './records/recordDraft'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
  await signInForTest('林晓梅')
  await loadDictionaries(centerInspection)
})
// The returned function runs after each test. It deletes the user's drafts, because a draft left
// behind would be restored into the next test's form.
beforeEach(() => {
  vi.spyOn(dialog, 'ask').mockResolvedValue(true)
  vi.spyOn(dialog, 'tell').mockResolvedValue(true)
  return () => deleteDraftsOf(useAuthorization().userId)
})

const OTHER_MINE = { code: '53910102', name: '金河煤矿' }

/**
 * Mounts a form in the document and returns the few actions the tests need. `write` fills the last
 * text area, and `tap` finds a button by its exact text. A missing button is passed over silently,
 * so the failure shows only in a later expectation.
 */
function open(component: Component, props = {}) {
  const form = mount(component, { props, global: { plugins: [router] }, attachTo: document.body })
  return {
    write: (text: string) => form.findAll('textarea').slice(-1)[0]?.setValue(text),
    chooseOtherMine: () => form.getComponent(DraftPickers).vm.$emit('choose', { mines: [OTHER_MINE] }),
    async tap(name: string) {
      await form
        .findAll('.vx-button')
        .find((button) => button.text() === name)
        ?.trigger('click')
      // The request is still running after the click. Going on before the loading mark is gone
      // would read the service too early.
      await vi.waitFor(() => expect(form.find('.van-button--loading').exists()).toBe(false))
      await flushPromises()
    },
    text: () => form.text(),
    close: () => form.unmount(),
  }
}

/** What a colleague does with the same services. */
async function asColleague(work: () => Promise<unknown>) {
  // Makes the current token belong to the colleague while `work` runs. The app stays signed in as
  // before, but the service books what it receives under the other name. The own user is put back
  // afterwards.
  const { tokens } = services.world
  const { accessToken } = useAuthorization()
  const [self, colleague] = [tokens.get(accessToken), people.find(({ name }) => name === '唐雪')]
  if (!self || !colleague) throw new Error('nobody there')
  tokens.set(accessToken, colleague)
  await work()
  tokens.set(accessToken, self)
}

const plans = async () =>
  ((await unwrap(slencPlanApi.planList(ALL_ROWS))).records ?? []) as (PlanRow & {
    remark: string
    createUserName: string
  })[]

const [SAVE, REPORT] = ['保存', '保存并上报']
// Status 0 is a saved plan and 1 a reported one. An edit after a lost save reaches the service,
// but once a report has arrived, the plan stays as reported: a later remark isn't stored, and a
// plain save doesn't take the status back to 0.
it.each<[string, first: string, remark: string, next: string, status: number, stored: string]>([
  ['lost on its way', SAVE, '', SAVE, 0, ''],
  ['unchanged', SAVE, '', SAVE, 0, ''],
  ['edited', SAVE, '复查主通风机', SAVE, 0, '复查主通风机'],
  ['now to be reported', SAVE, '', REPORT, 1, ''],
  ['reported already', REPORT, '', REPORT, 1, ''],
  ['reported already, and then edited', REPORT, '复查主通风机', REPORT, 1, ''],
  ['reported already, and now only to be saved', REPORT, '', SAVE, 1, ''],
])('stores a plan once, beside a colleague’s: %s', async (what, first, remark, next, status, stored) => {
  // Groups and mines are filled in here, so the form can be saved without going through its
  // pickers.
  const draft = await loadDraft('')
  const [group] = centerInspection.getDict(draft.form.planType)
  const groups = [{ value: '101', label: '安全管理', selected: group?.children ?? [] }]
  const props = { draft: { ...draft, groups, mines: [{ code: '53910101', name: '宏远煤矿' }] } }
  const before = (await plans()).map(({ id }) => id)
  const form = open(PlanForm, props)
  const service = first === SAVE ? '/addSlenCheckUpPlan' : '/submitSlenCheckUpPlan'
  // Two kinds of failure that look alike to the form: with the 504 nothing was stored and the
  // second attempt has to store it, while with a lost answer the plan exists already.
  const outage = what === 'lost on its way' ? answer(services, service, null, 504) : loseAnswer(services, service)
  await form.tap(first)
  outage?.mockRestore()
  // The colleague's plan has the same content and arrives between the two attempts, so a form that
  // looked for its plan by content alone could pick the wrong one.
  await asColleague(() => slencPlanApi.save(planOf(props.draft)))
  if (remark) {
    await form.write(remark)
    form.chooseOtherMine()
  }
  await form.tap(next)
  const own = (await plans()).filter(({ id, createUserName }) => !before.includes(id) && createUserName === '林晓梅')
  // An array has to match in length too, so a second plan of the same writer would fail here.
  expect(own).toMatchObject([{ status, remark: stored }])
  form.close()
})

const records = async () =>
  ((await unwrap(slencOnsiteApi.recordList(ALL_ROWS))).records ?? []) as (RecordRow & { remark?: string })[]

/**
 * Opens a record form and reports the number it fetched. `takenNumber` is undefined if the form
 * asked for none, as when a restored draft brings its own. The spy has to be in place before the
 * form is mounted, and it lets the real call through.
 */
async function openRecord() {
  const getCode = vi.spyOn(slencOnsiteApi, 'getCode')
  const form = open(RecordForm, { draft: await loadRecordDraft({ id: '', planId: '4', reEdit: false }), free: false })
  await flushPromises()
  const takenNumber = getCode.mock.results[0] && (await unwrap(getCode.mock.results[0].value))
  getCode.mockRestore()
  return { ...form, takenNumber }
}

it.each([
  ['unchanged', '', false],
  ['edited', '回风巷风量不足', false],
  ['edited after a restart', '回风巷风量不足', true],
])('stores a record once, under one number: %s', async (_, remark, isReopened) => {
  const before = (await records()).length
  let form = await openRecord()
  const { takenNumber } = form
  loseAnswer(services, '/addSlenCheckUpOnsite')
  await form.tap('保存')
  if (isReopened) {
    form.close()
    vi.mocked(dialog.ask).mockResolvedValue(false)
    form = await openRecord()
    // The reopened form must go on with the number from its draft. Fetching another would let the
    // second save pass for a new record.
    expect(form.takenNumber).toBeUndefined()
  }
  if (remark) {
    await form.write(remark)
    form.chooseOtherMine()
  }
  await form.tap('保存')
  // Relies on the newest record coming first. If `before` was 4, there must now be 5: the stored
  // one and 4 others.
  const [stored, ...others] = await records()
  expect(others).toHaveLength(before)
  // Without a remark the spread adds nothing, and only the number is compared.
  expect(stored).toMatchObject({ onsiteCode: takenNumber, ...(remark && { remark, mineCode: OTHER_MINE.code }) })
  form.close()
})

const SUBMIT = '/submiteSlenCheckUpOnsite'
const refuseSubmission = () => answer(services, SUBMIT, { code: 1, msg: '该记录不能提交' })
// In the second case the submission has really gone through and the service then refuses another,
// so the refusal alone doesn't tell whether the record was submitted. The third case gets the same
// refusal for a record that never was, and must stop.
it.each<[string, (id: string) => unknown, refusal: string]>([
  ['its answer got lost', () => loseAnswer(services, SUBMIT), ''],
  ['it was submitted before', (id) => slencOnsiteApi.submit(id).then(refuseSubmission), ''],
  ['the service refuses it', refuseSubmission, '该记录不能提交'],
])('goes on with a record that is submitted, and with no other: %s', async (_, happens, refusal) => {
  const id = await unwrap(slencOnsiteApi.save({ mineCode: '53910101', planPersonList: [], planItemList: [] }))
  await router.push({ path: '/slenc/fieldRecord/detail', query: { id } })
  const screen = open(RecordDetail)
  await vi.waitFor(() => expect(screen.text()).toContain('生成文书'))
  // Happens while the screen is open, so the screen still holds the record as not submitted when
  // the button is tapped.
  await happens(id)
  vi.spyOn(FileUtil, 'download').mockResolvedValue({} as never)
  const fail = vi.spyOn(toast, 'fail').mockReturnValue()
  await screen.tap('生成文书')
  expect(router.currentRoute.value.path).toBe(`/slenc/fieldRecord/${refusal ? 'detail' : 'addIns'}`)
  if (refusal) expect(fail).toHaveBeenCalledWith(new Error(refusal))
  screen.close()
})

it('gives a restored record another number once a colleague’s has its own', async () => {
  const form = await openRecord()
  await form.write('回风巷风量不足')
  // The session ends while the form is open. After signing in again, the reopened form has the
  // same writer's draft.
  await useAuthorization().logout(true)
  form.close()
  await signInForTest('林晓梅')
  const again = await openRecord()
  // The colleague's record takes the number that the restored draft still holds, so saving the
  // draft must lead to a different one.
  await asColleague(() =>
    slencOnsiteApi.save({ mineCode: '53910101', onsiteCode: form.takenNumber, planPersonList: [] }),
  )
  await again.tap('保存')
  const [own, colleagues] = await records()
  expect(colleagues?.onsiteCode).toBe(form.takenNumber)
  expect(own?.onsiteCode).toMatch(/应急检记/)
  expect(own?.onsiteCode).not.toBe(form.takenNumber)
  again.close()
})

it.each([
  ['a plan', ApprovalDecision, '3', '/agree', '提交', '组长审批（通过）'],
  ['an application for leave', LeaveDetail, '901', '/submiteLeave', '同意', '组长审批（同意）'],
])('decides once on %s, and says what counts', async (_, component, id, service, button, decision) => {
  await router.push({ path: '/slenc/approve/detail', query: { id, type: '1' } })
  const form = open(component, { id })
  loseAnswer(services, service)
  await form.tap(button)
  // Watches only from the second tap on, since the first one did send the decision. The second
  // must find it already made, send nothing to that service and tell the user which decision
  // counts.
  const requests = vi.spyOn(services.app, 'fetch')
  await form.tap(button)
  expect(requests.mock.calls.filter(([{ url }]) => url.includes(service))).toEqual([])
  expect(dialog.tell).toHaveBeenCalledWith(expect.stringContaining(decision))
  form.close()
})
