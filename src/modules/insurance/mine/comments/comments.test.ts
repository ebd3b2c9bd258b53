/*
 * Covers commenting on the experts of an order, from the pure check for gaps to the mounted
 * screen. The screen tests share one set of test services and one signed-in user, and the order
 * reaches the screen through openWith, not through the address.
 */
import { mount } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { openWith } from '@/modules/insurance/shared/handedOver'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import { commentsOn, problemOf } from './comments'
import OrderComments from './OrderComments.vue'

let services: Services

beforeAll(async () => {
  services = await startForTest()
  keepScreens()
  await signInForTest()
})

/**
 * The second expert has no thirdCode, which commentsOn must bear.
 */
const order = {
  uuid: 'dd-9',
  servicePlanThirds: [{ thirdCode: 1, thirdPartyOrg: '魏东林' }, { thirdPartyOrg: '何平' }],
}
const rated = { serviceAttitudeScore: 5, serviceQualityScore: 4, serviceContentScore: 3, serviceContent: '认真' }

// The first two columns are laid over the blank comments of the two experts. In the second row the
// first expert is complete, so the missing quality score of the other is named.
it.each([
  [{}, {}, '请对魏东林的服务态度进行评分'],
  [rated, { ...rated, serviceQualityScore: 0 }, '请对何平的服务质量进行评分'],
  [{ ...rated, serviceContent: '' }, {}, '请填写魏东林的服务感受'],
  [rated, rated, ''],
])('names the first gap, expert by expert', (one, other, missing) => {
  const comments = commentsOn(order, { mineId: 7 })
  expect(problemOf([{ ...comments[0], ...one } as never, { ...comments[1], ...other } as never])).toBe(missing)
})

it('says so where no order was handed over', async () => {
  await router.push('/zarov_mine/orderList/orderComments?again')
  expect(mount(OrderComments, { global: { plugins: [router] } }).text()).toContain('请从订单详情进入评论')
})

it('sends once, says why it was refused, and keeps what was written for another time', async () => {
  const fail = vi.spyOn(toast, 'fail').mockReturnValue()
  const spy = answer(services, '/addSerPlanComment', { code: 1, msg: '该订单已评论' })
  // With a single expert the screen has one textarea.
  await openWith('/zarov_mine/orderList/orderComments', {
    ...order,
    servicePlanThirds: order.servicePlanThirds.slice(0, 1),
  })
  const open = () => mount(OrderComments, { global: { plugins: [router] }, attachTo: document.body })
  const screen = open()
  // The fifth radio of a rating gives five stars.
  for (const stars of screen.findAll('.van-rate')) await stars.findAll('[role=radio]')[4]?.trigger('click')
  await screen.get('textarea').setValue('认真')
  const submit = screen.get('.vx-button-group button')
  await submit.trigger('click')
  // The refusal must have arrived before the second click, or that click would only test a request
  // still under way.
  await expect.poll(() => (fail.mock.lastCall?.[0] as Error)?.message).toBe('该订单已评论')
  await submit.trigger('click')
  // Calls are filtered by address, so that other requests seen by the spy do not count.
  expect(spy.mock.calls.filter(([request]) => (request as Request).url.includes('/addSerPlanComment'))).toHaveLength(1)
  expect(submit.attributes('disabled')).toBeDefined()
  screen.unmount()
  // A newly mounted screen shows the text, so it outlives the component that was unmounted.
  expect(open().get('textarea').element.value).toBe('认真')
})
