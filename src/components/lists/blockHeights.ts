/** So many rows are drawn, or left out, together. */
export const BLOCK = 10
/** So many blocks would hold up a phone if they were all drawn at once. */
const MANY = 10

/** How high the blocks of a long list were when it was left, by their first rows. */
const heights = new WeakMap<object, number>()

export const heightOf = (block: unknown[]) => heights.get(block[0] as object)

export function keepHeights(blocks: unknown[][], drawn: ArrayLike<Element>) {
  if (blocks.length < MANY) return
  for (const [place, block] of blocks.entries()) {
    const height = drawn[place]?.getBoundingClientRect().height
    // One that isn't full may grow.
    if (height && block.length === BLOCK) heights.set(block[0] as object, height)
  }
}
