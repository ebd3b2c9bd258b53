/*
 * Checks that a writ survives lost answers, an ended session and changes on the service's side.
 * The first tests open the whole decision screen on a stored draft and repeat steps whose answers
 * got lost, then compare with what the service holds. The later ones mount the form alone to see
 * how typed text and the service's newer text are brought together, and the list of writs while
 * its dictionaries are missing. The service is started once, but each test signs in anew, since
 * some of them log out.
 */
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { routerKey } from 'vue-router'
import * as dialog from '@/common/dialog'
import { dataOf } from '@/common/request/unwrap'
import { router } from '@/common/router/router'
import { currentSession } from '@/common/session'
import { allDrafts, storeDraft } from '@/common/storage/drafts'
import { dbLocal } from '@/common/storage/moduleDb'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { FileUtil } from '@/platform/fileUtil'
import { answer, keepScreens, loseAnswer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import { centerInspection } from '../module'
import { slencDocumentApi, slencOnsiteApi, type Writ } from '../recordApi'
import Decision from './Decision.vue'
import WritForm from './WritForm.vue'
import WritQuery from './WritQuery.vue'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
})
beforeEach(() => signInForTest('何志强'))
enableAutoUnmount(afterEach)

const global = { plugins: [router], stubs: { teleport: true } }
/**
 * Gives the form the router that `useRouter` injects, without installing the router as a plugin.
 */
const provide = { [routerKey as symbol]: router }
const DECISION = 'textarea[placeholder*="255"]'
const [SAVE, GENERATE] = ['addSlenOnsiteHandlingDecision', 'submitSlenOnsite']

/** Opens the decision of a record as somebody has left it, in front of a service whose answers get lost. */
async function openDecision(record: string) {
  // The legal basis has to be among the changes, because a decision without one can't be
  // generated.
  const text = JSON.stringify({ changes: { legal: '1', decisions: '停止作业' } })
  // The draft is found by its writer and its record, so both must match what the screen looks for.
  storeDraft({ id: 1, writer: currentSession()?.userId ?? '', record: `writ 1 < ${record}`, stored: '', text })
  await router.push(`/slenc/fieldRecord/notification?type=1&id=${record}`)
  const screen = mount(Decision, { global })
  await expect.poll(() => screen.find(DECISION).exists()).toBe(true)
  const fail = vi.spyOn(toast, 'fail').mockReturnValue()
  const tap = (button: string) =>
    screen
      .findAll('.vx-button')
      .find((found) => found.text() === button)
      ?.trigger('click')
  return {
    screen,
    tap,
    async lose(call: string, button: string) {
      // Clears earlier messages, so that the two expected below belong to this call alone.
      fail.mockClear()
      loseAnswer(services, call)
      await tap(button)
      // Both the request and the form say so.
      await expect.poll(() => fail.mock.calls).toHaveLength(2)
    },
  }
}
const prepared = (id: string) => dataOf(slencOnsiteApi.getSlenHdById({ id, handType: 1 }))

it('makes one writ of a record, though the answers to saving and to generating it got lost', async () => {
  const download = vi.spyOn(FileUtil, 'download').mockResolvedValue({} as never)
  const { lose, tap } = await openDecision('507')
  await lose(SAVE, '保存')
  // The form never received the id of this first save. Reading it from the service here makes it
  // possible to prove that generating and downloading used the same writ.
  const saved = await prepared('507')
  await lose(GENERATE, '生成文书')
  await tap('生成文书')
  await expect.poll(allDrafts).toEqual([])
  await expect.poll(() => download.mock.lastCall?.[0]).toMatch(new RegExp(`id=${saved.id}$`))
  const { writVoList } = await dataOf(slencDocumentApi.detail('507'))
  expect(writVoList.filter(({ writType }) => writType === '1')).toMatchObject([{ id: saved.id }])
})

