import { type Failure, SelectPhotoPlugin, type Success } from './selectPhotoPlugin'
import { native } from './shell'

type PhotoCall<T> = (success: Success<T>, error: Failure) => void

/** Outside the shell the screens run all the same, and the console tells what the phone would have done. */
const say = (text: string) => () => console.log(text)

const inShell = Boolean(native('cordova.exec'))
const plugin = (path: string, fallback: string): ((success?: () => void, error?: Failure) => void) =>
  native(`cordova.plugins.${path}`) ?? say(fallback)
const turn = (to: 'landscape' | 'portrait', fallback: string): (() => void) => {
  const lock = native('screen.orientation.lock')
  if (!lock) return say(fallback)
  return async () => {
    try {
      await lock(to)
    } catch (refusal) {
      // A desktop browser has the lock, but only to refuse it.
      console.log(fallback, refusal)
    }
  }
}

const showSamplePhoto: PhotoCall<string> = async (success) => {
  console.log('mock! 相机被打开了')
  success((await import('./samplePhoto.jpg?inline')).default)
}

/** The device functions that screens use. Each is chosen once: what the shell offers when this file is first loaded. */
export const deviceBridge = {
  openCamera: native<PhotoCall<string>>('cordova.plugins.openCamera') ?? showSamplePhoto,
  showStatus: plugin('StatusBar.show', '状态栏显示了'),
  hideStatus: plugin('StatusBar.hide', '状态栏被隐藏了'),
  landscape: turn('landscape', '横屏了'),
  portrait: turn('portrait', '竖屏了'),
  Photograph: inShell ? SelectPhotoPlugin.Photograph : (say('拍照') as PhotoCall<string>),
  AlbumSelection: inShell ? SelectPhotoPlugin.AlbumSelection : (say('选择照片') as PhotoCall<string[]>),
  showNavigationBar: plugin('NavigationBar.showNavigationBar', '显示导航栏'),
  hideNavigationBar: plugin('NavigationBar.hideNavigationBar', '隐藏导航栏'),
}
