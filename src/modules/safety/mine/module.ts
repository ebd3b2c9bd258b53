/*
 * Gives the handle, also used for session storage, and the host keys.
 */
import { moduleHandle } from '@/common/config/module'

export const mineSafety = moduleHandle('安全监测首页', 'SAFE_JAVA')

export const hosts = { safeLocation: 'safeMine_host_java', safeToDataLocation: 'safeToData_host_java' }
