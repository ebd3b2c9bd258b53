/*
 * Takes a rectification from draft to request. `problemOf` has to return an empty text before
 * `applicationOf` is used, since that one checks nothing itself; `storeApplication` then sends the
 * result. `isApplied` asks the service separately and shares no state with the draft.
 */
import { unwrap } from '@/common/request/unwrap'
import type { UploadedFile } from '@/components/form/fields'
import { bodyOf } from '@/modules/insurance/shared/answers'
import { type Application, zovMineRiskApi, zovMineStatApi } from '../api'

interface Draft {
  changeExplain: string
  photos: UploadedFile[]
  /** Empty until there is one. */
  signature: UploadedFile[]
}
export const emptyDraft = (): Draft => ({ changeExplain: '', photos: [], signature: [] })

/**
 * Returns the first problem only, or an empty text when the draft is complete. An explanation of
 * mere spaces counts as missing.
 */
export function problemOf({ changeExplain, photos, signature }: Draft) {
  if (!changeExplain.trim()) return '请输入整改情况说明!'
  if (!signature.length) return '请完成签名!'
  return photos.length ? '' : '请上传整改完成的证明图片!'
}

/**
 * Only ids are sent, with the signature in front: 'sign' with photos 'a' and 'b' gives sign, a, b.
 */
export const applicationOf = ({ changeExplain, photos, signature }: Draft, diagnoseId: string): Application => ({
  diagnoseId,
  changeExplain,
  applyPhotos: [...signature, ...photos].map(({ id }) => id),
})

export const storeApplication = (application: Application) =>
  unwrap(zovMineRiskApi.ResolveRisk(application), '提交失败,请联系管理员或稍后再试！', { ownText: true })

/** Whether the mine has said already that a danger is put right. */
export async function isApplied(danger: string) {
  const page = await bodyOf(zovMineStatApi.getRisk({ current: 1, uuids: danger }), '获取数据失败!')
  // Compared as text, because an id that comes as a number would never equal the string `danger`.
  // If no record matches, the result is false.
  const found = page?.records?.find(({ diagnoseId }) => String(diagnoseId) === danger)
  return found?.mineIsResolve === '已整改'
}
