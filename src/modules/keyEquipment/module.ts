import { moduleHandle } from '@/common/config/module'

export const keyEquipment = moduleHandle('重大设备', 'KEYEQUIPMENT_JAVA')

export const hosts = {
  keyEquipmentLocation: 'keyEquipmentMine_host_java',
  // No screen asks these; what else reads the configuration may.
  mqttLocation: 'mqttMine_host_java',
  getImageLocation: 'getImageMine_pic_java',
}
