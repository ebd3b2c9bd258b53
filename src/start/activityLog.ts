import { constantRepo } from '@/common/constant/constantRepo'
import { feedback } from '@/modules/feedback/module'
import { useFeedback } from '@/modules/feedback/store'
import { native, onShellReady } from '@/platform/shell'

/** What the native log plugin tells of an activity of the shell. */
interface ActivityRecord {
  class?: string
  enterTime?: number
  leaveTime?: number
}

let started = false

/** Forwards the shell's own activities to the log service; once a run, however the update check ends. */
export function initGlobalEvent() {
  if (started) return
  started = true
  onShellReady(() => {
    try {
      native('vornixLog.listen')?.(({ class: clsName, enterTime, leaveTime }: ActivityRecord) => {
        if (!clsName || !constantRepo.MODULE.has(feedback.moduleKey)) return
        useFeedback()
          .saveAndroidActivityLog({ clsName, enterTime, leaveTime })
          .catch(() => undefined)
      })
    } catch (error) {
      console.error(error)
    }
  })
}
