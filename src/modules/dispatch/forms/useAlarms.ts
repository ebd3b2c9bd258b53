import { shallowRef } from 'vue'
import { useRoute } from 'vue-router'
import { textOf } from '@/common/utils/textOf'
import type { AbnormalEvent } from '../api'
import { entryOf, useLiveFeed } from '../feed'
import { alarmChoices, type Choice, liveChoices, rowsIn } from './choices'

/**
 * The alarms to choose from at the point that the address names: what it hands over stays the only choice, otherwise the
 * feed tells what goes on there. With an `assignee`, only his.
 */
export function useAlarms(assignee?: string) {
  const { query } = useRoute()
  const configId = textOf(query.configId)
  const handed = rowsIn<AbnormalEvent>(query.exceptionList)
  const isHanded = handed.length > 0

  const alarms = shallowRef<Choice[]>(alarmChoices(handed, assignee))
  const message = useLiveFeed((heard) => {
    const entry = entryOf(heard, configId)
    if (entry && !isHanded) alarms.value = liveChoices(entry.liveInfo, assignee)
  })
  return { configId, isHanded, message, alarms, subject: [configId, ...handed.map(({ id }) => id)].join(' ') }
}
