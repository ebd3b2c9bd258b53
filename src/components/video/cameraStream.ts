import { toast } from '@/common/toast'
import { networkOperatorName } from '@/platform/networkOperator'

/** A camera that is reached directly on the network of its own operator, and through the cloud from everywhere. */
export interface Camera {
  networkOperatorCode?: string | null
  hlsUrl?: string | null
  hlsUrlCloud?: string | null
  snapPicUrl?: string | null
  snapPicUrlCloud?: string | null
}

const NETWORK_OPERATOR_CODES: Record<string, string> = { 中国移动: 'CMCC', 中国联通: 'CUCC', 中国电信: 'CTCC' }

/** Which stream of a camera this phone can play, with a picture to show before. */
export async function streamOf(camera: Camera) {
  // Whoever left meanwhile would be led to the video from another screen.
  const closeLoading = toast.loading('加载中...')
  const operator = await networkOperatorName().finally(closeLoading)
  const isNear =
    operator !== undefined && (NETWORK_OPERATOR_CODES[operator] ?? '') === (camera.networkOperatorCode ?? '')
  return isNear
    ? { hlsUrl: camera.hlsUrl ?? '', picUrl: camera.snapPicUrl ?? '' }
    : { hlsUrl: camera.hlsUrlCloud ?? '', picUrl: camera.snapPicUrlCloud ?? '' }
}
