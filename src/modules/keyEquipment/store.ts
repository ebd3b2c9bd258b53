import { field, moduleStore, session } from '@/common/store/moduleStore'
import type { DeviceTag, MineOnlineSummary, RealAlarmItem } from './api'
import { keyEquipment } from './module'

/** What one screen hands to the next. What had not loaded there is null. */
export const useKeyEquipment = moduleStore('KeyEquipment', {
  /** The value whose history was opened last. */
  cloudTopic: field('SET_CLOUD_TOPIC', undefined as DeviceTag | undefined, session(keyEquipment, 'cloudTopic')),
  onlineState: field('SET_ONLINE_STATE', null as MineOnlineSummary | null, session(keyEquipment, 'onlineState')),
  alarms: field('SET_ALARMS', null as RealAlarmItem[] | null),
})
