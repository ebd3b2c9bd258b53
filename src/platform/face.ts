import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { askNative, deviceInfo, native } from './shell'

/** Binds a face to an account on this very phone; computed at each use and never stored. */
const faceKey = (username: string) => bytesToHex(md5(utf8ToBytes(username + (deviceInfo()?.serial ?? ''))))

export const BaiduFace = {
  isPresent: () => Boolean(native('BaiduFace.login')),

  /** Whether the face seen is the one enrolled for the account. */
  login: (username: string) =>
    askNative<{ login_success?: boolean }>('BaiduFace.login', faceKey(username)).then(
      (result) => result.login_success === true,
    ),
}
