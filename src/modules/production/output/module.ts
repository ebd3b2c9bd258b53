/*
 * Gives the output module its handle and its service's host key.
 */
import { moduleHandle } from '@/common/config/module'

export const output = moduleHandle('产量监控首页', 'OUTPUT_JAVA')

export const hosts = { outputLocation: 'output_host_java' }
