import type { AxiosResponse } from 'axios'
import type { ResponseEnvelope } from '@/common/request/request'
import { usePagedList } from '@/components/lists/pagedList'
import type { PageCall, Paged } from './api'

export type GasAnswer<T> = Promise<AxiosResponse<ResponseEnvelope<T | null>>>

/** Some of these services count 0 as success and others 200; some leave the code out. */
const isGood = (code: unknown) => ['', '0', '200'].includes(String(code ?? ''))

/** Some services send an empty text or an empty record where they have nothing, even in place of a list. */
const isNothing = (data: unknown) =>
  (data ?? '') === '' || (typeof data === 'object' && !Array.isArray(data) && !Object.keys(data as object).length)

/** What an answer brings; nothing where the service knows nothing. A refusal rejects with its reason. */
export async function contentOf<T>(call: GasAnswer<T>, text = '获取数据失败') {
  const { data: body } = await call
  if (!body || typeof body !== 'object' || !isGood(body.code)) throw new Error(body?.msg || text)
  return isNothing(body.data) ? undefined : (body.data as T)
}

export const rowsOf = async <Row>(call: GasAnswer<Row[]>) => (await contentOf(call)) ?? []

/** A record that a screen shows even where the service has none: its facts are then missing. */
export const recordOf = async <Content extends object>(call: GasAnswer<Content>) =>
  (await contentOf(call)) ?? ({} as Partial<Content>)

/** The list of all records of a kind, ten at a time. */
export const useRecords = <Row>(ask: (page: PageCall) => GasAnswer<Paged<Row>>) =>
  usePagedList(async (pageIndex) => {
    const page = await contentOf(ask({ pageIndex, pageSize: 10 }))
    return { rows: page?.items ?? [], total: page?.totalCount }
  })
