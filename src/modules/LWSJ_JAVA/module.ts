/*
 * Holds the module's title and key together in one exported handle.
 */
import { moduleHandle } from '@/common/config/module'

export const LWSJ_JAVA = moduleHandle('联网数据', 'LWSJ_JAVA')
