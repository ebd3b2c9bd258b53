import type { Answer, Bare } from '@/common/request/service'

/** The body of nearly all answers of these services. */
export interface Envelope<T> {
  /** 200 is success; some leave it out. */
  statusCode?: number | string | null
  message?: string | null
  data?: T | null
}
export type TanshuiAnswer<T> = Answer<Bare<Envelope<T>>>

const refuses = ({ statusCode }: Envelope<unknown>) => !['', '200'].includes(String(statusCode ?? ''))

/** The whole answer. A refusal comes like any other answer, and rejects here with its reason. */
export async function answerOf<T>(call: TanshuiAnswer<T>, text = '获取数据失败'): Promise<Envelope<T>> {
  const { data: body } = await call
  if (!body || typeof body !== 'object' || refuses(body)) throw new Error(body?.message || text)
  return body
}

/** What it brings; nothing where the service knows nothing. */
export const contentOf = async <T>(call: TanshuiAnswer<T>, text?: string) =>
  (await answerOf(call, text)).data ?? undefined

export const rowsOf = async <Row>(call: TanshuiAnswer<Row[]>, text?: string) => (await contentOf(call, text)) ?? []
