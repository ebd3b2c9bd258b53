import { saying } from '@/common/failure'
import { succeeded, unwrap } from '@/common/request/unwrap'
import { authApi, smsApi, whyNotSent } from '../api'
import type { SessionFields } from './sessionFields'

/** "00" sent, "01" the code sent earlier still holds, "02" no such account, "03" asked for too often. */
type ResetCodeResult = '00' | '01' | '02' | '03'

const RESET_REFUSALS: [said: string, result: ResetCodeResult][] = [
  ['未失效', '01'],
  ['不存在', '02'],
  ['次数', '03'],
]
const RESET_WAIT = 60

/** A new password for whoever has forgotten his, by a code that is sent to his phone. */
export function passwordReset(store: SessionFields) {
  let countdown: ReturnType<typeof setInterval> | undefined
  function countDown() {
    clearInterval(countdown)
    store.SET_RESET_PWD_COUNTDOWN(RESET_WAIT)
    countdown = setInterval(() => {
      store.SET_RESET_PWD_COUNTDOWN(store.resetPwdCountdown - 1)
      if (store.resetPwdCountdown <= 0) clearInterval(countdown)
    }, 1000)
  }

  return {
    /** Rejects when no code can have been sent. */
    async sendMsgCodeForResetPwd(mobile: string): Promise<ResetCodeResult> {
      const failed = '验证码发送失败'
      const { data: answer } = await smsApi.sendSmsCode(mobile, 'resetpwd').catch(saying(failed))
      const isAnswered = succeeded(answer)
      if (isAnswered && answer.data === true) {
        countDown()
        return '00'
      }
      const reason = whyNotSent(answer) || failed
      const refusal = RESET_REFUSALS.find(([said]) => isAnswered && reason.includes(said))
      if (refusal) return refusal[1]
      throw new Error(reason)
    },

    changePassword: ({ mobile, code, password }: { mobile: string; code: string; password: string }) =>
      unwrap(authApi.resetPwd(mobile, code, password)),
  }
}
