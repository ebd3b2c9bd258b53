import { ref } from 'vue'

/** Names the present generation of cached screens; a new one begins with an empty cache. */
export const viewCacheRun = ref(0)

export const dropCachedViews = () => {
  viewCacheRun.value += 1
}
