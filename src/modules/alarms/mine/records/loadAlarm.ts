import { dataOf } from '@/common/request/unwrap'
import type { AlarmRecord } from '@/modules/alarms/shared/records'
import { mineAlarmCenterApi } from '../api'
import { tellOfLostAnswer } from '../disposal/unsent'
import { useMineAlarmCenter } from '../store'

/** The whole record of an alarm as it is now. It keeps the id that the alarm has in its list. */
export const readAlarm = async ({ id, alarmStartTime }: Pick<AlarmRecord, 'id' | 'alarmStartTime'>) => ({
  ...(await dataOf(mineAlarmCenterApi.getAlarmRecordInfo(id, alarmStartTime), '处理失败')),
  id,
})

/** The whole record of the alarm that was tapped. */
export async function loadAlarm() {
  const alarm = await readAlarm(useMineAlarmCenter().alermDetail ?? { id: '', alarmStartTime: '' })
  tellOfLostAnswer(alarm)
  return alarm
}
