import { shallowRef } from 'vue'
import { useRoute } from 'vue-router'
import { textOf } from '@/common/utils/textOf'
import type { AbnormalEvent } from '../api'
import { entryOf, useLiveFeed } from '../feed'
import { alarmChoices, type Choice, liveChoices, rowsIn } from './choices'
import { useBeginnings } from './useBeginnings'

/**
 * The alarms to choose from at the point that the address names: what it hands over stays the only choice, otherwise the
 * feed tells what goes on there. With an `assignee`, only his.
 */
export function useAlarms(assignee?: string) {
  const { query } = useRoute()
  const configId = textOf(query.configId)
  const handed = rowsIn<AbnormalEvent>(query.exceptionList)
  const isHanded = handed.length > 0

  const offered = shallowRef<Choice[]>(alarmChoices(handed, assignee))
  /** Whoever has tapped an alarm has chosen it. */
  const [first, ...others] = offered.value
  const tapped = first?.value && !others.length ? first : undefined
  const message = useLiveFeed((heard) => {
    const entry = entryOf(heard, configId)
    if (entry && !isHanded) offered.value = liveChoices(entry.liveInfo, assignee)
  })
  const subject = [configId, ...handed.map(({ id }) => id)].join(' ')
  return { configId, isHanded, tapped, message, subject, ...useBeginnings(configId, offered) }
}
