import { field, moduleStore, session } from '@/common/store/moduleStore'
import type { MineOnlineSummary, RealAlarmItem } from './api'
import { keyEquipment } from './module'

/** What one screen hands to the next; null for what had not loaded there. */
export const useKeyEquipment = moduleStore('KeyEquipment', {
  onlineState: field('SET_ONLINE_STATE', null as MineOnlineSummary | null, session(keyEquipment, 'onlineState')),
  alarms: field('SET_ALARMS', null as RealAlarmItem[] | null),
})
