import { dataOf } from '@/common/request/unwrap'
import { mineAlarmCenterApi } from '../api'
import { useMineAlarmCenter } from '../store'

/** The whole record of the alarm that was tapped. */
export function loadAlarm() {
  const { id = '', alarmStartTime = '' } = useMineAlarmCenter().alermDetail ?? {}
  return dataOf(mineAlarmCenterApi.getAlarmRecordInfo(id, alarmStartTime), '处理失败')
}
