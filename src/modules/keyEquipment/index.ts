import { defineModule } from '@/common/config/module'
import { hosts, keyEquipment } from './module'
import { keyEquipmentRoutes } from './routes'

/** The machines that keep a mine going: whether they run, what they measure, when they alarmed. */
export default defineModule(keyEquipment, {
  apiHostConfig: hosts,
  routerConfigs: keyEquipmentRoutes,
  launcherConfigs: [
    {
      code: 'KEY_EQUIPMENT_LAUNCHER',
      name: '重大设备',
      order: 1,
      icon: 'signal',
      routerPath: '/keyEquipment/KeyEquipmentBusinessSystem',
      groupCode: 'monitoringAndControl',
    },
  ],
})
