import { appConfig } from '@/common/config/appConfig'
import { tell } from '@/common/dialog'
import { path } from '@/common/request/service'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/UNION_APP/store'
import { FileUtil } from '@/platform/fileUtil'
import { hosts } from './module'

/** Where the service renders each kind of writ as a document. */
const documents = {
  decision: (id: string) => path`/vx-slen-c/freemarker/checkHandling?id=${id}`,
  order: (id: string) => path`/vx-slen-c/freemarker/checkHand?id=${id}`,
  scheme: (id: string) => path`/vx-slen-c/freemarker/checkProject?id=${id}`,
  record: (id: string) => path`/vx-slen-c/freemarker/checkOnsite?id=${id}`,
  review: (id: string) => path`/vx-slen-c/freemarker/reeaxmine?id=${id}`,
}

/** Saves a writ's document under its number. Ends without an error either way, once the user knows the outcome. */
export async function downloadWrit(kind: keyof typeof documents, id: string, number: string) {
  const closeLoading = toast.loading('下载中...')
  const headers = { Authorization: `Bearer ${useAuthorization().accessToken}` }
  try {
    const url = (appConfig.getHost(hosts.slenc) ?? '') + documents[kind](id)
    const { fullPath } = await FileUtil.download(url, `${number}.docx`, 'Download', headers)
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
