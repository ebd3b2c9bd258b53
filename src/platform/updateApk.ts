import { native } from './shell'

interface Package {
  title: string
  description: string
  url: string
}

/** Downloads a package and hands it to the phone to be installed over this app. */
export const UpdateApk = {
  /** Rejects when the download failed; `onProgress` tells how far it is, in percent. */
  updateApk: (apk: Package, onProgress: (percent: number) => void) =>
    new Promise<void>((resolve, reject) => {
      const update = native('UpdateApk.updateApk')
      if (!update) reject(new Error('UpdateApk 不可用'))
      const report = (text: string) => {
        const { status, progress } = JSON.parse(text) as { status?: string; progress?: string | number }
        if (status === 'onRunning') onProgress(Number(progress))
        if (Number(progress) === 100 || status === 'onSuccess') resolve()
      }
      update?.(apk, report, reject)
    }),

  cancelDownload: () => native('UpdateApk.cancelDownload')?.({}),
}
