/*
 * Holds the module's handle and host key, which its definition and its api share.
 */
import { moduleHandle } from '@/common/config/module'

export const signIn = moduleHandle('签到', 'SIGNIN_JAVA')

export const hosts = { signInLocation: 'sign_in_host_java' }
