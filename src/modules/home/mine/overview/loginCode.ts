/*
 * Takes the user through scan, check, question and grant in turn; a step that does not succeed
 * ends the flow before the next one.
 */
import { ask } from '@/common/dialog'
import { succeeded } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { QrCodeUtil, readLoginCode } from '@/platform/qrCode'
import { mineHomeQrApi } from '../api'

const EXPIRED = '二维码超时或过期'

/** Signs the user in on another device. He scans the code that it shows. */
export async function confirmLoginByCode() {
  // A rejected scan ends without a message, whereas a scanned text that holds no login id gets
  // one.
  const text = await QrCodeUtil.scan().catch(() => undefined)
  if (text === undefined) return
  const id = readLoginCode(text)
  if (!id) {
    toast.fail(`${EXPIRED}！`)
    return
  }
  const valid = await mineHomeQrApi.getCodeCompleted(id)
  if (!succeeded(valid.data)) toast.fail(valid.data.msg || EXPIRED)
  else if (valid.data.data !== true) toast.fail(`${EXPIRED}！`)
  else if (await ask({ message: '确认授权登录？' })) await grantLogin(id)
}

async function grantLogin(id: string) {
  const { data: answer } = await mineHomeQrApi.getConfirmState(id)
  // The service's own text is shown only if its envelope reports a failure.
  if (succeeded(answer) && answer.data === true) toast.success('授权成功')
  else toast.fail((!succeeded(answer) && answer.msg) || EXPIRED)
}
