/*
 * Runs the approval screens against the test services and checks what they show and what they
 * send. `open` mounts a screen with its id in the route, while `press` and `type` work on the
 * whole document, so they reach a dialog wherever it is attached. `answer` sets the reply for a
 * path and records the requests, which `sentTo` reads back; it has to be called before the step
 * that sends the request. The cases cover the form of a decision, records already decided, lost
 * answers, leaving halfway and required fields.
 */
import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import AcceptanceApproval from './AcceptanceApproval.vue'
import DesignApproval from './DesignApproval.vue'
import TaskPlanApproval from './TaskPlanApproval.vue'

let services: Services

beforeAll(async () => {
  services = await startForTest()
  keepScreens()
  await signInForTest('王大勇')
})
beforeEach(() => {
  // A new body, so that `press` and `type` find no dialog of an earlier test.
  document.body.innerHTML = '<div id="app"></div>'
  vi.spyOn(toast, 'success').mockReturnValue()
  // Vitest runs a function returned from beforeEach after the test, so spies set within the test
  // end there as well.
  return () => vi.restoreAllMocks()
})

const screens = {
  design: [DesignApproval, { kind: 'design' }],
  designChange: [DesignApproval, { kind: 'designChange' }],
  measure: [DesignApproval, { kind: 'measure' }],
  plan: [TaskPlanApproval, { kind: 'plan' }],
  acceptance: [AcceptanceApproval, {}],
} as const

async function open(kind: keyof typeof screens, id = '1') {
  // The props name at most the kind, so the id travels in the route's query.
  await router.push({ path: '/ts/drillMessage', query: { id } })
  const [screen, props] = screens[kind]
  const opened = mount(screen as never, {
    props: props as never,
    global: { plugins: [router] },
    attachTo: document.body,
  })
  const text = () => opened.text()
  const bar = () => opened.findAll('.vx-button-group.fixed button').map((button) => button.text())
  return { opened, text, bar }
}

const buttons = () => [...document.querySelectorAll<HTMLElement>('button')]
async function press(text: string) {
  // The last match is taken, so a button further down the document wins over one with the same
  // text above it. Without a match nothing is clicked and nothing fails.
  buttons()
    .filter((button) => button.textContent?.trim() === text)
    .pop()
    ?.click()
  await flushPromises()
}
async function type(label: string, text: string) {
  const field = document.querySelector<HTMLInputElement>(`.van-dialog [placeholder="${label}"]`)
  if (!field) throw new Error(`no ${label}`)
  field.value = text
  // Setting the value by script fires no event, so the screen would not learn of the text without
  // this one.
  field.dispatchEvent(new Event('input'))
  await flushPromises()
}

/** What reached the services under a path. */
async function sentTo(spy: ReturnType<typeof answer>, path: string) {
  // Takes the first request whose address contains the path; later ones are ignored.
  const [request] = spy.mock.calls.map(([asked]) => asked as Request).filter(({ url }) => url.includes(path))
  if (!request) return undefined
  const { searchParams } = new URL(request.url)
  // A GET has its decision in the query, other methods have it in a JSON body. A body can be read
  // only once, so a clone is read and the recorded request stays usable.
  return {
    method: request.method,
    ...(request.method === 'GET' ? Object.fromEntries(searchParams) : await request.clone().json()),
  }
}

// A refusal carries a status and an approval does not. The changed design is refused by GET, and a
// measure opened with the id 1 is sent as 1SGCS.
it.each([
  ['designChange', '拒绝', 'refuse', { method: 'GET', id: '1', reason: '孔深不足', password: 'x', status: 'Refuse' }],
  ['measure', '拒绝', 'refuse', { method: 'POST', id: '1SGCS', reason: '孔深不足', password: 'x', status: 'Refuse' }],
  ['plan', '同意', 'approved', { method: 'POST', id: '1', reason: '孔深不足', password: 'x' }],
] as const)('sends the decision on a %s as its service wants it', async (kind, choice, path, body) => {
  const spy = answer(services, `/${path}`, { code: 0, data: null })
  const { opened, bar, text } = await open(kind)
  // Polled, because the record may still be loading after the mount.
  await expect.poll(bar).toEqual(['拒绝', '同意'])
  await press(choice)
  await type('审批意见', '孔深不足')
  await type('审批密码', 'x')
  await press('确认')
  await expect.poll(text).toContain('已审批')
  expect(bar()).toEqual([])
  await expect(sentTo(spy, `/${path}`)).resolves.toEqual(body)
  opened.unmount()
})

// An `agreed` of 1 counts like true, and a record without any facts is shown as decided too.
it.each([{ workName: '3301运输顺槽', agreed: 1 }, {}])('asks nobody to decide on %j', async (data) => {
  answer(services, '/tunnelDesign/', { code: 0, data })
  const { opened, bar, text } = await open('design')
  await expect.poll(text).toContain('已审批')
  expect(bar()).toEqual([])
  opened.unmount()
})

