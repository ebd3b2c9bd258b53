import type { AxiosResponse } from 'axios'
import { failure } from '../failure'
import type { ResponseEnvelope } from './request'

interface Rules {
  /** The code that this service counts as success. */
  success?: number
  /** The same for a service whose code tells something by its type too: 200 is another one than "200". */
  exactly?: number | string
  /** Say `text` whatever the service gives as its reason. */
  ownText?: boolean
  /** What a failed request says, where `text` is for refusals alone. */
  lost?: string
  /** A failed request says its own reason, such as a timeout, in place of `text`. */
  ownReason?: boolean
  /** Data are good under any code, and without one. Only where they hold nothing does the code tell a refusal. */
  anyCode?: boolean
}

/** Whether the service has done what it was asked: some send their code as text. */
export const succeeded = (body: Partial<ResponseEnvelope> | null | undefined, success = 0) =>
  String(body?.code) === String(success)

/** Nothing but gaps, zeros and empty lists. */
const isHollow = (data: unknown): boolean =>
  !data || (typeof data === 'object' && Object.values(data).every((part) => isHollow(part)))

const hasData = ({ code, data }: Partial<ResponseEnvelope>) =>
  data !== undefined && (!isHollow(data) || String(code ?? 200) === '200')

/** What an answer brings; nothing if it is a refusal, for figures that then stay unknown. */
export const given = <T>(body: ResponseEnvelope<T> | null | undefined) => (succeeded(body) ? body?.data : undefined)

/** As the user is told it: by `text`, or else by what the request says itself. */
const told = (call: Promise<unknown>, text = '', ownReason = false) =>
  call.catch((error) => {
    throw text && !(ownReason && error?.message) ? failure(text, error) : error
  })

/**
 * The `data` of a successful answer. A refusal rejects with the service's reason or else with `text`, a failed request
 * with `text` or, without one, with its own error.
 */
export async function unwrap<T>(
  call: Promise<AxiosResponse<ResponseEnvelope<T>>>,
  text?: string,
  { success, exactly, ownText = false, lost = text, ownReason = false, anyCode = false }: Rules = {},
): Promise<T> {
  const { data: body } = (await told(call, lost, ownReason)) as Awaited<typeof call>
  const isDone = exactly === undefined ? succeeded(body, success) : (body?.code as unknown) === exactly
  if (isDone || (anyCode && hasData(body ?? {}))) return body.data
  throw new Error((!ownText && body?.msg) || text || '请求失败')
}

/** Such an answer's list: many services send null in place of an empty one. */
export async function listOf<Row>(...answer: Parameters<typeof unwrap<Row[] | null>>): Promise<Row[]> {
  return (await unwrap(...answer)) ?? []
}

/** A record: an answer without one is worth as little as none, and rejects with the text too. */
export async function dataOf<T>(...[call, text, rules]: Parameters<typeof unwrap<T | null>>): Promise<T> {
  const data = await unwrap(call, text, rules)
  if (data === null || data === undefined) throw new Error(text || '请求失败')
  return data
}

/**
 * What a service sends without an envelope. A refusal comes in one all the same, and a page of the network in place of an
 * answer as a text.
 */
export async function bareOf<Body>(
  call: Promise<AxiosResponse<Body>>,
  text?: string,
  { ownText = false }: Pick<Rules, 'ownText'> = {},
): Promise<Body> {
  const { data: body } = (await told(call, text)) as Awaited<typeof call>
  const { code, msg } = (body ?? {}) as Partial<ResponseEnvelope>
  if (typeof body !== 'string' && (code === undefined || code === null || succeeded({ code }))) return body
  throw new Error((!ownText && msg) || text || '请求失败')
}
