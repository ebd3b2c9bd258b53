import type { AxiosResponse } from 'axios'
import { failure } from '../failure'
import type { ResponseEnvelope } from './request'

interface Rules {
  /** The code that this service counts as success. */
  success?: number
  /** The code that counts as success, type and all: for this service 200 is not "200". */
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

/** Rejects with `text`, or without one with what the request says itself. */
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

/** The list in a successful answer. Many services send null in place of an empty one. */
export async function listOf<Row>(...answer: Parameters<typeof unwrap<Row[] | null>>): Promise<Row[]> {
  return (await unwrap(...answer)) ?? []
}

/** The record in a successful answer. An answer without one rejects with `text` too. */
export async function dataOf<T>(...[call, text, rules]: Parameters<typeof unwrap<T | null>>): Promise<T> {
  const data = await unwrap(call, text, rules)
  if (data === null || data === undefined) throw new Error(text || '请求失败')
  return data
}

/**
 * What a service sends without an envelope. A refusal still comes in one, and the network may put a page of its own, as
 * text, in place of an answer.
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
