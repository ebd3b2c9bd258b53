import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import * as dialog from '@/common/dialog'
import { router } from '@/common/router/router'
import { currentSession } from '@/common/session'
import { allDrafts, storeDraft } from '@/common/storage/drafts'
import { toast } from '@/common/toast'
import { keepUnsent } from '@/components/form/outbox'
import { FileUtil } from '@/platform/fileUtil'
import { keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import { slencUploadApi } from './api'
import LeaveForm from './office/leave/LeaveForm.vue'
import { slencPersonnelApi } from './office/personnel/api'
import PersonnelEditor from './office/personnel/PersonnelEditor.vue'
import { slencReexamineApi } from './recordApi'
import ReviewOpinion from './review/ReviewOpinion.vue'
import Inquiry from './specialPush/Inquiry.vue'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
  await signInForTest('林晓梅')
  for (const order of orders) await acceptAll(order)
})
enableAutoUnmount(afterEach)
beforeEach(() => {
  vi.spyOn(FileUtil, 'download').mockResolvedValue({} as never)
})

interface Form {
  screen: Component
  address: string
  /** The name under which its draft is kept. */
  record: string
  /** What is typed before the first try. */
  written: object
  /** What is changed before the second. */
  edited: object
  /** The call that stores it. */
  call: string
  /** The screen that shows what was stored first, if that can't be changed. */
  earlier?: string
  told?: string
}

/** Each form is tested with two records, so that no test finds what another has stored. */
const orders = ['511', '505']

/** An opinion can be written only once all dangers are accepted. */
async function acceptAll(order: string) {
  const { data } = (await slencReexamineApi.addSlenReexamineInfo(order)).data
  for (const danger of [...(data.acceptAccidentList ?? []), ...(data.pendingAccidentList ?? [])])
    await slencReexamineApi.personSubmit({ accidentId: danger.id, refuse: 'false' })
}

const someone = {
  uuid: '',
  expertName: '尹秋实',
  sex: '1',
  postState: '1',
  cityAll: '0,530000',
  insureOrgId: '539100',
  expertEdu: '1',
  expertType: '1',
  expertTitle: '1',
  expertIdCard: '11010519491231002X',
  certificateNumber: '1',
  wechatPhoneNum: '1',
  maxPost: '1',
  works: [],
  photo: [],
  titlePhotos: [],
}

const person = (place: number): Form => ({
  screen: PersonnelEditor,
  address: '/slenc/personnelFiles/add',
  record: 'person < ',
  written: { ...someone, expertPhone: `1360000000${place}` },
  edited: { expertPhone: '13600000009', maxPost: '科长' },
  call: 'addExpert',
})

const forms: Record<string, (place: number) => Form> = {
  opinion: (place) => ({
    screen: ReviewOpinion,
    address: `/slenc/fieldReview/proposal?type=1&id=${orders[place]}`,
    record: `opinion < ${orders[place]}`,
    written: { text: '已按期整改', officers: ['1', '2'].map((userId) => ({ userId, realname: userId })) },
    edited: { text: '尚未整改' },
    call: 'submitSlenReexamineInfo',
    earlier: '/slenc/fieldReview/proposal?id=',
    told: '复查意见书已按修改前的内容生成',
  }),
  inquiry: (place) => ({
    screen: Inquiry,
    address: '/slenc/specialPush/add',
    record: 'inquiry < ',
    written: {
      // Long before the reports that the mine has been asked for already.
      reportDate: ['2015-12-30', '2016-12-30'][place],
      planMineList: [{ code: '53910101', name: '青石县宏远煤业有限公司宏远煤矿' }],
      kinds: ['1', '4'],
    },
    edited: { planMineList: [{ code: '53910102', name: '青石县金河矿业有限公司金河煤矿' }] },
    call: 'slenSpecialPush',
    earlier: '/slenc/specialPush/index',
    told: '询问已按修改前的内容推送',
  }),
  'leave application': (place) => ({
    screen: LeaveForm,
    address: `/slenc/attence/applicationDetail?type=${place + 1}`,
    record: `leave < ${place + 1}`,
    written: { startTime: '2027-12-30 08:00:00', endTime: '2027-12-30 18:00:00', cause: '家中有事' },
    edited: { cause: '就医' },
    call: 'addSlenLeave',
    earlier: '/slenc/approve/detail?id=',
    told: '申请已按修改前的内容提交',
  }),
  'personnel file': person,
}

