import { showImagePreview } from 'vant'
import 'vant/es/image-preview/style'
import { onBackButton } from '@/platform/shell'

/** A picture in full; the phone's back button closes it and nothing below it. */
export function showPicture(address: string) {
  const preview = showImagePreview({ images: [address], onClose: () => release() })
  const release = onBackButton(() => preview?.close())
}
