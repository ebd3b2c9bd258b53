import type { Call } from '../../service'

export const done = (data: unknown = null, message = '成功') => ({ statusCode: 200, message, data })
export const refuse = (message: string) => ({ statusCode: 500, message, data: null })

/** The page that a call asks for; one of its lists spells the size otherwise. */
export function pageOf<Row>({ query, body }: Call, rows: Row[]) {
  const asked = (...fields: string[]) => Number(fields.map((field) => query(field) || body[field]).find(Boolean))
  const size = asked('pageSize', 'pagesize') || 10
  const start = ((asked('currentPage') || 1) - 1) * size
  return done({ totalCount: rows.length, list: rows.slice(start, start + size) })
}

/** Whether a moment lies within those that were asked for, by day or by minute; both count, and an empty one is none. */
export const isWithin = (moment: string, from: string, to: string) =>
  moment.slice(0, from.length) >= from && moment.slice(0, to.length) <= to
