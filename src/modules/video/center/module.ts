/*
 * Names the module and its video host for api.ts and index.ts.
 */
import { moduleHandle } from '@/common/config/module'

export const centerVideo = moduleHandle('工业视频', 'MKGYSP_JAVA')

export const hosts = { video: 'industrialVideo_host_java' }
