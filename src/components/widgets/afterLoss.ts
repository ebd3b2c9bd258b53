import { isUnanswered } from '@/common/failure'
import { onReturn } from '@/platform/shell'

/** In milliseconds: not every phone tells when its network is back, or even that it was gone. */
const PAUSES = [4000, 15_000]

/** Resolves once the network or the user is back, or else after the pause. Answers whether it was one of the two. */
const comesBack = (pause?: number) =>
  new Promise<boolean>((resolve) => {
    const end = (isBack: boolean) => {
      clearTimeout(timer)
      stopWatching()
      window.removeEventListener('online', onBack)
      resolve(isBack)
    }
    const onBack = () => end(true)
    const stopWatching = onReturn(onBack)
    window.addEventListener('online', onBack)
    const timer = pause === undefined ? undefined : setTimeout(() => navigator.onLine && end(false), pause)
  })

/**
 * What a home shows has failed with an `error`: if the answer got lost, `load` runs again until one comes. A refusal is
 * an answer.
 */
export async function afterLoss(error: unknown, load: () => Promise<unknown>, isWanted: () => boolean) {
  let last = error
  let tries = 0
  while (isUnanswered(last)) {
    tries = (await comesBack(PAUSES[tries])) ? 0 : tries + 1
    if (!isWanted()) return
    last = await load().then(
      () => undefined,
      (again) => again,
    )
  }
}
