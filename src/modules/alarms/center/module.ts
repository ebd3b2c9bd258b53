/*
 * Kept apart from the registration, so the api can import the host without the routes.
 */
import { moduleHandle } from '@/common/config/module'

export const centerAlarms = moduleHandle('报警中心', 'ALARM_CENTER_JAVA')

export const hosts = { alarmCenter: 'alarm_center_host_java' }
