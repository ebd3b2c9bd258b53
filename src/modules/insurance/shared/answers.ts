import type { AxiosResponse } from 'axios'
import { bareOf } from '@/common/request/unwrap'

/** The content that a service sends without an envelope. After any failure the user reads `text`. */
export const bodyOf = <Body>(call: Promise<AxiosResponse<Body>>, text: string) => bareOf(call, text, { ownText: true })

export interface BarePage<Row> {
  records?: Row[] | null
  total?: string | number | null
}

export async function pageOf<Row>(...answer: Parameters<typeof bodyOf<BarePage<Row> | null>>) {
  const page = await bodyOf(...answer)
  return { rows: page?.records ?? [], total: page?.total }
}
