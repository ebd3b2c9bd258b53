/*
 * Asks the host of the dossier for the filter dictionary and for the mines of a region. The mines
 * come grouped by first letter, and the query joins the chosen filters with the region's id and
 * tree code.
 */
import type { CodedNode } from '@/common/request/codedDictionary'
import { path, service } from '@/common/request/service'
import type { MineFilter } from '@/modules/basicInfo/shared/mineFilters'
import { hosts } from './module'
import type { MineRecord } from './store'

const calls = service(hosts.mineDoc)

/** The mines whose names begin with one letter. */
export interface LetterGroup {
  /**
   * Letter and list can each be missing or null, so a reader must allow for both.
   */
  sortLetters?: string | null
  recordList?: MineRecord[] | null
}

export const mineDocDictApi = {
  getDict: () =>
    calls.get<CodedNode[] | null>(path`/rozuze3/center/coal/basic/getCentCoalModelInfoVoListZov`, undefined, {
      doLoading: false,
      silent: true,
    }),
}

export const mineDocRecordApi = {
  getRecordAllVo: (query: MineFilter & { logicOrgId: string; logicTreeCode: string }) =>
    calls.post<LetterGroup[] | null>(path`/rozuze3/center/coal/basic/getRecordAllVo`, query),
}
