/*
 * Holds the handle and host key that identify the mine's home.
 */
import { moduleHandle } from '@/common/config/module'

export const mineHome = moduleHandle('矿端首页', 'MINE_HOME')

export const hosts = { mineHomeHost: 'mine_home_host' }
