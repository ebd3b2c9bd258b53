import type { AxiosResponse } from 'axios'

/** A refusal of services that otherwise answer with the bare content. */
const isRefusal = (body: unknown) => {
  const { code } = (body ?? {}) as { code?: unknown }
  return typeof body === 'string' || (code !== undefined && code !== null && String(code) !== '0')
}

/** The content that a service sends without an envelope. Whatever went wrong, the user reads `text`. */
export async function bodyOf<Body>(call: Promise<AxiosResponse<Body>>, text: string): Promise<Body> {
  const { data: body } = await call.catch((cause) => {
    throw new Error(text, { cause })
  })
  if (isRefusal(body)) throw new Error(text)
  return body
}

export interface BarePage<Row> {
  records?: Row[] | null
  total?: string | number | null
}

export async function pageOf<Row>(...answer: Parameters<typeof bodyOf<BarePage<Row> | null>>) {
  const page = await bodyOf(...answer)
  return { rows: page?.records ?? [], total: page?.total }
}
