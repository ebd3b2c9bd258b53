import type { LocationQuery } from 'vue-router'
import { readRecord } from '@/common/utils/readRecord'

type Filter = Record<string, string>

/** What the list of a mine's hidden dangers was opened for. */
export interface Entry {
  mineName?: string
  filter: Filter
  /** What the mines were searched for before holds here too, unless the entry says otherwise. */
  dropsSearch?: boolean
}

const RESOLVED = '1'
const OPEN = '2'

const text = (value: unknown) => String(value ?? '')

/** Each kind that the overview counts, by its name: what was found then, or what was resolved then. */
function reported({ type, typeVal, sTime, eTime }: Record<string, unknown>): Filter {
  const [from, to] = [text(sTime), text(eTime)]
  if (type === '核销隐患') return { code: RESOLVED, sTime: from, eTime: to }
  const grade: Filter = type === '重大隐患' ? { riskGrade: text(typeVal) } : {}
  return { ...grade, diagnoseDateStart: from, diagnoseDateEnd: to }
}

/** The first case that fits decides. `data` is the row of a list of mines. */
export function entryOf(query: LocationQuery): Entry {
  const data = readRecord(query.data)
  if (query.corp_id || data.corp_name) {
    const { code, uuids } = query
    return {
      mineName: text(query.corp_name ?? data.corp_name),
      filter: {
        diagnoseMineId: text(query.corp_id ?? data.corp_id),
        code: text(code || 0),
        ...(uuids && { uuids: text(uuids) }),
      },
    }
  }
  if (query.link === 'report')
    return { mineName: text(data.mineName), filter: { diagnoseMineId: text(data.mineId), ...reported(data) } }
  if (query.mineIsResolve) {
    const mineIsResolve = text(query.mineIsResolve)
    return { dropsSearch: true, filter: { mineIsResolve, code: mineIsResolve === '已整改' ? '0' : OPEN } }
  }
  return { filter: {} }
}
