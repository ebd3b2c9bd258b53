/*
 * Gives the module one handle, made of its title and key.
 */
import { moduleHandle } from '@/common/config/module'

export const RY_JAVA = moduleHandle('人员定位', 'RY_JAVA')
