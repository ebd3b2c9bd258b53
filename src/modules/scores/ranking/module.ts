/*
 * Gives the ranking module's handle and its host key.
 */
import { moduleHandle } from '@/common/config/module'

export const usedRank = moduleHandle('煤矿使用排名', 'USEDRANK_JAVA')

export const hosts = { usedRankLocation: 'usedRank_host_java' }
