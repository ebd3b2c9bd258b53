import { native } from './shell'

/** The phone's storage, below which folders such as "Download" lie. */
const storageRoot = () =>
  (window as { cordova?: { file?: { externalRootDirectory?: string } } }).cordova?.file?.externalRootDirectory

interface FileTransfer {
  download: (from: string, to: string, success: () => void, error: (reason: unknown) => void) => void
}

function downloadByShell(url: string, target: string) {
  const transfer = new (window as unknown as { FileTransfer: new () => FileTransfer }).FileTransfer()
  return new Promise<void>((resolve, reject) => transfer.download(encodeURI(url), target, resolve, reject))
}

/** A browser chooses the folder itself. */
async function downloadByBrowser(url: string, fileName: string) {
  const answer = await fetch(url)
  if (!answer.ok) throw new Error(`${answer.status}`)
  const link = document.createElement('a')
  link.href = URL.createObjectURL(await answer.blob())
  link.download = fileName
  link.click()
  URL.revokeObjectURL(link.href)
}

export const FileUtil = {
  /** Saves a web address as a file in a folder of the phone; rejects when nothing was saved. */
  async download(url: string, fileName: string, folder: string) {
    const root = storageRoot()
    if (root && native('FileTransfer')) await downloadByShell(url, `${root}${folder}/${fileName}`)
    else await downloadByBrowser(url, fileName)
  },
}
