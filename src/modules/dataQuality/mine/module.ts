import { moduleHandle } from '@/common/config/module'
import { settings } from '@/common/config/settings'

export const mineQuality = moduleHandle('数据质量检测', 'DATAQUALITY_JAVA')

export const hosts = { dataQualityLocation: 'data_quality_host_java' }

/** The service that checks the mines' data has a login of its own; without one, the deployment hasn't set it up. */
export const NO_QUALITY_LOGIN = '数据质量检测服务尚未配置'
export const hasQualityLogin = () => Boolean(settings.dataQualityCredentials)
export const qualityLogin = () => ({ Authorization: `Basic ${settings.dataQualityCredentials}` })
/** How its calls go out: they say nothing about the user, and a refusal nothing about his session. */
export const asQualityLogin = () => ({ anon: true, keepSession: true, headers: qualityLogin() })
