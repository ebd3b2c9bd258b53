/*
 * Names the accident module and the key of its service host.
 */
import { moduleHandle } from '@/common/config/module'

export const accidents = moduleHandle('事故信息', 'ACCIDENT_INFO_JAVA')

export const hosts = { accident: 'accident_info_host_java' }
