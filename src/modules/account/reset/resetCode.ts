import { ref } from 'vue'
import { useAuthorization } from '../store'

/** Sends a code to reset the password with. After a refusal the user can't go on until he types something else. */
export function useResetCode() {
  const refused = ref(false)

  async function send(phone: string) {
    const result = await useAuthorization()
      .sendMsgCodeForResetPwd(phone)
      .catch((error) => {
        refused.value = true
        throw error
      })
    if (result === '02' || result === '03') throw new Error('验证码发送失败')
    return result
  }
  return { refused, send }
}
