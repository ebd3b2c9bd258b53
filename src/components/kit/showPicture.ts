import { showImagePreview } from 'vant'
import 'vant/es/image-preview/style'
import { router } from '@/common/router/router'
import { onBackButton } from '@/platform/shell'

export const showPicture = (address: string) => showPictures([address])

/** Pictures in full, which close with their screen; the phone's back button closes them and nothing below them. */
export function showPictures(images: string[], startPosition = 0) {
  const preview = showImagePreview({
    images,
    startPosition,
    closeable: images.length > 1,
    onClose: () => {
      release()
      stop()
    },
  })
  const release = onBackButton(() => preview?.close())
  const stop = router.afterEach(() => preview?.close())
}
