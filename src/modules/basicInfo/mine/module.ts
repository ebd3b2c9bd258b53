/*
 * Holds the module's handle and the host keys from which its services are made.
 */
import { moduleHandle } from '@/common/config/module'

export const mineBasicInfo = moduleHandle('煤矿基本信息', 'MINEBASICINFO_JAVA')

export const hosts = {
  mineBasicInfoLocation: 'mineBasicInfoMine_host_java',
  minePicInfoLocation: 'mineBasicInfoMine_pic_java',
}
