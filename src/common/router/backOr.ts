import { router } from './router'

/** Notes in the address what the screen shows now, for the way back to it; the screen stays as it is. */
export const noteInAddress = (query: Record<string, string>) =>
  router.options.history.replace(router.resolve({ query }).fullPath)

/** One step back, or to `path` where the app was opened on this very screen. */
export const backOr = (path: string) => {
  if (router.options.history.state.back) router.back()
  else router.replace(path)
}
