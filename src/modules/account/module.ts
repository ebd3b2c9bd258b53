/*
 * Holds the handle that keys this module's stored data, and its host keys.
 */
import { moduleHandle } from '@/common/config/module'

export const account = moduleHandle('天阙服务主体模块', 'UNION_APP')

export const hosts = { skyGate: 'union_app_host', unionUserCenter: 'union_user_center_host' }
