/** How long, in milliseconds, the page may work before it has to answer a finger. */
const TURN = 12

/** Goes through many things from the next moment on, without keeping the page from answering meanwhile. */
export async function inTurns<Item>(items: Iterable<Item>, run: (item: Item) => void) {
  let end = 0
  for (const item of items) {
    if (performance.now() >= end) {
      await new Promise((resolve) => setTimeout(resolve))
      end = performance.now() + TURN
    }
    run(item)
  }
}
