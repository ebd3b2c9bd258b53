import { shallowRef } from 'vue'
import { useRoute } from 'vue-router'
import { textOf } from '@/common/utils/textOf'
import type { AbnormalEvent } from '../api'
import { entryOf, useLiveFeed } from '../feed'
import { alarmChoices, type Choice, liveChoices, rowsIn } from './choices'
import { useBeginnings } from './useBeginnings'

/**
 * The alarms that a form offers. Where its address hands over alarms, only those; otherwise what the feed tells of the point.
 * With an `assignee`, only the alarms that were given to him.
 */
export function useAlarms(assignee?: string) {
  const { query } = useRoute()
  const configId = textOf(query.configId)
  const handed = rowsIn<AbnormalEvent>(query.exceptionList)
  const isHanded = handed.length > 0

  const offered = shallowRef<Choice[]>(alarmChoices(handed, assignee))
  /** A single alarm was tapped on the screen before, and is chosen already. */
  const [first, ...others] = offered.value
  const tapped = first?.value && !others.length ? first : undefined
  const message = useLiveFeed((heard) => {
    const entry = entryOf(heard, configId)
    if (entry && !isHanded) offered.value = liveChoices(entry.liveInfo, assignee)
  })
  const subject = [configId, ...handed.map(({ id }) => id)].join(' ')
  return { configId, isHanded, tapped, message, subject, ...useBeginnings(configId, offered) }
}