it('takes a design that is gone after a lost answer for a decided one', async () => {
  const { opened, bar, text } = await open('design')
  await expect.poll(bar).toEqual(['拒绝', '同意'])
  // The decision gets a 504 in its body and other requests find no record, as if the decision had
  // gone through and only its answer was lost.
  vi.spyOn(services.app, 'fetch').mockImplementation(({ method }) =>
    Response.json(method === 'POST' ? { code: 504 } : { code: 0, data: null }),
  )
  await press('同意')
  await type('审批密码', 'x')
  await press('确认')
  await expect.poll(text).toContain('已审批')
  expect(bar()).toEqual([])
  opened.unmount()
})

it('sends no second decision as long as nobody knows whether the first one arrived', async () => {
  const { opened, bar, text } = await open('design')
  await expect.poll(bar).toEqual(['拒绝', '同意'])
  // Every address contains a slash, so this replies to all requests, and the record can't be read
  // again either.
  const unreachable = answer(services, '/', { code: 504 })
  async function refuse() {
    // A new spy for each refusal starts the count at 0, so the poll waits for the failure of this
    // refusal and not of the one before.
    const isAnswered = vi.spyOn(toast, 'fail').mockReturnValue()
    await press('拒绝')
    await type('审批密码', 'x')
    await press('确认')
    await expect.poll(() => isAnswered.mock.calls.length).toBeGreaterThan(0)
    isAnswered.mockRestore()
  }
  await refuse()
  await refuse()
  // Two refusals but one POST: the second is held back while the record can't be read. The buttons
  // stay, so the user can try again.
  expect(unreachable.mock.calls.filter(([{ method }]) => method === 'POST')).toHaveLength(1)
  expect(bar()).toEqual(['拒绝', '同意'])

  unreachable.mockRestore()
  // Now the record can be read and is already decided, so the third refusal shows that and sends
  // no POST.
  const decided = answer(services, '/', { code: 0, data: { agreed: true } })
  await refuse()
  await expect.poll(text).toContain('已审批')
  expect(decided.mock.calls.filter(([{ method }]) => method === 'POST')).toEqual([])
  opened.unmount()
})

it('decides nothing for whoever leaves with all of it typed', async () => {
  const spy = answer(services, '/approved', { code: 0, data: null })
  const { opened, bar } = await open('plan')
  await expect.poll(bar).toEqual(['拒绝', '同意'])
  await press('同意')
  await type('审批密码', 'x')
  // What the browser fires when the user goes back, here with the filled dialog still open.
  window.dispatchEvent(new PopStateEvent('popstate'))
  await flushPromises()
  await expect(sentTo(spy, '/approved')).resolves.toBeUndefined()
  opened.unmount()
})

it.each([
  ['closes the dialog', () => document.dispatchEvent(new Event('backbutton'))],
  ['leaves', (opened: VueWrapper) => opened.unmount()],
])('decides nothing for whoever %s before it is known if he needs a password', async (_, goBack) => {
  // With this request refused, it is still unknown at the time of confirming whether a password is
  // needed.
  const refusing = answer(services, '/userConfig/pass/', { code: 1 })
  const { opened, bar } = await open('plan')
  await expect.poll(bar).toEqual(['拒绝', '同意'])
  await press('同意')
  refusing.mockRestore()
  const spy = answer(services, '/userConfig/pass/', { code: 0, data: false })
  // Not awaited yet: `press` clicks at once and only then waits, so `goBack` runs before the
  // answer has been dealt with.
  const pressed = press('确认')
  goBack(opened)
  await pressed
  // Makes sure that the password question was asked again; otherwise the absence of a decision
  // below would prove nothing.
  await expect.poll(() => sentTo(spy, '/userConfig/pass/')).toBeDefined()
  await flushPromises()
  await expect(sentTo(spy, '/approved')).resolves.toBeUndefined()
  opened.unmount()
})

// A plan refused with neither remark nor password asks for the form, but one that lacks just the
// password asks for that. An acceptance without its password asks for the form, and where none is
// needed it can be refused with nothing typed.
it.each([
  ['plan', true, '同意', ['意见', ''], '请填写审批密码'],
  ['plan', 1, '同意', ['意见', ''], '请填写审批密码'],
  ['plan', true, '拒绝', ['', ''], '请填写审批表单'],
  ['plan', true, '拒绝', ['', 'x'], ''],
  ['plan', false, '拒绝', ['', ''], '请填写审批表单'],
  ['plan', false, '同意', ['', ''], ''],
  ['acceptance', true, '拒绝', ['意见', ''], '请填写审批表单'],
  ['acceptance', false, '拒绝', ['', ''], ''],
] as const)('of a %s with a password: %s, %s with %j needs: %s', async (kind, hasPassword, choice, typed, told) => {
  const hint = vi.spyOn(toast, 'hint').mockReturnValue()
  answer(services, '/userConfig/pass/', { code: 0, data: hasPassword })
  const { opened, bar } = await open(kind, kind === 'acceptance' ? '1001' : '1')
  await expect.poll(bar).toEqual(['拒绝', '同意'])
  await press(choice)
  await type('审批意见', typed[0])
  // Skipped where no password is needed, as `type` throws when it finds no field.
  if (hasPassword) await type('审批密码', typed[1])
  await press('确认')
  // No hint at all counts as an empty text, which is how the table writes that nothing is missing.
  expect(hint.mock.lastCall?.[0] ?? '').toBe(told)
  opened.unmount()
})
