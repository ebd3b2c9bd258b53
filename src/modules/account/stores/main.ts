import { field, moduleStore, session } from '@/common/store/moduleStore'
import { account } from '../module'

type Jobs = Record<string, number>

/** The main screen's selected tab and its running interval jobs, by their code. */
export const useMain = moduleStore(
  'Main',
  {
    mainTabActive: field('SET_MAIN_TAB_ACTIVE', 0, session(account, 'mainTabActive')),
    // In memory only: after a reload the same ids name other timers.
    runningJobs: field('SET_RUNNING_JOBS', {} as Jobs),
  },
  (store) => {
    const CLEAR_RUNNING_JOBS = () => {
      Object.values(store.runningJobs).forEach(window.clearInterval)
      store.SET_RUNNING_JOBS({})
    }
    return {
      CLEAR_RUNNING_JOBS,
      addJobs: ({ code, jobId }: { code: string; jobId: number }) =>
        store.SET_RUNNING_JOBS({ ...store.runningJobs, [code]: jobId }),
      clear: CLEAR_RUNNING_JOBS,
    }
  },
)
