/*
 * The module's handle, and the keys its hosts are looked up by.
 */
import { moduleHandle } from '@/common/config/module'

export const gasDrainage = moduleHandle('瓦斯管理', 'GAS_MANAGER')

export const hosts = { gasHost: 'gas_host', geoServerHost: 'geo_server_host' }
