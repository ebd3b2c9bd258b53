import { native } from './shell'

/** The shell's own calls over the network, which need no phone number of the other side. */
export const PhonePlugin = {
  /** Rejects with what the plugin says where no call comes about. */
  call: (number: string, kind: 'audio' | 'video') =>
    new Promise<void>((resolve, reject) => {
      const exec = native('cordova.exec')
      if (!exec) return reject(new Error('当前设备不支持通话'))
      exec(
        () => resolve(),
        (reason: unknown) => reject(new Error(String(reason ?? '通话失败'))),
        'PhonePlugin',
        'call',
        [number, kind],
      )
    }),
}
