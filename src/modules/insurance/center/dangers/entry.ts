import type { LocationQuery } from 'vue-router'
import { readRecord } from '@/common/utils/readRecord'
import { textOf } from '@/common/utils/textOf'

type Filter = Record<string, string>

/** What the list of a mine's hidden dangers was opened for. */
export interface Entry {
  mineName?: string
  filter: Filter
  /** Whether an earlier search of the list of mines no longer narrows this list. */
  dropsSearch?: boolean
}

const RESOLVED = '1'
const OPEN = '2'

/** The overview counts what was found in a period, or what was resolved in it. */
function reported({ type, typeVal, sTime, eTime }: Record<string, unknown>): Filter {
  const [from, to] = [textOf(sTime), textOf(eTime)]
  if (type === '核销隐患') return { code: RESOLVED, sTime: from, eTime: to }
  const grade: Filter = type === '重大隐患' ? { riskGrade: textOf(typeVal) } : {}
  return { ...grade, diagnoseDateStart: from, diagnoseDateEnd: to }
}

/** The first case that fits decides. `data` is the row of a list of mines. */
export function entryOf(query: LocationQuery): Entry {
  const data = readRecord(query.data)
  const { code, uuids } = query
  // A mine without a name is one all the same: unfiltered, the list would hold the dangers of all mines.
  if (query.corp_id || uuids || data.corp_id || data.corp_name) {
    return {
      mineName: textOf(query.corp_name ?? data.corp_name),
      filter: {
        diagnoseMineId: textOf(query.corp_id ?? data.corp_id),
        code: textOf(code || 0),
        ...(uuids && { uuids: textOf(uuids) }),
      },
    }
  }
  if (query.link === 'report')
    return { mineName: textOf(data.mineName), filter: { diagnoseMineId: textOf(data.mineId), ...reported(data) } }
  if (query.mineIsResolve) {
    const mineIsResolve = textOf(query.mineIsResolve)
    return { dropsSearch: true, filter: { mineIsResolve, code: mineIsResolve === '已整改' ? '0' : OPEN } }
  }
  return { filter: {} }
}
