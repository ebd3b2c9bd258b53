import type { Answer } from '@/common/request/service'
import { listOf, unwrap } from '@/common/request/unwrap'

interface Calls<Record> {
  /** Those of the user, today. */
  getMySign: (quietly?: boolean) => Answer<unknown[] | null>
  add: (record: Record) => Answer<unknown>
}

const FAILED = '签到失败'

/**
 * Sends the sign-in of a form. Where the answer is lost, nobody knows whether the service has stored it: before the same
 * one goes out again, the number of today's sign-ins tells.
 */
export function signInSender<Record>(calls: Calls<Record>) {
  let before: number | undefined
  let inDoubt = ''
  const countToday = async (quietly = false) => (await listOf(calls.getMySign(quietly), FAILED)).length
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

  return async (signIn: Record) => {
    const record = JSON.stringify(signIn)
    if (inDoubt && (await isStored(record))) return
    inDoubt = record
    const answer = calls.add(signIn)
    answer.then(
      () => {
        inDoubt = ''
      },
      () => {},
    )
    await unwrap(answer, FAILED)
  }
}
