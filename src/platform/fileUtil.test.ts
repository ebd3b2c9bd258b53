import { afterEach, expect, it, vi } from 'vitest'
import { FileUtil } from './fileUtil'

afterEach(() => vi.unstubAllGlobals())

it('saves a file in its folder, whatever a service calls it, and says where', async () => {
  const download = vi.fn((_from, _to, success) => success({ fullPath: '/Download/a.docx' }))
  vi.stubGlobal('cordova', { file: { externalRootDirectory: 'file:///sdcard/' } })
  vi.stubGlobal(
    'FileTransfer',
    class {
      download = download
    },
  )
  const headers = { Authorization: 'Bearer t' }
  const saved = await FileUtil.download(
    'http://a.test/文书?id=1%2F2',
    '../../x\\（安川）\n1号.docx',
    'Download',
    headers,
  )
  expect(saved.fullPath).toBe('/Download/a.docx')
  expect(download.mock.calls[0]?.slice(0, 2)).toEqual([
    'http://a.test/%E6%96%87%E4%B9%A6?id=1%2F2',
    'file:///sdcard/Download/.._.._x_（安川）_1号.docx',
  ])
  expect(download.mock.calls[0]?.at(-1)).toEqual({ headers })
})
