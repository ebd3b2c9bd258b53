import { router } from '@/common/router/router'
import type { AlarmRecord } from '@/modules/alarms/shared/records'
import { useMineAlarmCenter } from '../store'

/** The screens of an alarm by the class of its sensor: one to dispose of it, one to read it afterwards. */
const screens: Record<string, { waiting: string; handled: string }> = {
  1: { waiting: '/alarmCenter/WarningPageOne', handled: '/alarmCenter/WarningPageOneDetail' },
  9: { waiting: '/alarmCenter/WarningPageOne', handled: '/alarmCenter/WarningPageOneDetail' },
  0: { waiting: '/alarmCenter/WarningPageTwo', handled: '/alarmCenter/WarningPageTwoDetail' },
  '': { waiting: '/mineAlarnCenter/todoPage', handled: '/mineAlarnCenter/todoDetail' },
}

/** Undefined for a class of sensors that the app doesn't know. */
export const screenOf = ({ transducerTypeCode, handStatusCode }: AlarmRecord) =>
  screens[String(transducerTypeCode ?? '')]?.[String(handStatusCode) === '0' ? 'waiting' : 'handled']

/** Opens the screen of a tapped alarm. The list keeps its state with `keep` before that. */
export function openAlarm(alarm: AlarmRecord, keep = () => {}) {
  const screen = screenOf(alarm)
  if (!screen) return
  keep()
  useMineAlarmCenter().SET_ALERM_DETAIL(alarm)
  router.push(screen)
}
