import { tell } from '@/common/dialog'
import { loadingHere } from '@/common/loadingHere'
import { toast } from '@/common/toast'
import { FileUtil } from '@/platform/fileUtil'

const DOWNLOAD_TIME = 60_000

/** A network that stalls would hold the screen for ever. */
const givingUp = () =>
  new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error(`no file after ${DOWNLOAD_TIME} ms`)), DOWNLOAD_TIME)
  })

/** Saves a file on the phone. Ends without an error either way, once the user knows the outcome. */
export async function saveToPhone(url: string, name: string, headers: Record<string, string> = {}) {
  const closeLoading = loadingHere('下载中...')
  try {
    if (!url) throw new Error(`no address for ${name}`)
    const { fullPath } = await Promise.race([FileUtil.download(url, name, 'Download', headers), givingUp()])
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
