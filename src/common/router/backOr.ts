import { router } from './router'

/** One step back, or to `path` where the app was opened on this very screen. */
export const backOr = (path: string) => {
  if (router.options.history.state.back) router.back()
  else router.replace(path)
}