/** Leaves a text in the form's draft, over what is there already. */
function write({ record }: Form, written: object) {
  const writer = currentSession()?.userId ?? ''
  const draft = allDrafts().find((other) => other.record === record) ?? {
    id: 1,
    writer,
    record,
    stored: '',
    text: '{}',
  }
  storeDraft({ ...draft, text: JSON.stringify({ ...JSON.parse(draft.text), ...written }) })
}

/** Opens the form, in which its draft comes back, and sends it. */
async function send({ screen, address }: Form) {
  await router.push(address)
  const form = mount(screen, { global: { plugins: [router], stubs: { teleport: true } } })
  const buttons = () => form.findAll('.vx-button')
  await expect.poll(buttons).not.toHaveLength(0)
  await buttons().pop()?.trigger('click')
  return form
}

/** The services store what the form sends first, but their answer gets lost. Returns what they are sent. */
async function loseFirstAnswer(form: Form) {
  const sent: string[] = []
  const usual = services.app.fetch
  vi.spyOn(services.app, 'fetch').mockImplementation(async (request, ...rest) => {
    const answer = await usual(request, ...rest)
    if (request.method !== 'POST' || !new URL(request.url).pathname.endsWith(form.call)) return answer
    sent.push(request.url)
    return sent.length === 1 ? new Response(null, { status: 504 }) : answer
  })
  const fail = vi.spyOn(toast, 'fail').mockReturnValue()
  write(form, form.written)
  const opened = await send(form)
  // Both the request and the form say so.
  await expect.poll(() => fail.mock.calls).toHaveLength(2)
  opened.unmount()
  return sent
}
const address = () => router.currentRoute.value.fullPath

it.each(Object.entries(forms))('%s: stored once, though its answer got lost and its form was left', async (_, form) => {
  const first = form(0)
  const sent = await loseFirstAnswer(first)
  await send(first)
  await expect.poll(address).not.toBe(first.address)
  expect(sent).toHaveLength(1)
  expect(allDrafts()).toEqual([])
})

it.each(Object.entries(forms).filter(([, form]) => form(1).earlier))(
  '%s: whoever edits it after a lost answer is led to what stands already',
  async (_, form) => {
    const second = form(1)
    const sent = await loseFirstAnswer(second)
    write(second, second.edited)
    await send(second)
    await expect.poll(address).toContain(second.earlier)
    expect(toast.fail).toHaveBeenLastCalledWith(new Error(second.told))
    expect(sent).toHaveLength(1)
    // No draft is left that the next record could be mistaken for.
    await expect.poll(allDrafts).toEqual([])
  },
)

it('an application whose photo was stored only with it does not count as edited', async () => {
  const application = (forms['leave application'] as (typeof forms)[string])(2)
  application.written = { ...application.written, files: [keepUnsent(new File(['photo'], '病假条.png'))] }
  // The form's own try, as soon as it opens.
  vi.spyOn(slencUploadApi, 'batchUpload').mockRejectedValueOnce(new Error('offline'))
  const sent = await loseFirstAnswer(application)
  await send(application)
  await expect.poll(address).not.toBe(application.address)
  expect(address()).not.toContain(application.earlier)
  expect(sent).toHaveLength(1)
})

it('corrects the personnel file that a lost answer has left, and tells what of it stays', async () => {
  const tell = vi.spyOn(dialog, 'tell').mockResolvedValue(true)
  const file = person(1)
  const sent = await loseFirstAnswer(file)
  write(file, file.edited)
  await send(file)
  await expect.poll(address).not.toBe(file.address)
  expect(sent).toHaveLength(1)
  expect(tell).toHaveBeenCalledWith(expect.stringContaining('13600000001'))
  const { data: answer } = await slencPersonnelApi.detail({ phone: '13600000001' })
  expect(answer.data).toMatchObject({ maxPost: '科长' })
})
