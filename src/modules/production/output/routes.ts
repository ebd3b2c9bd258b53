/*
 * Maps the output module's one path to its lazily imported screen.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const outputRoutes = [route('/output/index', 'output-Output', '产量监控首页', screen('OutputHome'))]
