import { showImagePreview } from 'vant'
import 'vant/es/image-preview/style'
import { router } from '@/common/router/router'
import { onBackButton } from '@/platform/shell'

/** A picture in full, which closes with its screen; the phone's back button closes it and nothing below it. */
export function showPicture(address: string) {
  const preview = showImagePreview({
    images: [address],
    onClose: () => {
      release()
      stop()
    },
  })
  const release = onBackButton(() => preview?.close())
  const stop = router.afterEach(() => preview?.close())
}
