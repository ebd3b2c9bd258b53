/*
 * Names the module and its camera host for api.ts and index.ts.
 */
import { moduleHandle } from '@/common/config/module'

export const mineVideo = moduleHandle('工业视频', 'INDUSTRIALVIDEO_MINE')

export const hosts = { industrialVideoLocation: 'industrialVideoMine_host_java' }
