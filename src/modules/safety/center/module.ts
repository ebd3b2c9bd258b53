/*
 * Gives the module's definition its handle and its host key.
 */
import { moduleHandle } from '@/common/config/module'

export const centerSafety = moduleHandle('安全监控', 'MKAQJKXT_JAVA')

export const hosts = { safe: 'safe_host_java' }
