/*
 * Mounts real forms against the test services, lets the answer to a sending get lost, and checks
 * that sending again doesn't store the same thing twice. Each entry of `rows` describes one kind
 * of record, and the tests run the same steps over it: sign in, store a draft, let `send` find it
 * in the form and press the button, then compare what the service lists. The order matters,
 * because a draft is stored under the user id of the current session and has to exist before the
 * form is mounted.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { type EditionKey, runAs } from '@/common/config/editions'
import * as dialog from '@/common/dialog'
import { router } from '@/common/router/router'
import { currentSession } from '@/common/session'
import { storeDraft } from '@/common/storage/drafts'
import { toast } from '@/common/toast'
import { dayOf } from '@/common/utils/days'
import { useAuthorization } from '@/modules/account/store'
import { keepScreens, loseAnswer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../backend/services'
import { signInApi } from './duty/signIn/api'
import DutySignIn from './duty/signIn/SignInForm.vue'
import { feedbackApi } from './feedback/api'
import { kinds } from './feedback/kinds'
import ReportForm from './feedback/reports/ReportForm.vue'
import { slencClockInApi } from './inspection/center/office/signIn/api'
import SignInForm from './inspection/center/office/signIn/SignInForm.vue'
import { zovOrderApi, zovRiskApi } from './insurance/center/api'
import DangerForm from './insurance/center/dangers/DangerForm.vue'
import OrderForm from './insurance/center/orders/planning/OrderForm.vue'
import { emptyDraft } from './insurance/center/orders/planning/plan'

/**
 * Started once and shared by all tests, so a list may already hold records when a test begins;
 * counts are therefore compared with one taken beforehand.
 */
let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
})
// Toasts show nothing and `tell` resolves to true at once, so no test waits for somebody to press
// a button in a dialog.
beforeEach(() => {
  for (const say of ['hint', 'success', 'fail'] as const) vi.spyOn(toast, say).mockReturnValue()
  vi.spyOn(dialog, 'tell').mockResolvedValue(true)
})

/**
 * What the tests need to know of one kind of record. Left out, `edition` counts as 'center' and
 * `makes` as 1.
 */
interface Row {
  form: Component
  props?: object
  user: string
  edition?: EditionKey
  /** The name and the content of a draft that can be sent as it is, and the text in it that is edited. */
  draft: [record: string, written: object, text: string]
  /** The request whose answer gets lost. */
  call: string
  /** What the service has of its kind. */
  list: () => Promise<unknown[] | null | undefined>
  /** How many come of one sending. */
  makes?: number
  /** An edited one changes the earlier, is another one, or leads to the earlier at this path. */
  edited: 'changes' | 'another' | `/${string}`
}

/**
 * Both sign-in drafts carry this day in their record name, and the midnight test sets its clock to
 * 23:58 of the same day, so the form and its draft agree on the date.
 */
const today = dayOf(Date.now())
const mine = { id: '53910101', name: '宏远煤矿' }
/**
 * One page that is large enough for what the tests store, so the length of a list is the number of
 * records. Past 999 records the counts would no longer grow.
 */
const ALL = { current: 1, size: '999' }
/**
 * Builds a row whose draft has one finding for each content. Each finding becomes a record of its
 * own, so two contents give a `makes` of 2, and the first content is the text that `send` looks
 * for and edits. The caller adds `edited`, since one danger is changed in place while two lead to
 * the earlier ones.
 */
const danger = (...contents: string[]) => ({
  form: DangerForm,
  user: '魏东林',
  draft: [
    'hiddenDanger < ',
    {
      mine: [mine],
      ticked: [],
      riskType: '顶板管理',
      mineSafe: '3601',
      findings: contents.map((content) => ({ content, suggest: '' })),
    },
    contents[0],
  ] as Row['draft'],
  call: '/addSrvExpertDiagnose',
  list: async () => (await zovRiskApi.getRiskListByCondition(ALL)).data?.records,
  makes: contents.length,
})

/**
 * The keys become part of the test names and of the edited text, and the midnight test looks up
 * its two sign-ins by them, so a key renamed here has to be renamed there too.
 */
const rows: Record<string, Row> = {
  'a service order': {
    form: OrderForm,
    props: { user: { orgCode: 'F01', orgName: '安川矿山安全技术服务有限公司' } },
    user: '高志远',
    draft: [
      'serviceOrder < ',
      {
        ...emptyDraft(),
        plan: {
          serviceType: '安全教育培训',
          serviceTypeCode: '3001',
          establishOrgTime: today,
          establishOrgEndTime: today,
          servicePlace: '调度室',
          serviceText: '查看采掘工作面',
          experts: [{ id: 'u7', name: '魏东林' }],
          mines: [mine],
        },
      },
      '调度室',
    ],
    call: '/addSaveServicePlan',
    list: async () => (await zovOrderApi.getOrderList(ALL)).data?.records,
    edited: '/zarov/orderList/detail',
  },
  'a hidden danger': { ...danger('漏顶'), edited: 'changes' },
  'two hidden dangers': { ...danger('支架漏液', '漏风'), edited: '/zarov/MineDiagnose/index' },
  'a work order': {
    form: ReportForm,
    props: { kind: 'question' },
    user: '周建国',
    draft: [
      'feedback < question',
      {
        content: '风速传感器离线',
        phone: '13800000001',
        system: { id: 'p1', name: '石鸮' },
        type: { dict_code: 'bug' },
        files: [],
      },
      '风速传感器离线',
    ],
    call: '/questions/insert',
    list: async () => (await feedbackApi.getPublicData(kinds.question.paths.page(), ALL)).data.records,
    edited: '/platform/workorderDetail',
  },
  'a leader’s sign-in': {
    form: DutySignIn,
    user: '陈永福',
    edition: 'mine',
    draft: [`duty sign-in < ${today}`, { hasDownWell: 'true', wellRoute: '副井', remark: '' }, '副井'],
    call: '/addMineCheckIn',
    list: async () => (await signInApi.getMySign()).data.data,
    edited: 'another',
  },
  'an inspector’s sign-in': {
    form: SignInForm,
    user: '何志强',
    draft: [
      `sign-in < ${today}`,
      { remark: '', hasDownWell: 'true', wellRoute: '副井', mines: [{ code: mine.id }], photo: [] },
      '副井',
    ],
    call: '/addSlenClockIn',
    list: async () => (await slencClockInApi.getMySign()).data.data,
    edited: 'another',
  },
}

