/*
 * Gives the insurance module its handle and its host's key.
 */
import { moduleHandle } from '@/common/config/module'

export const centerInsurance = moduleHandle('安责险', 'ZAROV')

export const hosts = { zov: 'azazxbd_host' }
