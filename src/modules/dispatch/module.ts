/*
 * Holds the module's handle and host key, registered together by `index.ts`.
 */
import { moduleHandle } from '@/common/config/module'

export const dispatch = moduleHandle('黑灯调度', 'HEIDENG_DISPACTH')

export const hosts = { heidengHost: 'heideng_host' }
