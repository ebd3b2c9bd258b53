/*
 * Pairs this module's title with its key in a single shared handle.
 */
import { moduleHandle } from '@/common/config/module'

export const ACCIDENT_INFO_JAVA = moduleHandle('事故信息', 'ACCIDENT_INFO_JAVA')
