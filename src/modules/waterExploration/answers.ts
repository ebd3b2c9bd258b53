import type { Answer, Bare } from '@/common/request/service'
import type { Page } from '@/components/lists/pagedList'
import type { Envelope, Paged } from './api/calls'
import { writeTimes } from './times'

export type TanshuiAnswer<T> = Answer<Bare<Envelope<T>>>

/** An answer without a code is no refusal. */
const isBad = (code: unknown, good: number) => !['', String(good)].includes(String(code ?? ''))
export const refuses = ({ statusCode, code }: Envelope<unknown>) => isBad(statusCode, 200) || isBad(code, 0)

/** The whole answer. A refusal comes like any other answer, and rejects here with its reason. */
export async function answerOf<T>(call: TanshuiAnswer<T>, text = '获取数据失败'): Promise<Envelope<T>> {
  const { data: body } = await call
  if (!body || typeof body !== 'object' || refuses(body)) throw new Error(body?.message || body?.msg || text)
  writeTimes(body.data)
  return body
}

/** What it brings; nothing where the service knows nothing. */
export const contentOf = async <T>(call: TanshuiAnswer<T>, text?: string) =>
  (await answerOf(call, text)).data ?? undefined

/** An empty list may come as nothing, or as an empty record. */
export function rowsIn<Row>(rows?: Row[] | null) {
  if (Array.isArray(rows)) return rows
  if (Object.keys(rows ?? {}).length) throw new Error('获取数据失败')
  return []
}

export const rowsOf = async <Row>(call: TanshuiAnswer<Row[]>, text?: string) => rowsIn(await contentOf(call, text))

export async function pageOf<Row>(call: TanshuiAnswer<Paged<Row>>, text?: string): Promise<Page<Row>> {
  const page = await contentOf(call, text)
  return { rows: rowsIn(page?.list), total: page?.totalCount }
}
