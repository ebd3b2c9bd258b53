/*
 * Plays through what the chat screen does when the answer to a sent message is lost and when the
 * conversation can't be read. The tests mount the real screen at a route whose query names the
 * conversation, then send through its form or through the uploader's `afterRead`. What counts is
 * how often a message reaches the services and how many messages the screen shows in the end.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { Uploader } from 'vant'
import { expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { LoggedOut } from '@/common/session'
import { toast } from '@/common/toast'
import { answer, keepScreens, loseAnswer, signInForTest, startForTest } from '@/testing'
import { acceptedList, feedbackApi } from '../api'
import VxService from './VxService.vue'

const services = await startForTest('mine')
keepScreens()

const photo = new File(['x'], 'image.jpg', { type: 'image/jpeg' })
/**
 * Has the same name and type as `photo` but one byte more, so a comparison by name or type alone
 * would take the two for one file.
 */
const other = new File(['xy'], 'image.jpg', { type: 'image/jpeg' })

it.each([
  ['/insertQuestionMag', '请尽快处理', ['请尽快处理', '请尽快处理'], 1],
  ['/insertQuestionMag', '请尽快处理', ['请尽快处理', '谢谢'], 2],
  ['/questionMsg/insertFiles', photo, [photo, photo], 1],
  ['/questionMsg/insertFiles', photo, [photo, other], 2],
])('%s loses an answer: after %o, %o are stored as %i more', async (call, earlier, sent, more) => {
  const fail = vi.spyOn(toast, 'fail').mockReturnValue()
  await signInForTest()
  await router.push('/platform/vxService?id=101&type=que')
  const screen = mount(VxService, { global: { plugins: [router] }, attachTo: document.body })
  // Asks the services again at each call, so the count is of what is stored and not of what the
  // screen shows.
  const stored = () => acceptedList(feedbackApi.getChatRecord('101'))
  async function say(message: string | File) {
    if (typeof message === 'string') {
      await screen.get('input[aria-label="消息"]').setValue(message)
      await screen.get('form').trigger('submit')
    } else screen.getComponent(Uploader).props('afterRead')?.({ file: message } as never, { name: '', index: 0 })
    // Waits until the send has ended, well or badly. Otherwise the next message would be sent
    // while this one is still on its way.
    await vi.waitFor(() => expect(screen.find('.van-button--loading, .progress').exists()).toBe(false))
    await flushPromises()
  }

  // Said once before, which must not be taken for the next time.
  await say(earlier)
  // Counted after the first message, so only the two that follow make the difference. The same
  // text twice adds 1, because the second is the retry of the one whose answer was lost; 请尽快处理 and
  // then 谢谢 add 2.
  const before = (await stored()).length
  loseAnswer(services, call)
  for (const message of sent) await say(message)
  expect(fail).toHaveBeenCalled()
  expect(await stored()).toHaveLength(before + more)
  expect(screen.findAll('article')).toHaveLength(before + more)
  screen.unmount()
})

it.each([
  ['refused', '102', 200, { code: 1, msg: '没有会话' }],
  ['lost', '103', 503, {}],
])(
  'where reading the conversation is %s, a message goes out, and again only after a look',
  async (_, id, status, body) => {
    vi.spyOn(toast, 'fail').mockReturnValue()
    await signInForTest()
    await router.push(`/platform/vxService?id=${id}&type=que`)
    const reading = answer(services, '/selectFeedBackById', body, status)
    const screen = mount(VxService, { global: { plugins: [router] }, attachTo: document.body })
    await flushPromises()
    // Only the first call is rejected; later ones go through to the services.
    const add = vi.spyOn(feedbackApi, 'addChatInfo').mockRejectedValueOnce(new LoggedOut())
    const send = async () => {
      await screen.get('input[aria-label="消息"]').setValue('请尽快处理')
      await screen.get('form').trigger('submit')
      await flushPromises()
    }
    await send()
    // The first send has failed without a known outcome and the conversation still can't be read,
    // so this one must not reach `addChatInfo`: the count stays at 1.
    await send()
    expect(add).toHaveBeenCalledTimes(1)
    reading.mockRestore()
    await send()
    expect(add).toHaveBeenCalledTimes(2)
    expect(screen.findAll('.own')).toHaveLength(1)
    screen.unmount()
  },
)
