/*
 * Holds the module's handle and host key, which its definition and its api share.
 */
import { moduleHandle } from '@/common/config/module'

export const shiftLeaders = moduleHandle('带班领导配置', 'SIGNINSETTING_JAVA')

export const hosts = { signInSettingLocation: 'sign_in_setting_host_java' }
