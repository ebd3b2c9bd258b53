import { listOf, unwrap } from '@/common/request/unwrap'
import { type MineCheckIn, signInApi } from './api'

const FAILED = '签到失败'

/**
 * Sends the sign-in of a form. Where the answer is lost, nobody knows whether the service has stored it: before the same
 * one goes out again, the number of today's sign-ins tells.
 */
export function signInSender() {
  let before: number | undefined
  let inDoubt = ''
  const countToday = async (quietly = false) => (await listOf(signInApi.getMySign(quietly), FAILED)).length
  countToday(true).then(
    (count) => {
      before ??= count
    },
    () => {},
  )

  async function isStored(record: string) {
    const count = await countToday()
    const hasGrown = before !== undefined && count > before
    before = count
    return hasGrown && record === inDoubt
  }

  return async (signIn: MineCheckIn) => {
    const record = JSON.stringify(signIn)
    if (inDoubt && (await isStored(record))) return
    inDoubt = record
    const answer = signInApi.add(signIn)
    answer.then(
      () => {
        inDoubt = ''
      },
      () => {},
    )
    await unwrap(answer, FAILED)
  }
}
