import { type Call, ok, refuse } from '../../service'

/** These services count both 0 and 200 as success. */
export const done = (data: unknown = null) => ({ code: 200, msg: '成功', data })

/** The page that a call asks for. */
export function pageOf<Row>({ query }: Call, rows: Row[]) {
  const size = Number(query('pageSize')) || 10
  const start = ((Number(query('pageIndex')) || 1) - 1) * size
  return ok({ items: rows.slice(start, start + size), totalCount: String(rows.length) })
}

export const found = <Row>(record: Row | undefined) => (record ? ok(record) : refuse('找不到该记录'))
