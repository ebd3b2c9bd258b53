import { loadingHere } from '@/common/loadingHere'
import { toast } from '@/common/toast'

/**
 * Lets the user read that his record is stored before its screen goes. Until then no tap counts: it would store a second
 * one, or lead on from the next screen as well.
 */
export async function tellDone(text: string, pause: number) {
  const release = loadingHere(text, 2 * pause)
  toast.success(text)
  await new Promise((resolve) => setTimeout(resolve, pause))
  release()
}