// The first attempt did generate the writ with 停止作业. The edit to 限期整改 comes too late, so the
// second attempt must open the stored writ and leave its text alone.
it('leads whoever edits a writ that is generated already to how it stands', async () => {
  const { screen, lose, tap } = await openDecision('501')
  await lose(GENERATE, '生成文书')
  await screen.get(DECISION).setValue('限期整改')
  await tap('生成文书')
  const { id, decisions } = await prepared('501')
  await expect.poll(() => router.currentRoute.value.query).toEqual({ id, type: '2' })
  expect(decisions).toBe('停止作业')
})

/**
 * This is the state the writer started from. The cases below change `hiddenAcindent` on the
 * service's side to make it differ.
 */
const opened: Writ = { handCode: '1号', hiddenAcindent: '风量不足', accidentList: [] }
function open(writ: Writ) {
  const props = { kind: '1', id: '7', opened: writ, reload: vi.fn(), editable: true, isNew: true } as const
  const form = mount(WritForm, { props, global: { ...global, plugins: [], provide }, attachTo: document.body })
  // Looks a text area up by the label at the start of its surrounding field.
  const field = (label: string) =>
    form.findAll('textarea').find(({ element }) => element.closest('.van-field')?.textContent?.startsWith(label))
  return { form, field, read: (label: string) => field(label)?.element.value }
}

// The columns are what the writer typed, what the service now says, his answer and the text that
// must appear. Where he typed nothing, the service's text wins unasked.
it.each<[string, string | undefined, found: string, takesFound: boolean, shown: string]>([
  ['has found more since', undefined, '风量不足；电缆失爆', false, '风量不足；电缆失爆'],
  ['says what it said', '局部通风机停转', '风量不足', true, '局部通风机停转'],
  ['has found more, which he takes', '局部通风机停转', '风量不足；电缆失爆', true, '风量不足；电缆失爆'],
  ['has found more, which he does not take', '局部通风机停转', '风量不足；电缆失爆', false, '局部通风机停转'],
])('brings back what was typed, where the service %s', async (_, typed, found, takesFound, shown) => {
  const ask = vi.spyOn(dialog, 'ask').mockResolvedValue(takesFound)
  const { form, field } = open(opened)
  await field('处理决定')?.setValue('停止作业')
  if (typed) await field('违法行为和事故隐患')?.setValue(typed)
  // The session ends before the form is unmounted, so the form closes without a signed-in user and
  // the text has to come back after the next sign-in.
  await useAuthorization().logout(true)
  form.unmount()

  await signInForTest('何志强')
  const { read } = open({ ...opened, handCode: '2号', hiddenAcindent: found })
  await flushPromises()
  // The number 2号 shows that a readonly field comes from the newly loaded writ and not from the
  // draft.
  expect([read('文书编号'), read('处理决定'), read('违法行为和事故隐患')]).toEqual(['2号', '停止作业', shown])
  // The question comes up only if both sides changed the text; in the second case the service
  // still says 风量不足, so nobody is asked.
  expect(ask).toHaveBeenCalledTimes(typed && found !== opened.hiddenAcindent ? 1 : 0)
})

it('lists writs whose kinds were lost twice, and names them as soon as those have come', async () => {
  // Empties the stored dictionaries, so the names of the kinds have to come from the service,
  // which refuses until `mockRestore`.
  dbLocal(centerInspection).dbSet('DICT', {})
  const refusal = answer(services, '/getAllDictData', { code: 1, msg: '繁忙' })
  const list = mount(WritQuery, { global })
  // The writs must be listed below the notice even though their kinds can't be named yet.
  await expect.poll(() => list.text()).toMatch(/加载字典失败，点击重试.*文书编号/)
  refusal.mockRestore()
  await list.get('.van-notice-bar').trigger('click')
  // The names must appear in the list already mounted, without opening it again.
  await expect.poll(() => list.get('article').text()).toMatch(/现场|责令|整改/)
  expect(list.find('.van-notice-bar').exists()).toBe(false)
})
