import { moduleHandle } from '@/common/config/module'

export const centerNetworking = moduleHandle('联网数据', 'LWSJ_JAVA')

export const hosts = { network: 'network_data_host_java' }
