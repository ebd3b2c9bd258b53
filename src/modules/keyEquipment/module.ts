import { moduleHandle } from '@/common/config/module'

export const keyEquipment = moduleHandle('重大设备', 'KEYEQUIPMENT_JAVA')

/** No screen uses `mqttLocation` and `getImageLocation`, but other readers of the configuration may. */
export const hosts = {
  keyEquipmentLocation: 'keyEquipmentMine_host_java',
  mqttLocation: 'mqttMine_host_java',
  getImageLocation: 'getImageMine_pic_java',
}
