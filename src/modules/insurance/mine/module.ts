/*
 * Creates the module's handle and the host setting that `index.ts` registers.
 */
import { moduleHandle } from '@/common/config/module'

export const mineInsurance = moduleHandle('安责险', 'ZAROV_MINE')

export const hosts = { zovMine: 'azazxbd_mine_host' }
