/*
 * Ties the accident paths to their screens.
 */
import { route, screens } from '@/common/router/route'

/**
 * Names passed to `screen` must match exports of `./screens`, which loads by dynamic import.
 */
const screen = screens(() => import('./screens'))

export const accidentRoutes = [
  route('/accidentNew/index', 'accident-new-index', '事故列表', screen('AccidentOverview')),
  route('/accidentNew/info', 'accident-new-info', '事故详情', screen('AccidentRecords')),
  route('/accidentNew/listSearch', 'accident-new-search', '事故列表搜索', screen('MineSearch')),
]
