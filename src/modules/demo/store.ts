import { dbLocal } from '@/common/storage/moduleDb'
import { field, moduleStore } from '@/common/store/moduleStore'
import { demo } from './module'

/**
 * A field, its setter and its first value stand in one line. With `local(demo, 'demoMsg')` behind them the setter would
 * also keep the value across restarts. A store module comes into being where it is first used, and needs no registration.
 */
export const useDemo = moduleStore(
  'Demo',
  { demoMsg: field('SET_DEMO_MSG', () => dbLocal(demo).dbGet<string>('demoMsg') || '默认消息') },
  (store) => ({
    setupMsg: (text: string) => store.SET_DEMO_MSG(text),
  }),
)
