import { nextTick, onMounted, type Ref, watch } from 'vue'

/** How far apart two fingers are. */
const spreadOf = ([one, other]: TouchList) =>
  one && other ? Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) || 1 : 0

/** Two fingers draw wider what `view` scrolls, up to `maxZoom` times its first width. */
export function usePinch(
  view: Ref<HTMLElement | undefined>,
  zoom: Ref<number>,
  /** With `quickPinch` a short way of the fingers is enough to zoom as far as it goes. */
  props: { maxZoom: number; quickPinch?: boolean },
  /** Called when the width has changed and no finger is changing it any more. */
  settled = () => {},
) {
  /** Where the view was touched last. */
  let touched = { x: 0, y: 0 }
  /** 0 without two fingers. */
  let spread = 0

  watch(zoom, async (now, before) => {
    if (!view.value) return
    const { scrollLeft, scrollTop } = view.value
    const { left, top } = view.value.getBoundingClientRect()
    await nextTick()
    // What was touched stays there.
    const [x, y] = [touched.x - left, touched.y - top]
    const growth = now / before
    view.value.scrollTo((scrollLeft + x) * growth - x, (scrollTop + y) * growth - y)
    if (!spread) settled()
  })

  function begin({ touches }: TouchEvent) {
    if (touches.length === 2) spread = spreadOf(touches)
  }
  function pinch(event: TouchEvent) {
    const [one, other] = event.touches
    if (!spread || !one || !other || event.touches.length > 2) return
    if (event.cancelable) event.preventDefault()
    touched = { x: (one.clientX + other.clientX) / 2, y: (one.clientY + other.clientY) / 2 }
    const now = spreadOf(event.touches)
    zoom.value = Math.min(Math.max((zoom.value * now) / spread, 1), props.maxZoom)
    if (!props.quickPinch) spread = now
  }
  function letGo() {
    if (spread) settled()
    spread = 0
  }

  onMounted(() => {
    const touch = (event: PointerEvent) => {
      touched = event
    }
    view.value?.addEventListener('pointerdown', touch)
    view.value?.addEventListener('touchstart', begin)
    view.value?.addEventListener('touchmove', pinch)
    for (const end of ['touchend', 'touchcancel']) view.value?.addEventListener(end, letGo)
  })
}
