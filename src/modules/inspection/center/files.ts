import { appConfig } from '@/common/config/appConfig'
import { tell } from '@/common/dialog'
import type { Path } from '@/common/request/service'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { FileUtil } from '@/platform/fileUtil'
import { hosts } from './module'

/** Stored files lie below the service's address. */
export const fileBase = () => appConfig.getHost(hosts.slenc) ?? ''

const DOWNLOAD_TIME = 60_000

/** A network that stalls would hold the screen for ever. */
const givingUp = () =>
  new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error(`no document after ${DOWNLOAD_TIME} ms`)), DOWNLOAD_TIME)
  })

/** Saves a document of the service on the phone. Ends without an error either way, once the user knows the outcome. */
export async function saveFile(document: Path, name: string) {
  const closeLoading = toast.loading('下载中...')
  const headers = { Authorization: `Bearer ${useAuthorization().accessToken}` }
  try {
    if (!document) throw new Error('a document without an id')
    const download = FileUtil.download(fileBase() + document, name, 'Download', headers)
    const { fullPath } = await Promise.race([download, givingUp()])
    closeLoading()
    if (fullPath) await tell(`下载成功,保存目录：${fullPath}`)
    else toast.success('下载成功')
  } catch (error) {
    console.error(error)
    toast.fail('下载失败')
  } finally {
    closeLoading()
  }
}
