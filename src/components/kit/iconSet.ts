import { type Component, shallowRef } from 'vue'

/** The drawings by icon name: they arrive with the first icon shown, for all that follow. */
export const iconSet = shallowRef<Record<string, Component>>()

let asked = false

export async function loadIconSet() {
  if (asked) return
  asked = true
  try {
    iconSet.value = (await import('./icons')).icons
  } catch (error) {
    // The next icon asks again: without the drawings no screen has a way back.
    asked = false
    console.error(error)
  }
}