/** Opens the form, in which its user finds what he wrote, and sends it. */
async function send({ form, props, draft: [, , text] }: Row, edited = '') {
  // Passing through the main page makes the next step a real navigation on the second sending too,
  // and a path left by the first one can't satisfy the later check of the route.
  await router.push('/platform/main')
  await router.push('/platform/share?locationName=石湾村')
  // With the teleport stubbed, parts that would move elsewhere in the document stay inside the
  // screen, where `findAll` can reach them.
  const screen = mount(form, {
    props: props as never,
    global: { plugins: [router], stubs: { teleport: true } },
    attachTo: document.body,
  })
  await flushPromises()
  // Proves that the form has taken up the draft: one field must hold exactly the row's text.
  // Without this check, an empty form could be sent unnoticed.
  const written = screen.findAll<HTMLInputElement>('input, textarea').find(({ element }) => element.value === text)
  expect(written).toBeDefined()
  if (edited) await written?.setValue(edited)
  // The last button on the screen is taken as the one that sends, so a button added below it would
  // break this step.
  await screen.findAll('.vx-button').pop()?.trigger('click')
  await vi.waitFor(() => expect(screen.find('.van-button--loading').exists()).toBe(false))
  return screen
}

// Every row runs twice: sent again unchanged, and sent again with its text replaced by the row's
// name and '改', as in 'a work order改'. That text occurs in no draft, so it can be told apart in
// the list.
it.each(
  Object.entries(rows).flatMap(([name, row]) => [
    { name, edited: '', row },
    { name, edited: `${name}改`, row },
  ]),
)('stores $name once where answer and session were lost; edited since: "$edited"', async ({ row, edited }) => {
  runAs(row.edition ?? 'center')
  await signInForTest(row.user)
  const [record, written] = row.draft
  storeDraft({ id: 1, writer: currentSession()?.userId ?? '', record, stored: '', text: JSON.stringify(written) })
  const before = (await row.list())?.length ?? 0
  // With 4 records before and a row that makes one, `after` is 5. The second sending must leave it
  // at 5, unless the edited content is another record, which gives 6.
  const after = before + (row.makes ?? 1)

  loseAnswer(services, row.call)
  const form = await send(row)
  // The service has stored the record although the form never heard of it. This is the state that
  // the second sending has to cope with.
  expect(await row.list()).toHaveLength(after)
  // The session ends while the first form is still open. The same user then signs in again and
  // gets a new form, so nothing kept only inside the first one can prevent the duplicate.
  await useAuthorization().logout(true)
  form.unmount()
  await signInForTest(row.user)
  const again = await send(row, edited)
  const stored = await row.list()
  // Only an edited sending has an outcome to check; for an unchanged one, the lines below come
  // down to the same count as before.
  const outcome = edited && row.edited
  expect(stored).toHaveLength(outcome === 'another' ? after + 1 : after)
  if (outcome === 'changes') expect(JSON.stringify(stored)).toContain(edited)
  if (outcome.startsWith('/')) expect(router.currentRoute.value.path).toBe(outcome)
  again.unmount()
  await useAuthorization().signOut()
})

// The first sending happens at 23:58 and the second at 00:03 of the next day, in the same open
// form. The second has to ask the service something, yet must not send the sign-in request again.
it.each(['a leader’s sign-in', 'an inspector’s sign-in'])(
  'stores %s once that was sent before midnight',
  async (name) => {
    const row = rows[name] as Row
    runAs(row.edition ?? 'center')
    await signInForTest(row.user)
    // No fake timers are switched on, so this changes only the date; real timers go on running,
    // and `waitFor` needs them.
    vi.setSystemTime(`${today}T23:58:00`)
    const [record, written] = row.draft
    storeDraft({ id: 1, writer: currentSession()?.userId ?? '', record, stored: '', text: JSON.stringify(written) })
    loseAnswer(services, row.call)
    const form = await send(row)
    vi.setSystemTime(Date.now() + 5 * 60_000)
    // The spy is set after the first sending, so it sees only what the second click requests.
    const requests = vi.spyOn(services.app, 'fetch')
    await form.get('.vx-button').trigger('click')
    await vi.waitFor(() => expect(form.find('.van-button--loading').exists()).toBe(false))
    expect(requests).toHaveBeenCalled()
    expect(requests.mock.calls.filter(([{ url }]) => url.includes(row.call))).toEqual([])
    expect(toast.fail).toHaveBeenCalledTimes(2)
    form.unmount()
    // The real date has to return before the sign-out and the next case, which would otherwise run
    // on the following day.
    vi.useRealTimers()
    await useAuthorization().signOut()
  },
)
