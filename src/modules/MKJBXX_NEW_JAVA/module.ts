/*
 * Binds the title '基本信息' to the module's key in one handle.
 */
import { moduleHandle } from '@/common/config/module'

export const MKJBXX_NEW_JAVA = moduleHandle('基本信息', 'MKJBXX_NEW_JAVA')
