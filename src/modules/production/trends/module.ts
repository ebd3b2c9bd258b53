/*
 * Gives the trends module its handle and its service's host key.
 */
import { moduleHandle } from '@/common/config/module'

export const productionTrends = moduleHandle('生产动态', 'PRODUCTION_JAVA')

export const hosts = { productionTrendsLocation: 'production_trends_host_java' }
