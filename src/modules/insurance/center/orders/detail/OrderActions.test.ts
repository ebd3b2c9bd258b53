/*
 * Mounts the buttons of an order over mocked calls, so each case decides what the service answers,
 * and checks what follows a tap. The first test goes through ending an order whose opinion fails
 * at one of its steps, from the first tap to the second attempt. The second puts a draft in the
 * storage before mounting and checks which buttons it brings and whether the editor opens.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import * as dialog from '@/common/dialog'
import { currentSession } from '@/common/session'
import { storeDraft } from '@/common/storage/drafts'
import { signInForTest, startForTest } from '@/testing'
import { zovOrderApi } from '../../api'
import { useZarov } from '../../store'
import OrderActions from './OrderActions.vue'

beforeAll(() => startForTest('center'))

const answered = (data: unknown) => ({ data }) as never
/**
 * The type 3004 at the start of the code makes the order special, which `questionsOf` needs before
 * it answers "opinion" for the end.
 */
const RUNNING = { code: 1, servicePlan: { uuid: 'dd-1', serviceCode: '3004001', serviceState: '正在服务' } }

// `made` is the first answer to drawing up, `stored` the first to storing. With `made` failing,
// `storeOpinion` gives up before `saveDoc`; in the second case it gets there and is refused.
it.each([
  ['could not be made', { code: 1 }, { code: 0 }, false],
  ['could not be stored', { code: 0, data: { fileName: '意见书' } }, { code: 1 }, false],
  ['and the answer got lost', { code: 1 }, { code: 0 }, true],
])('tells of an order that ended while its opinion %s, and tries again', async (_, made, stored, isLost) => {
  await signInForTest('魏东林')
  // `questionsOf` compares the user's first place with the province of the settings, so the user
  // has to be loaded before the tap.
  await useZarov().getZovUserInfo()
  const end = vi.spyOn(zovOrderApi, 'StartEndService').mockResolvedValue(answered({ code: 0 }))
  if (isLost) end.mockRejectedValue(new Error('网络连接失败'))
  // With the answer to the end lost, the state in the order loaded afterwards is what tells that
  // it has ended.
  const ended = { servicePlan: { ...RUNNING.servicePlan, serviceState: '服务完成' } }
  vi.spyOn(zovOrderApi, 'getOrderDetail').mockResolvedValue(answered({ code: 0, data: ended }))
  const make = vi.spyOn(zovOrderApi, 'getExpertDoc').mockResolvedValue(answered(made))
  const store = vi.spyOn(zovOrderApi, 'saveDoc').mockResolvedValue(answered(stored))
  // Both calls start to work while the user is being asked, so the attempt after his yes succeeds.
  // The empty text counts as stored, since `storeOpinion` takes an empty answer for a
  // confirmation.
  const ask = vi.spyOn(dialog, 'ask').mockImplementation(async () => {
    make.mockResolvedValue(answered({ code: 0, data: { fileName: '意见书' } }))
    store.mockResolvedValue(answered(''))
    return true
  })

  const actions = mount(OrderActions, { props: { detail: RUNNING }, global: { stubs: { teleport: true } } })
  await actions.findAll('.vx-button')[1]?.trigger('click')
  await flushPromises()
  // Before he confirms, the opinion may be drawn up but not yet stored, as he can still turn back.
  expect(store).not.toHaveBeenCalled()
  // Whoever is about to end the order sees that it would lack its opinion.
  expect(actions.text().includes('意见书生成失败')).toBe(made.code === 1)
  await actions.get('.van-dialog__confirm').trigger('click')
  await flushPromises()
  expect(ask).toHaveBeenCalledTimes(1)
  expect(store).toHaveBeenLastCalledWith('dd-1', { fileName: '意见书' })
  // Trying again concerns the opinion alone: a single call ends the order, even where its answer
  // was lost.
  expect(end.mock.calls).toEqual([[1, 'dd-1']])
  // Until the order has come as it is now, nothing can be done with it.
  expect(actions.emitted('changed')).toHaveLength(1)
  expect(actions.find('.vx-button').exists()).toBe(false)
})

it.each([
  ['an expert', '正在服务', ['上传服务内容和照片', '结束服务'], true],
  ['an expert', '服务完成', ['查看未保存的服务内容'], true],
  ['another', '正在服务', ['上传服务内容和照片', '结束服务'], false],
  ['another', '服务完成', [], false],
])('what %s wrote of an order in state "%s" is not forgotten', async (writer, serviceState, offered, isShown) => {
  await signInForTest('魏东林')
  const own = currentSession()?.userId ?? ''
  // The record joins the kind `DRAFT` and the uuid of the order. A draft under another writer's id
  // must bring neither a button nor the editor.
  storeDraft({ id: 1, writer: writer === 'another' ? writer : own, record: 'service dd-1', stored: '', text: '{}' })
  vi.spyOn(dialog, 'tell').mockResolvedValue(true)
  const detail = { ...RUNNING, editPlanPhotoCode: 1, servicePlan: { ...RUNNING.servicePlan, serviceState } }
  const stubs = { teleport: true, UploadServiceContent: { template: '<i class="editor" />' } }
  const actions = mount(OrderActions, { props: { detail }, global: { stubs } })
  const buttons = actions.findAll('.vx-button')
  expect(buttons.map((button) => button.text())).toEqual(offered)
  // Before a service ends, it has to be saved.
  await buttons.pop()?.trigger('click')
  await flushPromises()
  expect(actions.find('.editor').exists()).toBe(isShown)
})
