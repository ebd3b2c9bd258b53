import { useAuthorization } from '@/modules/account/store'
import type { AlarmRecord } from '@/modules/alarms/shared/records'
import { useMineAlarmCenter } from '../store'

/**
 * People and curves are those of the current mine. An alarm that was opened from a region's list brings its own mine
 * along; where it names none, the current one may be another.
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
