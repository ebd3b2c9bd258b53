/*
 * Holds the rescue module's handle and the key of its host.
 */
import { moduleHandle } from '@/common/config/module'

export const rescue = moduleHandle('应急救援', 'RESCUE')

export const hosts = { rescue: 'rescue_host' }
