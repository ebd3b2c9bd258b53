import { shallowRef } from 'vue'
import { tell } from '@/common/dialog'
import { isUnanswered, saying } from '@/common/failure'
import type { Answer } from '@/common/request/service'
import { succeeded } from '@/common/request/unwrap'
import { backOr, stillHere } from '@/common/router/backOr'
import { router } from '@/common/router/router'
import { isLoggedOut } from '@/common/session'
import { toast } from '@/common/toast'
import type { useUnsaved } from '@/components/form/unsaved'
import { tellDone } from '@/components/tellDone'
import type { AlarmRecord } from '@/modules/alarms/shared/records'
import type { AlarmDisposal, DisposalAnswer } from '../api'
import { isHandled, isHandledByUser } from '../records/handled'
import { readAlarm } from '../records/loadAlarm'
import { screenOf } from '../records/openAlarm'
import { useMineAlarmCenter } from '../store'
import { HOME } from './openHome'
import { UNHEARD } from './unsent'

interface Way {
  call: (words: AlarmDisposal, alarms: AlarmRecord[]) => Answer<DisposalAnswer>
  done: string
  /** For how many milliseconds `done` is shown before the screen goes. */
  pause: number
  /** What is told when the service refuses without a reason. */
  refused: string
  /** What is told when the service answers with a code that the app doesn't know. */
  unknown: string
  leave?: () => Promise<unknown>
}

/** Disposes of the alarms of a form, each of them once, and then leads on from the form. */
export function useDisposal(
  listed: AlarmRecord[],
  { once, untilStored }: Pick<ReturnType<typeof useUnsaved>, 'once' | 'untilStored'>,
  { call, done, pause, refused, unknown, leave = () => backOr(HOME) }: Way,
) {
  const center = useMineAlarmCenter()
  /** The alarms that still wait, as far as this form knows. Colleagues may have handled others. */
  const alarms = shallowRef(listed)
  const readAgain = () => Promise.all(alarms.value.map(readAlarm))

  /** The services refuse all alarms when one of them is handled. The user hears of that, and sends the others again. */
  function leaveOut(gone: AlarmRecord[], refusal: unknown = new Error('报警已被处理')) {
    if (!gone.length) return
    const ids = gone.map(({ id }) => id)
    center.untick(ids)
    const left = alarms.value.filter(({ id }) => !ids.includes(id))
    if (!left.length) throw refusal
    alarms.value = left
    throw new Error(`其中${ids.length}条已被处理，请提交其余${left.length}条`)
  }

  async function send(words: AlarmDisposal, waiting: AlarmRecord[]) {
    try {
      const { data: body } = await call(words, waiting).catch(saying('处理失败'))
      if (succeeded(body)) return body.data
      throw new Error(String(body?.code) === '1' ? body.msg || refused : unknown)
    } catch (error) {
      const isRefused = !isUnanswered(error) && !isLoggedOut(error)
      if (isRefused) leaveOut((await readAgain().catch(() => [])).filter(isHandled), error)
      throw error
    }
  }

  /**
   * Answers with the notice of the services. Where an earlier version of the disposal has been stored, it can't be changed
   * any more: then `earlier` is one of its alarms.
   */
  async function store(written: AlarmDisposal | Promise<AlarmDisposal>) {
    const words = await written
    let now = alarms.value
    let notice: DisposalAnswer = { returnValueType: 1, content: UNHEARD }
    let earlier: AlarmRecord | undefined
    const waiting = () => now.filter((alarm) => !isHandled(alarm))
    await once<string>({
      hasOwnKey: true,
      async look() {
        now = await readAgain()
        leaveOut(now.filter((alarm) => isHandled(alarm) && !isHandledByUser(alarm)))
        return waiting().length ? [] : now.map(({ id }) => id)
      },
      async send(stored) {
        if (stored) earlier = now[0]
        else notice = await send(words, waiting())
        return stored
      },
    })
    center.untick(alarms.value.map(({ id }) => id))
    return { notice, earlier }
  }

  /**
   * A notice of the services takes the place of the form. Taps are blocked for a while only, and photos may take longer: who
   * has left the form meanwhile stays where he is, but still gets to read the notice.
   */
  async function dispose(written: AlarmDisposal | Promise<AlarmDisposal>) {
    const isHere = stillHere()
    const { notice, earlier } = await untilStored(store(written))
    if (earlier) {
      await tell(`您此前提交的处置已经生效，修改后的内容没有提交。${UNHEARD}`)
      if (!isHere()) return
      center.SET_ALERM_DETAIL(earlier)
      await router.replace(screenOf(earlier) ?? HOME)
      return
    }
    if (isHere()) await tellDone(done, pause)
    else toast.success(done)
    if (String(notice?.returnValueType ?? 0) !== '0') {
      await router.push({ path: '/platform/SystemTip', query: { param: JSON.stringify(notice) }, replace: isHere() })
    } else if (isHere()) await leave()
  }

  return { alarms, dispose }
}
