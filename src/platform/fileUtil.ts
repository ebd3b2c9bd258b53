import { native } from './shell'

/** The phone's storage, below which folders such as "Download" lie. */
const storageRoot = () =>
  (window as { cordova?: { file?: { externalRootDirectory?: string } } }).cordova?.file?.externalRootDirectory

type Headers = Record<string, string>

/** Where a file was saved, if the phone says so. */
export interface SavedFile {
  fullPath?: string
  file?: (success: (file: Blob) => void, error: (reason: unknown) => void) => void
  remove?: (success: () => void) => void
}

const REFUSED = '服务拒绝了下载'

/** A service that refuses says so in JSON, which must not stay on the phone under the document's name. */
async function refuseJson(entry: SavedFile) {
  if (!entry.file) return
  const file = await new Promise<Blob>((resolve, reject) => entry.file?.(resolve, reject))
  const start = await new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onloadend = () => resolve(String(reader.result))
    reader.onerror = reject
    reader.readAsText(file.slice(0, 1))
  })
  if (start !== '{') return
  entry.remove?.(() => {})
  throw new Error(REFUSED)
}

interface FileTransfer {
  download: (
    from: string,
    to: string,
    success: (entry: SavedFile) => void,
    error: (reason: unknown) => void,
    trustAllHosts: boolean,
    options: { headers: Headers },
  ) => void
}

async function downloadByShell(url: string, target: string, headers: Headers) {
  const transfer = new (window as unknown as { FileTransfer: new () => FileTransfer }).FileTransfer()
  const entry = await new Promise<SavedFile>((resolve, reject) =>
    transfer.download(new URL(url).href, target, resolve, reject, false, { headers }),
  )
  await refuseJson(entry)
  return entry
}

/** A browser chooses the folder itself. */
async function downloadByBrowser(url: string, fileName: string, headers: Headers): Promise<SavedFile> {
  const answer = await fetch(url, { headers })
  if (!answer.ok) throw new Error(`${answer.status}`)
  if (answer.headers.get('content-type')?.includes('json')) throw new Error(REFUSED)
  const link = document.createElement('a')
  link.href = URL.createObjectURL(await answer.blob())
  link.download = fileName
  link.click()
  URL.revokeObjectURL(link.href)
  return {}
}

/** A name that somebody made up stays in its folder, whole and on any phone: "3#煤层 1:5000" would end at its "#". */
// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what has to go
const safeName = (name: string) => name.replace(/[/\\:*?"<>|#%\u0000-\u001f]/g, '_')

export const FileUtil = {
  /** Saves a web address as a file in a folder of the phone; rejects when nothing was saved. */
  async download(url: string, fileName: string, folder: string, headers: Headers = {}): Promise<SavedFile> {
    const root = storageRoot()
    const name = safeName(fileName)
    return root && native('FileTransfer')
      ? downloadByShell(url, `${root}${folder}/${name}`, headers)
      : downloadByBrowser(url, name, headers)
  },
}
