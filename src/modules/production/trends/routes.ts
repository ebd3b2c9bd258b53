/*
 * Maps the three paths of the trends module to their screens, which come from one dynamic import.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const productionTrendsRoutes = [
  route('/produnction/index', 'produnction-index', '产量监控首页', screen('FaceList')),
  route('/produnction/detail', 'produnction-detail', '采煤生产动态详情', screen('FaceDetail')),
  route('/produnction/Chart', 'produnction-chart', 'chart图', screen('FaceCurve')),
]
