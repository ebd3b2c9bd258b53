/*
 * Mounts the approval bar with given entries and mocked services and works it through the page as
 * a user would. The tests pin down who may decide, which opinion and password are accepted, and
 * how a decision without an answer is settled. barOf mounts the bar, press and type act on the
 * document, and told reads the latest failure message. They share localStorage, the document body
 * and the toast, so beforeEach prepares these before a bar is mounted.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { connect } from '@/common/session'
import { toast } from '@/common/toast'
import { tanshuiApi } from '../api'
import ApprovalBar from './ApprovalBar.vue'
import {
  type Approval,
  acceptanceApproval,
  designApproval,
  designChangeApproval,
  tunnellingApproval,
} from './approvals'
import { getByteLength } from './opinion'

/**
 * The status of a service sits inside the data, so answer(null, 500) resolves too; a request that
 * got no answer is played by a rejection instead.
 */
const answer = (data: unknown, statusCode = 200, message = '') =>
  Promise.resolve({ data: { statusCode, message, data } })
const entry = (userId: unknown, approvedStatus: string, approvalOrder = 1) =>
  ({ userId, approvedStatus, approvalOrder }) as never
let fail: ReturnType<typeof vi.spyOn>

beforeEach(() => {
  localStorage.setItem('KEY_USERID', '7')
  document.body.innerHTML = '<div id="app"></div>'
  fail = vi.spyOn(toast, 'fail').mockReturnValue()
})

const told = () => (fail.mock.lastCall?.[0] as Error | undefined)?.message

/**
 * The given array is handed out itself, not a copy, so a test that splices it changes what the bar
 * finds when it next reads the flow.
 */
async function barOf(approval: Approval, status = 'Approving', entries = [entry(7, 'Approving')]) {
  const bar = mount(ApprovalBar, {
    attachTo: document.body,
    props: { record: { id: 1, status }, approval: { ...approval, entries: async () => entries } },
  })
  await flushPromises()
  return bar
}
/**
 * Takes the last match in the document. If no button has the text, nothing is clicked and nothing
 * fails here, so only a later expectation can notice.
 */
const press = async (text: string) => {
  const buttons = [...document.querySelectorAll<HTMLElement>('.approval-sheet button, .vx-button-group.fixed button')]
  buttons
    .filter((button) => button.textContent?.trim() === text)
    .pop()
    ?.click()
  await flushPromises()
}
async function type(css: string, text: string) {
  const field = document.querySelector<HTMLInputElement>(`.approval-sheet ${css}`)
  if (!field) throw new Error(`no ${css}`)
  field.value = text
  field.dispatchEvent(new Event('input'))
  await flushPromises()
}

// Both statuses must be open. A design in Revoke fails on openRecords although the user's entry is
// Approving. A design change has no openRecords, so Approved doesn't matter there, but an entry in
// AlterDesign isn't among its openEntries.
it.each([
  ['acceptance', acceptanceApproval, 'Approving', 'Approving', true],
  ['acceptance', acceptanceApproval, 'Approved', 'Approving', false],
  ['acceptance', acceptanceApproval, 'Approving', 'Approved', false],
  ['design', designApproval, 'AlterDesign', 'AlterDesign', true],
  ['design', designApproval, 'Revoke', 'Approving', false],
  ['design change', designChangeApproval, 'Approved', 'Approving', true],
  ['design change', designChangeApproval, 'Approving', 'AlterDesign', false],
] as const)('a user decides on a %s', async (_, approval, status, own, may) => {
  // User 8 is waiting in each row, which must not let user 7 decide. The id is text here because
  // entries are matched through String.
  const bar = await barOf(approval, status, [entry(8, 'Approving'), entry('7', own)])
  expect(bar.findAll('.fixed button')).toHaveLength(may ? 2 : 0)
  bar.unmount()
})

it('asks who the user is where nobody has yet, and again after a failure', async () => {
  localStorage.removeItem('KEY_USERID')
  const ask = vi.spyOn(tanshuiApi, 'getUserInfo').mockReturnValue(answer(null, 500, '系统维护中') as never)
  const bar = await barOf(tunnellingApproval)
  expect(bar.text()).toBe('未能确认您是否可以审批，点击重试')
  ask.mockReturnValue(answer({ userDTO: { id: 7 } }) as never)
  await bar.get('button').trigger('click')
  await flushPromises()
  expect(bar.text()).toBe('拒绝同意')
  bar.unmount()
})

it('keeps what was typed until the service has taken the decision', async () => {
  vi.spyOn(tanshuiApi, 'getUserConfigPass').mockReturnValue(answer(true) as never)
  const send = vi.fn(() => answer(null, 500, '密码错误'))
  const bar = await barOf({ ...acceptanceApproval, send: { agree: vi.fn(), refuse: send as never } })

  await press('拒绝')
  await press('不通过')
  expect(told()).toBe('请填写审批密码')
  await type('input', 'x')
  await press('不通过')
  expect(told()).toBe('请填写审批说明')
  // 50 characters count 100, which reaches LIMIT; the 49 sent below count 98.
  await type('textarea', '水'.repeat(50))
  await press('不通过')
  expect(told()).toBe('请输入50个以内的汉字')
  expect(send).not.toHaveBeenCalled()

  await type('textarea', '水'.repeat(49))
  await press('不通过')
  expect(send).toHaveBeenCalledExactlyOnceWith({ id: 1, reason: '水'.repeat(49), password: 'x' })
  expect([told(), bar.emitted('decided')]).toEqual(['密码错误', undefined])

  // Nothing is typed again, so the opinion and the password must still be in the sheet for this
  // press to be accepted.
  send.mockImplementation(() => answer(null))
  await press('不通过')
  expect(bar.emitted('decided')).toHaveLength(1)
  // The record still says Approving and the entries are unchanged, so the buttons must go because
  // of the decision itself.
  expect(bar.findAll('.fixed button')).toHaveLength(0)
  bar.unmount()
})

