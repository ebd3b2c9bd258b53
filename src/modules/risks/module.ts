/*
 * Holds the handle of the 双预控 module and its host key.
 */
import { moduleHandle } from '@/common/config/module'

export const doubleControl = moduleHandle('双预控', 'DOUBLECONTRAL_JAVA')

export const hosts = { doubleControlLocation: 'double_control_host_java' }
