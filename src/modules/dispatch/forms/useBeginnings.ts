import { computed, type Ref, shallowRef, watch } from 'vue'
import { addDays } from '@/common/utils/days'
import { writtenMoment } from '@/common/utils/momentOf'
import { textOf } from '@/common/utils/textOf'
import { type Choice, toldApart } from './choices'
import { eventsOf } from './eventsOf'

/** Adds to alarms of the same name when each began. The feed doesn't tell that, so it is read from the lists of two days. */
export function useBeginnings(configId: string, offered: Readonly<Ref<Choice[]>>) {
  const beginnings = shallowRef<Record<string, string>>({})
  const alarms = computed(() => toldApart(offered.value, (id) => beginnings.value[id]))
  const missing = computed(() =>
    alarms.value.flatMap(({ subname, value }) => (subname && value && !beginnings.value[value] ? [value] : [])),
  )

  /** Alarms whose beginning isn't found are numbered. Opening the choice asks again. */
  async function look() {
    const wanted = missing.value
    const found: Record<string, string> = {}
    const today = new Date()
    for (const day of [today, addDays(today, -1)]) {
      if (wanted.every((id) => found[id])) break
      const events = await eventsOf(configId, Number(day), { silent: true }).catch(() => [])
      for (const { id, startTime } of events) found[textOf(id)] = writtenMoment(startTime, 'MM-dd hh:mm:ss')
    }
    beginnings.value = { ...beginnings.value, ...found }
  }
  watch(() => missing.value.join(), look, { immediate: true })
  return { alarms, look }
}
