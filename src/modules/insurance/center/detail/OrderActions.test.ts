/*
 * Ends a running order through its button and dialog while the order's opinion fails, once in the
 * making and once in the storing, and checks that the retry completes the opinion without ending
 * the order again. The calls to the service are spied on, so each attempt gets exactly the answers
 * set here.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import * as dialog from '@/common/dialog'
import { signInForTest, startForTest } from '@/testing'
import { zovOrderApi } from '../api'
import { useZarov } from '../store'
import OrderActions from './OrderActions.vue'

beforeAll(() => startForTest('center'))

const answered = (data: unknown) => ({ data }) as never
const RUNNING = { code: 1, servicePlan: { uuid: 'dd-1', serviceCode: '3004001', serviceState: '正在服务' } }

it.each([
  ['could not be made', { code: 1 }, { code: 0 }],
  ['could not be stored', { code: 0, data: { fileName: '意见书' } }, { code: 1 }],
])('tells of an order that ended while its opinion %s, and tries again', async (_, made, stored) => {
  await signInForTest('魏东林')
  await useZarov().getZovUserInfo()
  const end = vi.spyOn(zovOrderApi, 'StartEndService').mockResolvedValue(answered({ code: 0 }))
  const make = vi.spyOn(zovOrderApi, 'getExpertDoc').mockResolvedValue(answered(made))
  const store = vi.spyOn(zovOrderApi, 'saveDoc').mockResolvedValue(answered(stored))
  // Agreeing to the question also mends both calls, so the first attempt fails and the second gets
  // through. A second question would mean that the retry had failed as well.
  const ask = vi.spyOn(dialog, 'ask').mockImplementation(async () => {
    make.mockResolvedValue(answered({ code: 0, data: { fileName: '意见书' } }))
    store.mockResolvedValue(answered(''))
    return true
  })

  const actions = mount(OrderActions, { props: { detail: RUNNING }, global: { stubs: { teleport: true } } })
  await actions.findAll('.vx-button')[1]?.trigger('click')
  await flushPromises()
  // The button alone sends nothing; the work begins with the dialog's confirmation.
  expect(store).not.toHaveBeenCalled()
  await actions.get('.van-dialog__confirm').trigger('click')
  await flushPromises()
  expect(ask).toHaveBeenCalledTimes(1)
  expect(store).toHaveBeenLastCalledWith('dd-1', { fileName: '意见书' })
  expect(end.mock.calls).toEqual([[1, 'dd-1']])
  // Until the order has come as it is now, nothing can be done with it.
  expect(actions.emitted('changed')).toHaveLength(1)
  expect(actions.find('.vx-button').exists()).toBe(false)
})
