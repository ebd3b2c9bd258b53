/*
 * Names the module and the configuration key of its service's address.
 */
import { moduleHandle } from '@/common/config/module'

export const mineInspection = moduleHandle('外部检查', 'SLENC_MINE')

export const hosts = { wbjc: 'slenc_mine_host' }
