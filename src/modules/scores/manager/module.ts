/*
 * Gives the module's handle and the host key its calls use.
 */
import { moduleHandle } from '@/common/config/module'

export const barmasterExamination = moduleHandle('矿长考核', 'MANAGER_JAVA')

export const hosts = { barmasterLocation: 'barmaster_host_java' }
