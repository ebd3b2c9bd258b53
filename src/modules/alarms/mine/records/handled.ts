import { useAuthorization } from '@/modules/account/store'
import type { AlarmRecord } from '@/modules/alarms/shared/records'

export const isHandled = ({ handStatusCode }: AlarmRecord) => String(handStatusCode) === '2'

/** Whether the user himself has handled it. The services only tell the name of whoever did. */
export const isHandledByUser = (alarm: AlarmRecord) =>
  isHandled(alarm) && alarm.alarmHandleUserName === useAuthorization().userInfo.userDTO?.realname
