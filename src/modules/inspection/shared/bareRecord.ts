import type { AxiosResponse } from 'axios'
import { saying } from '@/common/failure'

/**
 * The record of a service that answers without an envelope. An empty list means that it has no record. An envelope
 * means that it refuses.
 */
export async function bareRecord<T extends object>(
  call: Promise<AxiosResponse<T>>,
  text: string,
): Promise<T | undefined> {
  const { data } = await call.catch(saying(text))
  if (!data || Array.isArray(data)) return undefined
  const { code, msg } = data as { code?: unknown; msg?: string }
  if (code !== undefined) throw new Error(msg || text)
  return data
}
