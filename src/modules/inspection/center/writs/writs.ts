import { appConfig } from '@/common/config/appConfig'
import { tell } from '@/common/dialog'
import { type Path, path } from '@/common/request/service'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { FileUtil } from '@/platform/fileUtil'
import { hosts } from '../module'

export type WritType = '1' | '2' | '3' | '4' | '5'

/** Each kind of writ: its screen, and where the service renders it as a document. */
const writKinds: Record<WritType, { route: string; document: (id: string) => Path }> = {
  '1': { route: 'fieldRecordNotification', document: (id) => path`/vx-slen-c/freemarker/checkHandling?id=${id}` },
  '2': { route: 'fieldRecordInstruction', document: (id) => path`/vx-slen-c/freemarker/checkHand?id=${id}` },
  '3': { route: 'inspectionPlan', document: (id) => path`/vx-slen-c/freemarker/checkProject?id=${id}` },
  '4': { route: 'fieldRecordDetail', document: (id) => path`/vx-slen-c/freemarker/checkOnsite?id=${id}` },
  '5': { route: 'fieldReviewProposal', document: (id) => path`/vx-slen-c/freemarker/reeaxmine?id=${id}` },
}

/** The screen that shows a writ; nothing for a kind that the app doesn't know. */
export const writScreen = (writType: string) => writKinds[writType as WritType]?.route

const DOWNLOAD_TIME = 60_000

/** A network that stalls would hold the screen for ever. */
const givingUp = () =>
  new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error(`no document after ${DOWNLOAD_TIME} ms`)), DOWNLOAD_TIME)
  })

/** Saves a writ's document under its number. Ends without an error either way, once the user knows the outcome. */
export async function downloadWrit(writType: WritType, id: string, number: string) {
  const closeLoading = toast.loading('下载中...')
  const headers = { Authorization: `Bearer ${useAuthorization().accessToken}` }
  try {
    const document = writKinds[writType].document(id)
    if (!document) throw new Error('a writ without an id')
    const url = (appConfig.getHost(hosts.slenc) ?? '') + document
    const download = FileUtil.download(url, `${number}.docx`, 'Download', headers)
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
