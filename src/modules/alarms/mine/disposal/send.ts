import { saying } from '@/common/failure'
import type { Answer } from '@/common/request/service'
import { succeeded } from '@/common/request/unwrap'
import { backOr } from '@/common/router/backOr'
import { router } from '@/common/router/router'
import { tellDone } from '@/components/tellDone'
import type { AlarmDisposal, DisposalAnswer } from '../api'
import { useMineAlarmCenter } from '../store'

interface Texts {
  done: string
  /** For how many milliseconds that stands before the screen goes. */
  pause: number
  /** Where the service gives no reason of its own, and where it gives a code that nobody knows. */
  refused: string
  unknown: string
}

/**
 * Sends a disposal of some alarms and leads on from its form, once the user has read that it is stored. A notice of the
 * services takes the place of the form. Photos may take longer than taps are blocked: who has left the form meanwhile
 * stays where he is, but reads the notice all the same.
 */
export async function sendDisposal(
  send: (disposal: AlarmDisposal) => Answer<DisposalAnswer>,
  disposal: AlarmDisposal | Promise<AlarmDisposal>,
  ids: string[],
  { done, pause, refused, unknown }: Texts,
  leave: () => Promise<unknown> = () => backOr('/alarmCenter/mine'),
) {
  const here = router.currentRoute.value
  const { data: body } = await send(await disposal).catch(saying('处理失败'))
  if (!succeeded(body)) throw new Error(String(body?.code) === '1' ? body.msg || refused : unknown)
  useMineAlarmCenter().disposed(...ids)
  await tellDone(done, pause)
  const isHere = router.currentRoute.value === here
  const notice = body.data
  if (String(notice?.returnValueType ?? 0) !== '0') {
    await router.push({ path: '/platform/SystemTip', query: { param: JSON.stringify(notice) }, replace: isHere })
  } else if (isHere) await leave()
}
