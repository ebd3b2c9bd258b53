import type { DropdownMenuInstance } from 'vant'
import { computed, type Ref, unref } from 'vue'
import { useBackCloses } from '@/platform/useBack'

/** While one of a menu's lists is open, the phone's back button closes that; otherwise it leaves the screen. */
export function useMenuBack(menu: Readonly<Ref<DropdownMenuInstance | null | undefined>>) {
  useBackCloses(
    computed({
      // The menu hands out a ref, whatever its type says: taken as it is, it would always be open.
      get: () => Boolean(unref(menu.value?.opened)),
      set: () => menu.value?.close(),
    }),
  )
}
