import { isReplacedByBack } from '@/common/router/backOr'
import { router } from '@/common/router/router'

const { history } = router.options

/** How many screens lie below the present one. */
export const depth = () => Number(history.state.position)

/** Whether the user has come back to this screen from one further on. */
export const isBackFromFurtherOn = () => Boolean(history.state.forward)

type MayLeave = () => boolean | Promise<boolean>

/** The open forms, each with the depth of its screen. */
const forms = new Map<MayLeave, number>()

router.beforeEach(async () => {
  for (const [mayLeave, depthHere] of forms) {
    const isLeft = depth() < depthHere || isReplacedByBack()
    if (isLeft && !(await mayLeave())) return false
  }
  return true
})

/** Lets a form be asked before each way back from its screen, until the returned function is called. */
export function onWayBack(mayLeave: MayLeave) {
  forms.set(mayLeave, depth())
  return () => forms.delete(mayLeave)
}
