import { showImagePreview } from 'vant'
import 'vant/es/image-preview/style'
import { router } from '@/common/router/router'
import { onBackButton } from '@/platform/shell'
import noPicture from './noPicture.svg'

interface Look {
  startPosition?: number
  /** Shows a cross, for a single picture too. A tap on the picture closes it as well. */
  closeable?: boolean
}

export const showPicture = (address: string) => showPictures([address])

/** Pictures in full, which close with their screen; the phone's back button closes them and nothing below them. */
export function showPictures(images: string[], { startPosition = 0, closeable = images.length > 1 }: Look = {}) {
  const preview = showImagePreview({
    images: images.length ? images : [noPicture],
    startPosition,
    closeable,
    onClose: () => {
      release()
      stop()
    },
  })
  const release = onBackButton(() => preview?.close())
  const stop = router.afterEach(() => preview?.close())
}
