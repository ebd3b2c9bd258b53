import { deviceBridge } from './deviceBridge'
import { native } from './shell'

/** The photo plugin answers in Base64, which is text. */
function fileOf(base64: string) {
  const letters = atob(base64.replace(/^data:[^,]*,/, ''))
  const bytes = Uint8Array.from(letters, (letter) => letter.charCodeAt(0))
  return new File([bytes], '.png', { type: 'image/png' })
}

/** Outside the shell the browser asks for a file itself; who chooses none is never heard of again. */
const fromBrowser = (capture: boolean) =>
  new Promise<File[]>((resolve) => {
    const input = Object.assign(document.createElement('input'), {
      type: 'file',
      accept: 'image/*',
      multiple: !capture,
    })
    if (capture) input.setAttribute('capture', 'environment')
    input.onchange = () => resolve([...(input.files ?? [])])
    input.click()
  })

/** One picture from the camera, or none when none was taken. */
export const takePicture = () =>
  native('cordova.exec')
    ? new Promise<File[]>((resolve, reject) =>
        deviceBridge.Photograph((photo) => resolve(photo ? [fileOf(photo)] : []), reject),
      )
    : fromBrowser(true)

/** Pictures that the phone has already. */
export const choosePictures = () =>
  native('cordova.exec')
    ? new Promise<File[]>((resolve, reject) =>
        deviceBridge.AlbumSelection((photos) => resolve(photos.map(fileOf)), reject),
      )
    : fromBrowser(false)

export const CaptureUtil = {
  /** A photo of what is there now; rejects with a text when there is none. */
  async captureImage() {
    const photos = await takePicture().catch((reason) => {
      throw new Error(typeof reason === 'string' && reason ? reason : '拍照失败')
    })
    if (!photos.length) throw new Error('未拍摄照片')
    return photos
  },
}
