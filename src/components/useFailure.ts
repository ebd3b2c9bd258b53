import { toast } from '@/common/toast'
import { whileOpen } from './latestOnly'

/** Tells why something failed, as long as its screen is open: on the next one it would read like a failure of that. */
export function useFailure() {
  const isOpen = whileOpen()
  return (error: unknown) => {
    if (isOpen()) toast.fail(error)
  }
}
