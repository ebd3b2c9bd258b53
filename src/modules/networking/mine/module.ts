import { moduleHandle } from '@/common/config/module'

export const mineNetworking = moduleHandle('数据上传', 'INFOUPLOAD_MINE')

export const hosts = { infoUploadLocation: 'infoUploadMine_host_java' }
