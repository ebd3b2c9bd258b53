/*
 * Ties the title '中心端首页' to its key, as one shared handle.
 */
import { moduleHandle } from '@/common/config/module'

export const CENTER_HOME = moduleHandle('中心端首页', 'CENTER_HOME')
