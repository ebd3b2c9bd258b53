import { useAuthorization } from '@/modules/account/store'
import type { AlarmRecord } from '@/modules/alarms/shared/records'
import { useMineAlarmCenter } from '../store'

/**
 * The services tell people and curves of the current mine alone. An alarm that was opened from a region's list makes its
 * own mine the current one. Where it doesn't name its mine, the current one may be another.
 */
export function isOfCurrentMine(alarm: AlarmRecord) {
  const { alermDetail: row, fromCenter } = useMineAlarmCenter()
  if (!fromCenter) return true
  const account = useAuthorization()
  const mineCode = row?.mineCode || row?.orgCode || alarm.mineCode || alarm.orgCode
  const mineName = row?.mineShortName || alarm.mineShortName || ''
  if (mineCode) account.SET_CURRENT_MINE_INFO({ mineCode, mineName })
  return Boolean(mineCode || (mineName && account.mineName === mineName))
}
