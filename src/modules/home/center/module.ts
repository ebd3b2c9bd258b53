import { moduleHandle } from '@/common/config/module'

export const centerHome = moduleHandle('中心端首页', 'CENTER_HOME')

/** The home shows figures from the services of many other modules. */
export const hosts = {
  zov: 'azazxbd_host',
  slenc: 'slenc_host',
  network: 'network_data_host_java',
  basicInfo: 'data_host_java',
  personLocation: 'person_host_java',
  accident: 'accident_info_host_java',
  safe: 'safe_host_java',
}
