import { computed, provide, ref } from 'vue'
import { listsOf } from '@/modules/insurance/shared/regions'
import { usualArea } from '../region/usualArea'
import { LEFT_LIST } from './useFilteredList'

/** The region of the statistics in a tab page. Once a figure has led to the list, that follows it. */
export function useHandedRegion() {
  provide(LEFT_LIST, {})
  const area = ref(usualArea())
  /** What else the figure stood for. */
  const more = ref<Record<string, string>>()
  const handedOver = computed(
    (): Record<string, string> => (more.value ? { ...listsOf(area.value), ...more.value } : {}),
  )
  return {
    area,
    handedOver,
    follow(figure: Record<string, string>) {
      more.value = figure
    },
  }
}
