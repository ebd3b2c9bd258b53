import { dataOf } from '@/common/request/unwrap'
import { useAuthorization } from '@/modules/account/store'
import { PhonePlugin } from '@/platform/phonePlugin'
import { dial } from '@/platform/shell'
import { mineAlarmCenterApi } from '../api'

const NOT_SELF = '不能和自己通话'
const NOT_OPEN = '抱歉，您暂未开通此功能'

const isOwn = (account: string | undefined) =>
  Boolean(account) && String(account) === String(useAuthorization().accountInfo.username)

/** Calls over the network. The number is the one to which the other person's account is bound. */
async function callAccount(phone: string, kind: 'audio' | 'video') {
  const callee = await dataOf(mineAlarmCenterApi.getEcInfo(phone), NOT_OPEN, { ownText: true })
  if (isOwn(callee.ECAccount)) throw new Error(NOT_SELF)
  if (!callee.ECBindno) throw new Error(NOT_OPEN)
  await PhonePlugin.call(`+${callee.ECBindno}`, kind)
}

/** Each way rejects with the reason when no call comes about. */
export const waysToCall: { name: string; call: (phone: string) => Promise<void> }[] = [
  { name: '视频通话', call: (phone) => callAccount(phone, 'video') },
  { name: '语音通话', call: (phone) => callAccount(phone, 'audio') },
  {
    name: '普通电话',
    async call(phone) {
      if (isOwn(phone)) throw new Error(NOT_SELF)
      dial(phone)
    },
  },
]
