import { useAuthorization } from '@/modules/account/store'
import type { AlarmRecord } from '@/modules/alarms/shared/records'

export const isHandled = ({ handStatusCode }: AlarmRecord) => String(handStatusCode) === '2'

/** By the user himself. The services tell him by his name alone. */
export const isHandledByUser = (alarm: AlarmRecord) =>
  isHandled(alarm) && alarm.alarmHandleUserName === useAuthorization().userInfo.userDTO?.realname
