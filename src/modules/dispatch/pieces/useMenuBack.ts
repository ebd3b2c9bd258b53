import type { DropdownMenuInstance } from 'vant'
import { computed, type Ref, unref } from 'vue'
import { useBackCloses } from '@/platform/useBack'

/** While one of a menu's lists is open, the phone's back button closes that; otherwise it leaves the screen. */
export function useMenuBack(menu: Readonly<Ref<DropdownMenuInstance | null | undefined>>) {
  useBackCloses(
    computed({
      // `opened` is a ref, though its type says boolean. Without `unref` it would always be true.
      get: () => Boolean(unref(menu.value?.opened)),
      set: () => menu.value?.close(),
    }),
  )
}
