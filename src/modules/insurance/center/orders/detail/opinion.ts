import { dataOf } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { type Id, type OpinionDocument, zovOrderApi } from '../../api'

export const drawUpOpinion = (order: Id) => dataOf(zovOrderApi.getExpertDoc(order), '意见书生成失败')

/** Draws up the opinion as the order stands now and stores it with it; answers whether that went well. */
export async function storeOpinion(order: Id) {
  try {
    const { data: answer } = await zovOrderApi.saveDoc(order, await drawUpOpinion(order))
    // The service may confirm with nothing at all.
    return !answer || (typeof answer === 'object' && String(answer.code ?? 0) === '0')
  } catch {
    return false
  }
}

/** In place of the app's page. Any other kind of address could run beside the session's tokens. */
export function openOpinion({ url }: OpinionDocument) {
  if (/^https?:\/\//i.test(url ?? '')) window.location.href = String(url)
  else toast.hint('意见书无法打开')
}
