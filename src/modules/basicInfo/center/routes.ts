/*
 * Ties four paths to their screens. `screen` takes an export name of `screens.ts`, which is loaded
 * by a dynamic import, so the names must match there.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const basicInfoRoutes = [
  route('/basicInfoNew/index', 'basicInfo-new-index', '煤矿基本信息首页', screen('StatisticsHome')),
  route('/basicInfoNew/mineList', 'basicInfo-new-mine-list', '煤矿基本信息煤矿列表页', screen('MineList')),
  route(
    '/basicInfoNew/typeStatistics',
    'basicInfo-new-type-statistics',
    '煤矿基本信息矿井统计',
    screen('TypeStatistics'),
  ),
  route('/basicInfoNew/mineInfo', 'basicInfo-new-mine-info', '煤矿基本信息矿井统计', screen('MineInfo')),
]
