import { moduleHandle } from '@/common/config/module'

export const centerQuality = moduleHandle('数据质量检测', 'SJZLJC')

export const hosts = { dataQuality: 'data_quality_host' }
