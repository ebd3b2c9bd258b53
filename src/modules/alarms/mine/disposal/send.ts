import type { Answer } from '@/common/request/service'
import { succeeded } from '@/common/request/unwrap'
import { router } from '@/common/router/router'
import { tellDone } from '@/components/tellDone'
import type { DisposalAnswer } from '../api'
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
 * services takes the place of the form.
 */
export async function sendDisposal(
  request: Answer<DisposalAnswer>,
  ids: string[],
  { done, pause, refused, unknown }: Texts,
  leave: () => unknown = router.back,
) {
  const { data: body } = await request.catch((cause) => {
    throw new Error('处理失败', { cause })
  })
  if (!succeeded(body)) throw new Error(String(body?.code) === '1' ? body.msg || refused : unknown)
  useMineAlarmCenter().disposed(...ids)
  await tellDone(done, pause)
  const notice = body.data
  if (String(notice?.returnValueType ?? 0) === '0') leave()
  else router.replace({ path: '/platform/SystemTip', query: { param: JSON.stringify(notice) } })
}
