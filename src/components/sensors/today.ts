import { ref } from 'vue'
import { dayOf } from '@/common/utils/days'
import { onReturn } from '@/platform/shell'

/**
 * The day of today, written as the services do. It stays right when a screen stands over midnight or the phone has
 * slept.
 */
export const today = ref(dayOf(Date.now()))

const look = () => {
  today.value = dayOf(Date.now())
}
onReturn(look)
setInterval(look, 60_000)
