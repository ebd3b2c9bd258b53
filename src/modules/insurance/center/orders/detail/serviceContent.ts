import { saying } from '@/common/failure'
import { isTrue } from '@/common/utils/isTrue'
import type { UploadedFile } from '@/components/form/fields'
import { storedFile } from '@/modules/insurance/shared/uploads'
import { type Id, type Order, type ServiceContent, zovOrderApi, zovRiskApi } from '../../api'
import { isSpecial, type LoadedOrder, written } from './order'

/** The service names a stored file by a text of its own, which stands here as its id. */
export interface Photo extends UploadedFile {
  photoExplain: string
}
export interface ExpertCheck {
  name: string
  profession: string
  checkFocus: string
}

/** What an expert writes down of a service. */
interface WrittenContent {
  serviceContent: string
  photos: Photo[]
  /** Empty until there is one. */
  signature: UploadedFile[]
  experts: ExpertCheck[]
}

export const MOST_PHOTOS = 9
export const FAILED = '上传失败!'
/** The kind under which the unsaved content is kept. */
export const DRAFT = 'service'

export const contentOf = ({ servicePlan, serverPhotoList, signPhotoList }: LoadedOrder): WrittenContent => ({
  serviceContent: written(servicePlan.serviceText),
  photos: [...(serverPhotoList ?? [])].reverse().map(({ uuid, fileName, url, photoExplain }) => ({
    id: [uuid, fileName].join(),
    fileName: fileName ?? '',
    path: url ?? '',
    photoExplain: written(photoExplain),
  })),
  signature: (signPhotoList ?? []).slice(0, 1).map(({ uuid, fileName, url }) => ({
    id: [uuid, fileName, url].join(),
    fileName: fileName ?? '',
    path: url ?? '',
  })),
  experts: (servicePlan.servicePlanThirds ?? []).map(({ thirdPartyOrg, profession, checkFocus }) => ({
    name: thirdPartyOrg ?? '',
    profession: written(profession),
    checkFocus: written(checkFocus),
  })),
})

/** After a reload the id of a stored file may read otherwise, but its first part is the same. */
const fileOf = ({ id }: UploadedFile) => id.split(',')[0]

/** Two contents with the same version say the same, whether they are stored yet or not. */
export const versionOf = ({ serviceContent, photos, signature, experts }: WrittenContent) =>
  JSON.stringify([
    serviceContent,
    photos.map((photo) => [fileOf(photo), photo.photoExplain].join()).sort(),
    signature.map(fileOf),
    experts,
  ])

/** What still has to be written before it can be saved. */
export function problemOf({ serviceContent, signature, photos, experts }: WrittenContent, order: Order) {
  if (!serviceContent) return '请输入服务情况说明!'
  if (!signature.length) return '请完成签名!'
  if (!photos.length) return '请上传服务图片!'
  const isOpen = isSpecial(order) && experts.some(({ profession, checkFocus }) => !profession || !checkFocus)
  return isOpen ? '请选择专家专业并输入排查重点' : ''
}

export const uploadTo = (order: Id, kind: 'server' | 'sign') => (file: File) =>
  storedFile(file, zovRiskApi.batchUpload([file], '', kind, order))

export async function storeContent(content: WrittenContent, order: Order) {
  const request: ServiceContent = {
    serviceCode: order.serviceCode ?? '',
    signs: content.signature[0]?.id ?? '',
    serviceContent: content.serviceContent,
    uploadInfos: content.photos.map(({ id, photoExplain }) => ({ url: id, photoExplain })),
    ...(isSpecial(order) && { expertCheckInfos: content.experts }),
  }
  const { data: answer } = await zovOrderApi.editServiceCon(request).catch(saying(FAILED))
  if (!isTrue(answer?.Success)) throw new Error(FAILED)
}
