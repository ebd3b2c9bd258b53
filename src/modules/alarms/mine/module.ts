/*
 * Holds the module's handle and host settings, which its definition joins with the routes.
 */
import { moduleHandle } from '@/common/config/module'

export const mineAlarms = moduleHandle('报警中心', 'ALERMCENTER_JAVA')

export const hosts = { alarmCenterLocation: 'alarm_center_mine_host_java', ucMineHost: 'uc_mine_host' }
