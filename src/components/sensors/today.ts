import { ref } from 'vue'
import { dayOf } from '@/common/utils/days'
import { onReturn } from '@/platform/shell'

/** Written as the services do, also once a screen has stood over midnight or the phone has slept. */
export const today = ref(dayOf(Date.now()))

const look = () => {
  today.value = dayOf(Date.now())
}
onReturn(look)
setInterval(look, 60_000)
