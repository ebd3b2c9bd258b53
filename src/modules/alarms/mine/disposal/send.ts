import { shallowRef } from 'vue'
import { tell } from '@/common/dialog'
import { isUnanswered, saying } from '@/common/failure'
import type { Answer } from '@/common/request/service'
import { succeeded } from '@/common/request/unwrap'
import { backOr } from '@/common/router/backOr'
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
import { UNHEARD } from './unsent'

const HOME = '/alarmCenter/mine'

interface Way {
  call: (words: AlarmDisposal, alarms: AlarmRecord[]) => Answer<DisposalAnswer>
  done: string
  /** For how many milliseconds that stands before the screen goes. */
  pause: number
  /** Where the service gives no reason of its own, and where it gives a code that nobody knows. */
  refused: string
  unknown: string
  leave?: () => Promise<unknown>
}

/** Disposes of some alarms with one word, each of them once, and leads on from the form of that word. */
export function useDisposal(
  listed: AlarmRecord[],
  { once, untilStored }: Pick<ReturnType<typeof useUnsaved>, 'once' | 'untilStored'>,
  { call, done, pause, refused, unknown, leave = () => backOr(HOME) }: Way,
) {
  const center = useMineAlarmCenter()
  /** Those that nobody has dealt with meanwhile, as far as this form knows. */
  const alarms = shallowRef(listed)
  const readAgain = () => Promise.all(alarms.value.map(readAlarm))

  /** With one that is dealt with, the services refuse all others too: the user hears of it, and confirms what is left. */
  function leaveOut(gone: AlarmRecord[], refusal: unknown = new Error('报警已被处理')) {
    if (!gone.length) return
    const ids = gone.map(({ id }) => id)
    center.disposed(ids)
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

  /** Answers with what the services have to say, or with an alarm whose earlier disposal stands: nothing changes that. */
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
    center.disposed(alarms.value.map(({ id }) => id))
    return { notice, earlier }
  }

  /**
   * A notice of the services takes the place of the form. Photos may take longer than taps are blocked: who has left the
   * form meanwhile stays where he is, but reads the notice all the same.
   */
  async function dispose(written: AlarmDisposal | Promise<AlarmDisposal>) {
    const here = router.currentRoute.value
    const isHere = () => router.currentRoute.value === here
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
