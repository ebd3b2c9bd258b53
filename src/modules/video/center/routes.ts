/*
 * Maps the region and mine list paths to screens from one dynamically imported file.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const routes = [
  route('/industrialVideoNew/index', 'industrialVideoNewIndex', '工业视频主页', screen('RegionVideo')),
  route('/industrialVideoNew/list', 'industrialVideoNewList', '工业视频矿列表', screen('MineList')),
]
