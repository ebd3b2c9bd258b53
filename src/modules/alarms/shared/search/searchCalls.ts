import { path, type service } from '@/common/request/service'
import type { DictEntry, DictTree } from '../records'

/** Loads what can be searched for. A mine and an authority ask services of their own. */
export const searchCalls = (host: ReturnType<typeof service>) => ({
  /** The sensors' types, class by class. */
  findTreeInitDict: () =>
    host.get<DictTree[] | null>(path`/enterprisee-services/dict/initDict/findTreeInitDict`, {
      parentDictCode: 'TRANSDUCER_TYPE',
    }),
  getInitDictByCode: (dictCode: 'ALARM_PREDICTION_CATEGORY' | 'ALARM_HANDLE_OPERATE') =>
    host.get<DictEntry[] | null>(path`/enterprisee-services/dict/initDict/getInitDictByCode`, { dictCode }),
})
