/*
 * Drives the shell's way of downloading through stubbed globals: a fake transfer plugin reports
 * success at once with a prepared entry, whose first character is then read to tell a document
 * from a JSON refusal.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { FileUtil, type SavedFile } from './fileUtil'

afterEach(() => vi.unstubAllGlobals())

/** A phone whose transfer plugin saves every file as `entry`. */
function phoneSaving(entry: SavedFile) {
  const download = vi.fn((_from, _to, success) => success(entry))
  class FileTransfer {
    download = download
  }
  // Both globals are needed: without the storage root or the plugin, the download would go through
  // the browser's fetch instead.
  vi.stubGlobal('cordova', { file: { externalRootDirectory: 'file:///sdcard/' } })
  vi.stubGlobal('FileTransfer', FileTransfer)
  return download
}
const holding =
  (text: string): SavedFile['file'] =>
  (read) =>
    read(new Blob([text]))

it('saves a file in its folder, whatever a service calls it, and says where', async () => {
  const download = phoneSaving({ fullPath: '/Download/a.docx', file: holding('PK') })
  const headers = { Authorization: 'Bearer t' }
  const saved = await FileUtil.download(
    'http://a.test/文书?id=1%2F2',
    '../../x\\（安川）\n1#煤层 1:5000.docx',
    'Download',
    headers,
  )
  expect(saved.fullPath).toBe('/Download/a.docx')
  // Each forbidden sign, the line break included, becomes one underscore, so "../../x" stays in
  // the folder as ".._.._x"; the address keeps its "%2F" unchanged.
  expect(download.mock.calls[0]?.slice(0, 2)).toEqual([
    'http://a.test/%E6%96%87%E4%B9%A6?id=1%2F2',
    'file:///sdcard/Download/.._.._x_（安川）_1_煤层 1_5000.docx',
  ])
  expect(download.mock.calls[0]?.at(-1)).toEqual({ headers })
})

it('keeps no refusal under the name of a document', async () => {
  const remove = vi.fn()
  phoneSaving({ file: holding('{"code":1}'), remove })
  await expect(FileUtil.download('http://a.test/1', '1.docx', 'Download')).rejects.toThrow('服务拒绝了下载')
  expect(remove).toHaveBeenCalled()
})
