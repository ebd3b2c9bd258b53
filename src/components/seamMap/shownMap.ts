import { initMap } from '@/core/maps/initMap'

/** A map of a mine, for as long as it is shown. */
export function createShownMap(box: HTMLElement, farthest: number, closest: number) {
  const map = initMap(box)
  map.setMinZoom(farthest).setMaxZoom(closest)
  let isGone = false
  return {
    map,
    /** An answer that comes when the map has gone reaches nobody. */
    whileShown: <Answer>(asked: Promise<Answer>) =>
      new Promise<Answer>((resolve, reject) => {
        asked.then(
          (answer) => isGone || resolve(answer),
          (reason) => isGone || reject(reason),
        )
      }),
    remove() {
      isGone = true
      // Its canvas may have been asked to draw in the next frame, and throws where it has gone by then.
      requestAnimationFrame(() => map.remove())
    },
  }
}
export type ShownMap = ReturnType<typeof createShownMap>
