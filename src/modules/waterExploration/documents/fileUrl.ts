import { fileUrlAt } from '@/common/request/fileUrl'
import { hosts } from '../module'

/** Where a file can be loaded from. Nothing if there is no such place. */
export const resolveTanshuiFileUrl = (fileUrl?: string | null) => fileUrlAt(hosts.tanshuiHost, fileUrl)
