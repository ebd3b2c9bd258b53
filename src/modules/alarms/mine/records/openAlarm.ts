import { router } from '@/common/router/router'
import type { AlarmRecord } from '@/modules/alarms/shared/records'
import { useMineAlarmCenter } from '../store'

/** Each kind of alarm by its sensor's class: where it is disposed of, and where it is read afterwards. */
const screens: Record<string, { waiting: string; handled: string }> = {
  1: { waiting: '/alarmCenter/WarningPageOne', handled: '/alarmCenter/WarningPageOneDetail' },
  9: { waiting: '/alarmCenter/WarningPageOne', handled: '/alarmCenter/WarningPageOneDetail' },
  0: { waiting: '/alarmCenter/WarningPageTwo', handled: '/alarmCenter/WarningPageTwoDetail' },
  '': { waiting: '/mineAlarnCenter/todoPage', handled: '/mineAlarnCenter/todoDetail' },
}

/** The screen of an alarm; nothing for a class that the app doesn't know. */
export const screenOf = ({ transducerTypeCode, handStatusCode }: AlarmRecord) =>
  screens[String(transducerTypeCode ?? '')]?.[String(handStatusCode) === '0' ? 'waiting' : 'handled']

/** Opens the screen of a tapped alarm; `keep` goes before, for the list that it was tapped in. */
export function openAlarm(alarm: AlarmRecord, keep = () => {}) {
  const screen = screenOf(alarm)
  if (!screen) return
  keep()
  useMineAlarmCenter().SET_ALERM_DETAIL(alarm)
  router.push(screen)
}
