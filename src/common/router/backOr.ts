import { router } from './router'

/** Notes in the address what the screen shows now, for the way back to it; the screen stays as it is. */
export const noteInAddress = (query: Record<string, string>) =>
  router.options.history.replace(router.resolve({ query }).fullPath)

let isReplacing = false
/** Whether `backOr` is replacing this screen because there is no way back. */
export const isReplacedByBack = () => isReplacing

/**
 * One step back or more, or to `path` where the app was opened too near for that. An action that ends so waits for it:
 * until the screen has gone its button could be tapped again.
 */
export function backOr(path: string, steps = 1) {
  const gone = new Promise<void>((resolve) => {
    const stop = router.afterEach(() => {
      stop()
      resolve()
    })
  })
  const { back, position } = router.options.history.state
  if (back && Number(position) >= steps) router.go(-steps)
  else {
    isReplacing = true
    router.replace(path).finally(() => {
      isReplacing = false
    })
  }
  return gone
}

/** Taken before a request: whether the same screen is still shown when the answer comes. */
export function stillHere() {
  const here = router.currentRoute.value
  return () => router.currentRoute.value === here
}

/** Taken before a request: goes back as `backOr` does, but not for somebody who has left the screen meanwhile. */
export function backFromHere() {
  const isHere = stillHere()
  return async (...way: Parameters<typeof backOr>) => {
    if (isHere()) await backOr(...way)
  }
}
