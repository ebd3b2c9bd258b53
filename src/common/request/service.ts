import type { AxiosResponse } from 'axios'
import { appConfig } from '../config/appConfig'
import { toast } from '../toast'
import { httpStatusMessages, type RequestOptions, type ResponseEnvelope, request } from './request'

declare const pathMark: unique symbol
/** A service path whose inserted values are safe: only `path` makes one. */
export type Path = string & { readonly [pathMark]: true }

type Segment = string | number

/** Percent-encodes every inserted value. A path that lacks one of its values is empty, and is never sent. */
export function path(texts: TemplateStringsArray, ...values: (Segment | null | undefined)[]) {
  const complete = values.every((value) => (value ?? '') !== '')
  return (
    complete ? String.raw({ raw: texts }, ...values.map((value) => encodeURIComponent(value as Segment))) : ''
  ) as Path
}

/** Marks the answer of the few services that answer without an envelope. */
export interface Bare<T> {
  readonly bare: T
}
type BodyOf<T> = [T] extends [Bare<infer Body>] ? Body : ResponseEnvelope<T>

export type Answer<T> = Promise<AxiosResponse<BodyOf<T>>>

export type CallOptions = Omit<RequestOptions, 'url' | 'method' | 'params' | 'data'> & {
  /** Query fields beside a body. */
  query?: object
}

/**
 * The calls of one service, each with the `usual` options unless it says otherwise. Its address is looked up at each call,
 * since the configuration may change meanwhile.
 */
export function service(hostCode: string, usual: CallOptions = {}) {
  const call =
    (method: string, place: 'params' | 'data') =>
    async <T>(to: Path, sent?: object | string, own: CallOptions = {}): Answer<T> => {
      const { query, ...options } = { ...usual, ...own }
      const url = await addressOf(hostCode, to, options.silent || options.plain)
      return request<BodyOf<T>>({ ...options, url, method, params: query, [place]: sent })
    }
  const post = call('post', 'data')
  return {
    get: call('get', 'params'),
    delete: call('delete', 'params'),
    post,
    /** For lists whose service reads the page from the address, and the rest from the body. */
    postPage: <T>(to: Path, asked: { current: number; size: number | string }, own?: CallOptions) =>
      post<T>(to, asked, { ...own, query: { current: asked.current, size: asked.size } }),
    put: call('put', 'data'),
  }
}

async function addressOf(hostCode: string, to: Path, silent?: boolean) {
  await appConfig.available(silent)
  const host = appConfig.getHost(hostCode)
  if (host && to) return host + to
  const error = new Error(httpStatusMessages[404])
  if (!silent) toast.fail(error)
  throw error
}
