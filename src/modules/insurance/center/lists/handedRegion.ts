import { computed, provide, ref } from 'vue'
import { listsOf } from '@/modules/insurance/shared/regions'
import { usualArea } from '../region/usualArea'
import { LEFT_LIST } from './useFilteredList'

/** The region of the statistics in a tab page. Once a figure was tapped, the list is narrowed to that region too. */
export function useHandedRegion() {
  provide(LEFT_LIST, {})
  const area = ref(usualArea())
  /** What else narrows the list, such as a year; set once a figure was tapped. */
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
