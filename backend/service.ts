import { areas, authority, districts, mineOf, mines, minesBelow, type Person, type World } from './world'

/** One request as a service sees it. */
export interface Call {
  /** The signed-in person; a service that allows anonymous calls doesn't read it. */
  user: Person
  param: (name: string) => string
  query: (name: string) => string
  /** Every value of a field that the query repeats. */
  queries: (name: string) => string[]
  /** The JSON or form body. */
  body: Record<string, string>
  header: (name: string) => string
  /** Where the services of a host code answer. */
  hostUrl: (hostCode: string) => string
  hostCodes: string[]
}

type Handler = (call: Call) => unknown
interface AnonymousHandler {
  anon: Handler
}

/** The answers by "GET /path/:param". A value is sent as JSON, a `Response` as it is. */
export type ServiceTable = Record<string, Handler | AnonymousHandler>
/** A module's services by host code. What they store lives as long as the server. */
export type ModuleServices = (world: World) => Record<string, ServiceTable>

/** What a screen needs to show something real. */
interface Sample {
  /** What stands in the path itself. */
  params?: Record<string, string>
  query?: Record<string, string>
  /** Store fields to set before: store module, setter and value. */
  state?: [store: string, setter: string, value: unknown][]
  /** The record that another screen hands over beside the address. */
  record?: object
}
/** By route path; a screen that needs nothing is left out. */
export type Samples = Record<string, Sample>

/** Answers without a session. */
export const anon = (handler: Handler): AnonymousHandler => ({ anon: handler })
/** Answers only those who send this login. It belongs to the app, not to a user. */
export const onlyFor = (credentials: string) => (handler: Handler) =>
  anon((call) =>
    call.header('Authorization') === `Basic ${credentials}` ? handler(call) : new Response('', { status: 401 }),
  )

export const ok = (data: unknown = null, msg = '成功') => ({ code: 0, msg, data })
export const refuse = (msg: string, data: unknown = null) => ({ code: 1, msg, data })

/** The mine that a call is about: the one that an authority has chosen, or the user's own. */
export const mineFor = ({ header, user }: Call) => mineOf(header('mineCode') || user.org)

/** The area that a call is about, in its query or in its body; without one, the whole region. */
export const areaFor = ({ query, body }: Call) => String(query('logicOrgId') || body.logicOrgId || authority.id)

/** The mines of the area that a call names by its id, or by its code. */
export function minesIn({ query, body }: Call) {
  const asked = query('logicOrgId') || body.logicOrgId || query('orgCode')
  const area = [...areas, ...districts].find(({ id, code }) => asked === id || asked === code)
  return area ? minesBelow(area.id) : mines
}

/** Gives ids to one kind of record, counting on from `last`. */
export const numbering =
  (last = 0) =>
  () =>
    String(++last)

/** The page that a call asks for, in its query or in its body. */
export function pageOf<Row>({ query, body }: Call, rows: Row[], usualSize = 10) {
  const asked = (field: 'current' | 'size', unset: number) => Number(query(field) || body[field] || unset)
  const size = asked('size', usualSize)
  const start = (asked('current', 1) - 1) * size
  return { records: rows.slice(start, start + size), total: rows.length }
}

export const page = <Row>(call: Call, rows: Row[]) => ok(pageOf(call, rows))
