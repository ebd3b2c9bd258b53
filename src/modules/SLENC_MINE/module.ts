/*
 * Exports the module's handle, and its host name under wbjc.
 */
import { moduleHandle } from '@/common/config/module'

export const SLENC_MINE = moduleHandle('外部检查', 'SLENC_MINE')

export const hosts = { wbjc: 'slenc_mine_host' }
