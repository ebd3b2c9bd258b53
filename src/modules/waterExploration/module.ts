/*
 * Holds the module's handle and the host key its requests use.
 */
import { moduleHandle } from '@/common/config/module'

export const waterExploration = moduleHandle('探水管理', 'TANSHUI_MANAGER')

export const hosts = { tanshuiHost: 'tanshui_host' }
