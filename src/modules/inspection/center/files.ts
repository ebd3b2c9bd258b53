import { appConfig } from '@/common/config/appConfig'
import { hosts } from './module'

/** Stored files lie below the service's address. */
export const fileBase = () => appConfig.getHost(hosts.slenc) ?? ''
