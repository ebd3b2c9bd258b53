import type { AxiosResponse } from 'axios'
import type { ResponseEnvelope } from './request'

interface Rules {
  /** The code that this service counts as success. */
  success?: number
  /** Say `text` whatever the service gives as its reason. */
  ownText?: boolean
  /** A failed request says its own reason, such as a timeout, in place of `text`. */
  ownReason?: boolean
}

/**
 * The `data` of a successful answer. A refusal rejects with the service's reason or else with `text`, a failed request
 * with `text` or, without one, with its own error.
 */
export async function unwrap<T>(
  call: Promise<AxiosResponse<ResponseEnvelope<T>>>,
  text?: string,
  { success = 0, ownText = false, ownReason = false }: Rules = {},
): Promise<T> {
  const { data: body } = await call.catch((error) => {
    throw text && !(ownReason && error?.message) ? new Error(text, { cause: error }) : error
  })
  if (body?.code === success) return body.data
  throw new Error((!ownText && body?.msg) || text || '请求失败')
}

/** The same where an answer without data is worth as little as none: it rejects with the text too. */
export async function dataOf<T>(...[call, text, rules]: Parameters<typeof unwrap<T | null>>): Promise<T> {
  const data = await unwrap(call, text, rules)
  if (data === null || data === undefined) throw new Error(text || '请求失败')
  return data
}
