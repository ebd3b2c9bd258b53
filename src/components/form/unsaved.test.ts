/*
 * Checks what becomes of text that was typed into a form but not stored: who finds it again, in
 * which form, and what ends it. `open` mounts a bare component around `useUnsaved`, `interrupt`
 * ends the session under it and signs the same writer in again, and `shown` reads what a newly
 * opened form starts with. Drafts can outlive their forms, so the order of signing out, closing
 * and opening decides the outcome. The last test checks that storing also makes a kept list load
 * afresh.
 */
import { mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import * as dialog from '@/common/dialog'
import { router } from '@/common/router/router'
import { LoggedOut } from '@/common/session'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { answer, signInForTest, startForTest } from '@/testing'
import { useKeptList } from '../lists/keptState'
import type { UploadedFile } from './fields'
import { keepUnsent } from './outbox'
import { useUnsaved } from './unsaved'

const services = await startForTest('mine')
const authorization = useAuthorization()
beforeEach(async () => {
  vi.spyOn(toast, 'hint').mockReturnValue()
  await signInForTest('陈永福')
  // Vitest runs the returned function after each test. Signing out drops the writer's drafts, so
  // none reaches the next test.
  return () => authorization.signOut()
})

interface Report {
  id?: string
  remark: string
  photos?: UploadedFile[]
}
const STORED: Report = { id: '7', remark: '正常' }

/** Opens the form of a report as the service has it; a text is typed there at once. */
function open(report = STORED, typed = '', { kind = 'report', from = '' } = {}) {
  const written = ref({ ...report })
  let unsaved = {} as ReturnType<typeof useUnsaved>
  const form = mount({
    setup() {
      unsaved = useUnsaved(written, kind, report, from)
      return () => written.value.remark
    },
  })
  // The event has to come before the change: `followChanges` compares the count of touches at the
  // moment of the change.
  const type = (text: string) => {
    window.dispatchEvent(new Event('input'))
    written.value.remark = text
  }
  if (typed) type(typed)
  return { written, type, ...unsaved, close: () => form.unmount() }
}

/** What a form shows that opens now. */
function shown(...form: Parameters<typeof open>) {
  const { written, close } = open(...form)
  const { remark } = written.value
  close()
  return remark
}

/** The session ends under an open form, and its writer signs in again. */
async function interrupt({ close }: ReturnType<typeof open>) {
  // Logging out comes before closing. Closed first, the form would count as left by its writer,
  // and its draft would go.
  await authorization.logout(true)
  close()
  await signInForTest('陈永福')
}

it('waits for its writer alone, whoever else signs in or fails to', async () => {
  const { close } = open(STORED, '瓦斯超限')
  await authorization.logout(true)
  close()
  // A failed sign-in, a successful one and the sign-out of somebody else all have to leave the
  // draft alone.
  const refused = answer(services, '/oauth/token', { code: 1 })
  await expect(signInForTest('吴国强')).rejects.toThrow()
  refused.mockRestore()
  await signInForTest('吴国强')
  expect(shown()).toBe('正常')
  await authorization.signOut()

  await signInForTest('陈永福')
  expect(shown()).toBe('瓦斯超限')
})

it('goes with the session that its writer ends himself', async () => {
  await interrupt(open(STORED, '瓦斯超限'))
  await authorization.signOut()
  await signInForTest('陈永福')
  expect(shown()).toBe('正常')
})

// Each row gives the arguments of the form that is interrupted, those of the one opened next, and
// the text expected there. A stored record is named `report 7`, a new one made from scheme 7
// `report < 7`, so the same id doesn't mix them up.
it.each<[string, Parameters<typeof open>, Parameters<typeof open>, string]>([
  ['the same record', [STORED], [STORED], '瓦斯超限'],
  ['another record', [STORED], [{ ...STORED, id: '8' }], '正常'],
  ['another kind of record', [STORED], [STORED, '', { kind: 'plan' }], '正常'],
  [
    'a new one of the same scheme',
    [{ remark: '' }, '', { from: '7' }],
    [{ remark: '今天' }, '', { from: '7' }],
    '瓦斯超限',
  ],
  ['a new one of another scheme', [{ remark: '' }, '', { from: '7' }], [{ remark: '' }, '', { from: '8' }], ''],
  ['a new one, written over a record with the id of its scheme', [STORED], [{ remark: '' }, '', { from: '7' }], ''],
])('in the form of %s stands what belongs there', async (_, [report, , about], next, found) => {
  await interrupt(open(report, '瓦斯超限', about))
  expect(shown(...next)).toBe(found)
})

it('is gone once the record is stored, or its writer leaves the form himself', async () => {
  const form = open(STORED, '瓦斯超限')
  await form.untilStored(Promise.resolve())
  await interrupt(form)
  expect(shown()).toBe('正常')

  const left = open(STORED, '瓦斯超限')
  document.dispatchEvent(new Event('pause'))
  // Closing in a running session is leaving, so the draft goes although `pause` came before.
  left.close()
  expect(shown()).toBe('正常')
})

it('stays while its writer looks at a screen further on', async () => {
  await router.push('/platform/main')
  const form = open(STORED, '瓦斯超限')
  await router.push('/platform/share')
  form.close()
  router.back()
  // `router.back()` returns before the navigation is done. The entry it comes back to has a
  // `forward` state, and for that no hint is shown.
  await vi.waitFor(() => expect(router.currentRoute.value.path).toBe('/platform/main'))
  expect(shown()).toBe('瓦斯超限')
  expect(toast.hint).not.toHaveBeenCalled()
})

it('is no draft before anybody has typed: the app fills in a form by itself', async () => {
  const form = open()
  // Somebody is impatient while a request blocks the screen.
  document.body.click()
  form.written.value.remark = '自动获取'
  await interrupt(form)
  expect(shown()).toBe('正常')
})

it.each([
  [true, '已复检'],
  [false, '瓦斯超限'],
])('asks which counts where the record has changed meanwhile: the stored one? %s', async (answer, counts) => {
  const ask = vi.spyOn(dialog, 'ask').mockResolvedValue(answer)
  await interrupt(open(STORED, '瓦斯超限'))
  const form = open({ ...STORED, remark: '已复检' })
  await nextTick()
  expect(form.written.value.remark).toBe(counts)
  expect(form.isRestored.value).toBe(!answer)

  await interrupt(form)
  expect(shown({ ...STORED, remark: '已复检' })).toBe(counts)
  // A draft that was dropped is not asked about again. One that was kept still differs from the
  // changed record, so the second opening asks once more.
  expect(ask).toHaveBeenCalledTimes(answer ? 1 : 2)
})

it('waits where it was refused after its writer had left, and never stands in the next new one', async () => {
  const form = open({ remark: '' }, '瓦斯超限')
  let refuse = () => {}
  // The draft stays in hand while its record is on the way, so no new form takes it. The refusal
  // frees it, and storing the second form ends only that form's own draft.
  const sending = form.untilStored(new Promise<void>((_, reject) => (refuse = reject)))
  form.close()
  const next = open({ remark: '' }, '风量不足')
  expect(next.written.value.remark).toBe('风量不足')
  refuse()
  await expect(sending).rejects.toBeUndefined()
  await next.untilStored(Promise.resolve())
  next.close()
  expect(shown({ remark: '' })).toBe('瓦斯超限')
})

it('takes a large record apart only once nobody types', () => {
  vi.useFakeTimers()
  const toJSON = vi.fn(() => '')
  const { type, close } = open({ ...STORED, photos: [Object.assign(keepUnsent(new File([], '')), { toJSON })] })
  // Opening has already turned the record into text; only what typing causes is to be counted.
  toJSON.mockClear()
  for (const text of ['瓦', '瓦斯', '瓦斯超', '瓦斯超限']) type(text)
  expect(toJSON).not.toHaveBeenCalled()
  // Each change has restarted the pause, so a single timer is left to run.
  vi.runAllTimers()
  expect(toJSON).toHaveBeenCalledTimes(1)
  close()
  vi.useRealTimers()
})

it('keeps the photos that still wait on this phone, and says which are gone', async () => {
  const tell = vi.spyOn(dialog, 'tell').mockResolvedValue(true)
  const waiting = keepUnsent(new File([], '风筒.png'))
  // A `blob:` path that isn't waiting here and equals the id means that the file is lost. The one
  // below with id 4 has the same kind of path, but was stored.
  const gone = { id: 'blob:1', fileName: '风门.png', path: 'blob:1' }
  const stored = { id: '3', fileName: '风机.png', path: '/files/3' }
  const storedWithoutAddress = { id: '4', fileName: '风门.png', path: 'blob:4' }
  const form = open({ ...STORED, photos: [] }, '风筒破损')
  form.written.value.photos = [stored, gone, storedWithoutAddress, waiting]
  await interrupt(form)
  expect(open({ ...STORED, photos: [] }).written.value.photos).toEqual([stored, storedWithoutAddress, waiting])
  expect(tell).toHaveBeenCalledWith(expect.stringContaining('有1个未上传的照片'))
})

it.each([
  [true, ''],
  [false, '瓦斯超限'],
])('after a lost answer, whoever comes back begins anew: %j', async (beginsAnew, shown) => {
  vi.spyOn(dialog, 'ask').mockResolvedValue(beginsAnew)
  // A pushed entry has no `forward` state. With one, the writer would count as coming back and
  // wouldn't be asked.
  await router.push('/platform/share')
  const lost = open({ remark: '' }, '瓦斯超限')
  await expect(lost.once({ look: async () => [], send: () => Promise.reject(new LoggedOut()) })).rejects.toThrow()
  lost.close()
  const next = open({ remark: '' })
  await vi.waitFor(() => expect(dialog.ask).toHaveBeenCalled())
  await nextTick()
  expect(next.written.value.remark).toBe(shown)
  await next.untilStored(Promise.resolve())
  next.close()
})

it('a list shows again what it showed, but loads afresh once a form has stored something', async () => {
  const { history } = router.options
  const openList = () => useKeptList<{ rows: string[] }>()
  history.push('/list')
  const entry = history.state
  async function returnAfter(visit: () => unknown) {
    openList().keep({ rows: ['正常'] })
    history.push('/detail')
    await visit()
    // Plays the way back by hand: the state of the list's entry, now with a screen further on.
    window.dispatchEvent(new PopStateEvent('popstate', { state: { ...entry, forward: '/detail' } }))
    return openList().kept
  }
  expect(await returnAfter(() => {})).toMatchObject({ rows: ['正常'] })
  const form = open(STORED, '瓦斯超限')
  expect(await returnAfter(() => form.untilStored(Promise.resolve()))).toBeUndefined()
  form.close()
})
