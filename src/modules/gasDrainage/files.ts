import { appConfig } from '@/common/config/appConfig'
import { fileUrlAt } from '@/common/request/fileUrl'
import { showPictures } from '@/components/kit/showPicture'
import type { GasFile, Text } from './api'
import { hosts } from './module'

/** Documents and pictures are named by a full address, or by a path of the service's own. */
export const fileUrl = (url?: Text) => fileUrlAt(hosts.gasHost, url)

/** A video is named by a path without its first slash. */
export const videoUrl = (place?: Text) => place && `${appConfig.getHost(hosts.gasHost)}/${place}`
/** The video of a sealing is named by a path with its first slash. */
export const sealingVideoUrl = (place?: Text) => place && `${appConfig.getHost(hosts.gasHost)}${place}`

/** Only the pictures of this one record; without any, the preview says so. */
export const showFiles = (files?: GasFile[] | null) =>
  showPictures(
    (files ?? []).flatMap((file) => fileUrl(file.fileUrl) ?? []),
    { closeable: true },
  )
