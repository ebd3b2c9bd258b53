import { onUnmounted, ref } from 'vue'

/** Whether the phone's keyboard takes a part of the screen: what stands at its foot would lie over the field. */
export function useKeyboardOpen() {
  const fullHeight = window.innerHeight
  const isOpen = ref(false)
  const notice = () => {
    isOpen.value = window.innerHeight < fullHeight
  }
  window.addEventListener('resize', notice)
  onUnmounted(() => window.removeEventListener('resize', notice))
  return isOpen
}
