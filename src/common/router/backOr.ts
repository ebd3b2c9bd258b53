import { router } from './router'

/** Notes in the address what the screen shows now, for the way back to it; the screen stays as it is. */
export const noteInAddress = (query: Record<string, string>) =>
  router.options.history.replace(router.resolve({ query }).fullPath)

/**
 * One step back, or to `path` where the app was opened on this very screen. An action that ends so waits for it: until
 * the screen has gone its button could be tapped again.
 */
export function backOr(path: string) {
  const gone = new Promise<void>((resolve) => {
    const stop = router.afterEach(() => {
      stop()
      resolve()
    })
  })
  if (router.options.history.state.back) router.back()
  else router.replace(path)
  return gone
}
