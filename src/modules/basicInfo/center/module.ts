/*
 * Keeps handle and hosts apart from the index, so that the API can import them without the routes.
 */
import { moduleHandle } from '@/common/config/module'

export const centerMineInfo = moduleHandle('基本信息', 'MKJBXX_NEW_JAVA')

export const hosts = { basicInfo: 'data_host_java' }
