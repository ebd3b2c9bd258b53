/*
 * Makes one handle out of the module's title and its key.
 */
import { moduleHandle } from '@/common/config/module'

export const ALARM_CENTER_JAVA = moduleHandle('报警中心', 'ALARM_CENTER_JAVA')
