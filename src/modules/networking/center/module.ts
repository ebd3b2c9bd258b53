import { moduleHandle } from '@/common/config/module'

export const centerNetworking = moduleHandle('联网数据', 'LWSJ_JAVA')

export const hosts = { network: 'network_data_host_java' }

/** The address of the list of an area's mines that have one system in one state. */
export const minesInState = (type: string, status: string, areaId: string) =>
  `/networkingInformation/list?status=${status}&type=${type}&orgCode=${areaId}`
