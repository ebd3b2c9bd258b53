import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/** What the pages of the region's alarms showed when something deeper was opened. */
export const useAlarmCenterCenter = moduleStore('AlarmCenterCenter', {
  index: field('SET_INDEX_KEEPQUERY', notKept),
  xian: field('SET_XIAN_KEEPQUERY', notKept),
  alarmMine: field('SET_ALARMMINE_KEEPQUERY', notKept),
})
