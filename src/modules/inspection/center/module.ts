/*
 * Makes the module's handle from its title and code, and exports its host key.
 */
import { moduleHandle } from '@/common/config/module'

export const centerInspection = moduleHandle('执法检查', 'SLENC')

export const hosts = { slenc: 'slenc_host' }