// After the timeout the user's steps are read again. None left, or step 2 in place of 1, means
// that the decision arrived, and decided is emitted; step 1 still waiting means that it didn't.
it.each([
  ['arrived all the same', [], '接口请求超时，请查看审批记录', 1],
  ['led to his next step', [entry(7, 'Approving', 2)], '接口请求超时，请查看审批记录', 1],
  ['has to be sent again', [entry(7, 'Approving')], '接口请求超时', undefined],
])('finds out that a decision without an answer %s', async (_, left, message, times) => {
  vi.spyOn(tanshuiApi, 'getUserConfigPass').mockReturnValue(answer(false) as never)
  const entries = [entry(7, 'Approving')]
  const agree = async () => {
    entries.splice(0, 1, ...left)
    throw new Error('接口请求超时')
  }
  const bar = await barOf({ ...acceptanceApproval, send: { agree, refuse: vi.fn() } }, 'Approving', entries)
  await press('同意')
  await press('通过')
  expect([told(), bar.emitted('decided')?.length]).toEqual([message, times])
  bar.unmount()
})

it('sends no second decision as long as nobody knows whether the first one arrived', async () => {
  vi.spyOn(tanshuiApi, 'getUserConfigPass').mockReturnValue(answer(false) as never)
  const fails = (text: string) => vi.fn().mockRejectedValue(new Error(text))
  const send = { agree: fails('接口请求超时'), refuse: vi.fn() }
  const bar = await barOf({ ...acceptanceApproval, send })
  // The bar has mounted with entries it could read; from here on reading them fails, so the fate
  // of the decision stays unknown.
  await bar.setProps({ approval: { ...acceptanceApproval, send, entries: fails('网络连接失败') } })
  await press('同意')
  await press('通过')
  await press('通过')
  expect([told(), bar.emitted('decided')]).toEqual(['网络连接失败', undefined])

  // An empty flow settles it: this press reports the decision as taken without calling agree
  // again.
  await bar.setProps({ approval: { ...acceptanceApproval, send, entries: async () => [] } })
  await press('通过')
  expect([told(), bar.emitted('decided')?.length]).toEqual(['接口请求超时，请查看审批记录', 1])
  expect(send.agree).toHaveBeenCalledOnce()
  bar.unmount()
})

it('brings back the opinion of whoever was asked twice, and interrupted at the second step', async () => {
  vi.spyOn(toast, 'hint').mockReturnValue()
  vi.spyOn(toast, 'success').mockReturnValue()
  vi.spyOn(tanshuiApi, 'getUserConfigPass').mockReturnValue(answer(false) as never)
  const session = { userId: '7' }
  connect({ session: session as never })
  const entries = [entry(7, 'Approving', 1)]
  const agree = async () => {
    entries.splice(0, 1, entry(7, 'Approving', 2))
    return answer(null)
  }
  const approval = { ...acceptanceApproval, send: { agree: agree as never, refuse: vi.fn() } }
  const bar = await barOf(approval, 'Approving', entries)
  await press('同意')
  await press('通过')
  // A new record object makes the bar read the steps again, and step 2 is the user's too.
  await bar.setProps({ record: { id: 1, status: 'Approving' } })
  await flushPromises()
  await press('同意')
  await type('textarea', '请补充钻孔记录')
  // connect was given this same object, so clearing the id ends the session while an opinion is
  // still open.
  session.userId = ''
  bar.unmount()

  session.userId = '7'
  const again = await barOf(approval, 'Approving', entries)
  await press('同意')
  expect(document.querySelector<HTMLTextAreaElement>('.approval-sheet textarea')?.value).toBe('请补充钻孔记录')
  again.unmount()
  connect({ session: undefined })
})

it('asks again about the password before it sends a decision without one', async () => {
  vi.spyOn(tanshuiApi, 'getUserConfigPass')
    .mockRejectedValueOnce(new Error('接口请求超时'))
    .mockReturnValue(answer(true) as never)
  const send = { agree: vi.fn(), refuse: vi.fn() }
  const bar = await barOf({ ...acceptanceApproval, send })
  await press('同意')
  await press('通过')
  expect([told(), send.agree.mock.calls]).toEqual(['请填写审批密码', []])
  bar.unmount()
})

it('asks for an opinion where agreeing needs one too', async () => {
  vi.spyOn(tanshuiApi, 'getUserConfigPass').mockReturnValue(answer(false) as never)
  const bar = await barOf(tunnellingApproval)
  await press('同意')
  await press('通过')
  expect(told()).toBe('请填写审批说明')
  bar.unmount()
})

// Lengths go by UTF-16 unit: é is 0xE9 and counts 1, while the emoji is two units above 0xff and
// counts 4.
it.each([
  ['abc', 3],
  ['é', 1],
  ['水，', 4],
  ['😀', 4],
])('counts %s as %i', (text, length) => expect(getByteLength(text)).toBe(length))
