import { toast } from '../toast'
import { router } from './router'

export const isOpen = (path: string) => router.resolve(path).matched.length > 0

/** Opens a path that a service or another module names; its module may not be part of this deployment. */
export function openPath(path: string) {
  if (isOpen(path)) router.push(path)
  else toast.hint('暂未接入')
}
